/** What the app says before the system asks for a permission, and after it was refused for good. */
export interface PermissionText {
  /** Android's names. */
  permissionId: readonly string[]
  /**
   * Heading of the explanation in `value`.
   */
  title: string
  value: string
  /**
   * Sends the user to the system's settings, since after a final refusal the system no longer
   * asks.
   */
  denied: string
}

/**
 * Also part of `chooseImage`, where the user may take a picture or pick one, so a change here
 * reaches both entries.
 */
const camera = ['android.permission.CAMERA']
/**
 * Newer Android versions split the right to read storage into rights for images, for videos and
 * for a selection the user makes, so the old name and the new ones stand side by side. The common
 * prefix is added at the end; entries here go without it.
 */
const album = [
  'READ_EXTERNAL_STORAGE',
  'READ_MEDIA_IMAGES',
  'READ_MEDIA_VIDEO',
  'READ_MEDIA_VISUAL_USER_SELECTED',
].map((name) => `android.permission.${name}`)

/**
 * `satisfies` checks each entry against `PermissionText` but keeps the exact keys, from which
 * `PermissionGateKey` is derived. A plain type annotation would widen them to `string`. Only
 * `albumAuthorized` includes writing, as it also covers saving.
 */
export const permissionTexts = {
  microphoneAuthorized: {
    permissionId: ['android.permission.RECORD_AUDIO'],
    title: '麦克风权限说明',
    value: '请求访问麦克风权限，以便使用语音搜索功能',
    denied: '获取麦克风权限失败，请手动打开授权',
  },
  locationAccuracy: {
    permissionId: ['android.permission.ACCESS_FINE_LOCATION'],
    title: '定位权限说明',
    value: '请求获得您的定位权限，方便为您推荐所在城市的景区、酒店等旅游信息内容',
    denied: '获取定位权限失败，请手动打开授权或检查系统定位开关',
  },
  albumAuthorized: {
    permissionId: [...album, 'android.permission.WRITE_EXTERNAL_STORAGE'],
    title: '相册权限说明',
    value: '请求访问相册，便于您使用该功能上传或存储您的照片/图片/视频',
    denied: '获取相册权限失败，请手动打开授权',
  },
  cameraAuthorized: {
    permissionId: camera,
    title: '相机权限说明',
    value: '请求访问相机，便于您使用该功能拍摄图片/视频',
    denied: '获取相机权限失败，请手动打开授权',
  },
  chooseImage: {
    permissionId: [...camera, ...album],
    title: '权限说明',
    value:
      '您即将使用上传功能，该功能会请求访问相册，便于您使用该功能上传您的照片/图片/视频；请求访问相机，便于您使用该功能拍摄图片/视频',
    denied: '获取相机/相册权限失败，请手动打开授权',
  },
} as const satisfies Record<string, PermissionText>

export type PermissionGateKey = keyof typeof permissionTexts
