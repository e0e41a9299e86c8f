import { saveToAlbum } from '@/platform/device/album'
import { showToast } from '@/platform/feedback'
import { askPermission } from './permission-gate'

/** Saves a picture to the phone's album and says how it went. The picture may still have to be made. */
export async function savePicture(path: string | (() => Promise<string>), failure = '保存失败'): Promise<void> {
  if (!(await askPermission('albumAuthorized'))) return
  try {
    await saveToAlbum(typeof path === 'string' ? path : await path())
    showToast('保存成功')
  } catch (error) {
    console.warn('saving a picture failed', error)
    showToast(failure)
  }
}
