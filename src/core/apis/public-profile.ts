import { readLocalFile } from '@/platform/device/files'
import { showLoading, showToast } from '@/platform/feedback'
import { apiPrefixes } from '@/core/config'
import { checkImageSize } from '@/core/utils/media-checks'
import { dataOrReject } from './answers'
import { callsTo } from './calls'
import { sendFile } from './uploads'

/** What others see of the signed-in user: his name and picture are reviewed, and only what passes is taken. */
const service = `${apiPrefixes.httpServer}/userSetting`
const { send } = callsTo(service)

interface Reviewed {
  auditstatus: 'pass' | 'block' | 'review' | 'termination'
  url?: string
}

function tellReview({ auditstatus }: Reviewed, refused: string, failed: string): boolean {
  if (auditstatus !== 'pass') showToast({ title: auditstatus === 'termination' ? failed : refused, icon: 'error' })
  return auditstatus === 'pass'
}

/** False after a refusal, which the user has been told. */
export async function updateNickName(nickName: string): Promise<boolean> {
  const answer = await send<Reviewed>(`/updateNickName?${new URLSearchParams({ nickName })}`, undefined, { method: 'PUT' })
  // The verdict stands in the data or beside it.
  return tellReview({ ...answer, ...dataOrReject(answer) }, '昵称审核不通过', '保存异常')
}

/** The address of the new avatar; nothing after a refusal, which the user has been told. */
export async function updateAvatar(path: string): Promise<string | undefined> {
  const fault = await checkImageSize(path)
  if (fault) return void showToast(fault)
  const endLoading = showLoading('正在加载中...')
  const picture = await readLocalFile(path).then(updateAvatarByFile).finally(endLoading)
  return tellReview(picture, '头像审核不通过...', '加载异常') ? picture.url : undefined
}

const updateAvatarByFile = async (file: File): Promise<Reviewed> =>
  dataOrReject<Reviewed>(await sendFile(`${service}/updateAvatarByFile`, file))
