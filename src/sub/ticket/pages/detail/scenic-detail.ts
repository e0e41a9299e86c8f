/*
 * Brings a spot's record into one shape for the page, whether its pictures and phone numbers came
 * as arrays or as text.
 */
import type { ScenicSpotRecord } from '@/core/apis/ticket/spots'

/** A spot with its lists as lists, from whichever platform it came. */
export interface ScenicDetailRecord extends Omit<ScenicSpotRecord, 'isOld'> {
  /**
   * Made by way of Number, because the text '0' would be true as a Boolean.
   */
  isOld: boolean
  /** The cover first. */
  pictureUrl: string[]
  /**
   * A telephoneList wins even when it is empty; the comma-separated text counts only without one.
   */
  phones: string[]
}

function picturesOf(detailPath: ScenicSpotRecord['detailPath']): string[] {
  if (typeof detailPath !== 'string') return detailPath ?? []
  try {
    const pictures: unknown = JSON.parse(detailPath)
    // Valid JSON that isn't a list, such as an object, gives no pictures.
    return Array.isArray(pictures) ? pictures.map(String) : []
  } catch {
    return []
  }
}

export const scenicDetailOf = (record: ScenicSpotRecord): ScenicDetailRecord => ({
  ...record,
  isOld: Boolean(Number(record.isOld)),
  pictureUrl: [record.coverPath ?? '', ...picturesOf(record.detailPath)].filter(Boolean),
  phones: (record.telephoneList ?? record.telephone?.split(',') ?? []).filter(Boolean),
})
