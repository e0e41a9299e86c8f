/*
 * Plays an app update in the browser: the package is really fetched and its progress told, while
 * saving only rewrites the path and installing or quitting shows a sheet.
 */
import type { AppUpdates } from '../device/app-updates'
import { ask } from './sheets'

export const appUpdates: AppUpdates = {
  download: ({ url, timeout, onProgress }) =>
    new Promise((resolve, reject) => {
      const request = new XMLHttpRequest()
      request.open('GET', url)
      request.responseType = 'blob'
      request.timeout = timeout
      // A total of 0 means the length is unknown and reports 0; 50 of 200 bytes report 25.
      request.onprogress = ({ loaded, total }) => onProgress(total ? Math.floor((loaded / total) * 100) : 0)
      // An answer such as 404 arrives here too, so the caller has to look at the status code.
      request.onload = () => resolve({ statusCode: request.status, path: `_doc/${url.split('/').pop() ?? ''}` })
      request.onerror = request.ontimeout = () => reject(new Error('downloadFile:fail'))
      request.send()
    }),
  saveFile: async (path) => path.replace('_doc', '_downloads'),
  async installPackage(path) {
    void ask({ title: '要更新此应用吗？', rows: { 安装包: path }, buttons: ['返回 Varnelo'] })
  },
  quit() {
    void ask({ title: 'Varnelo 已退出', buttons: ['重新打开'] }).then(() => window.location.reload())
  },
}
