import type { EvaluationMedium } from '@/core/apis/evaluations'
import { MediaType } from '@/core/enums/media'
import { readRecord } from '@/core/utils/json'

/** The pictures and films of a complaint. Each comes as its own JSON text; what can't be read shows nothing. */
export const attachmentsOf = (files: readonly string[] = []): EvaluationMedium[] =>
  files
    .map((file) => readRecord<EvaluationMedium>(file))
    .filter(({ url }) => url)
    .map(({ url, type, coverUrl }) => ({ url, coverUrl, type: Number(type) === MediaType.video ? MediaType.video : MediaType.image }))
