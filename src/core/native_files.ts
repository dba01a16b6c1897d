import { assets } from '#engine'
import { host as page, settings } from '../config'
import { zqx } from '../zqx'
import type { Loaded } from './res_mgr'

declare module '../config' {
  interface HostPage {
    /** The app calls it when a file that it was asked to download is in place. */
    LoadNativeCall?(id: string): void
  }
}

interface Download {
  address: string
  path: string
  callback: Loaded
}

const ARCHIVES = ['coma.tif', 'comb.tif', 'comp.tif', 'import.tif']

/** Files in the resource folder of a native app, which downloads what it lacks. */
export class NativeFiles {
  private readonly users = new Map<string, number>()
  /** By the id that the app knows them by. */
  private readonly downloads = new Map<string, Download>()
  private lastId = 0

  /** `fromWeb` loads what the app's folder cannot have. */
  constructor(private readonly fromWeb: (address: string, callback: Loaded) => void) {}

  load(address: string, callback: Loaded): void {
    this.users.set(address, (this.users.get(address) ?? 0) + 1)
    const path = localPath(address)
    if (!path) return this.fromWeb(address, callback)
    const file = { address, path, callback }
    if (
      assets.holds(path) ||
      zqx.SdkMgr.callNativeMethod({ funcName: 'isNewFile', param: path, retType: 'bool' })
    ) {
      return this.read(file)
    }
    this.lastId += 1
    const funcId = String(this.lastId)
    this.downloads.set(funcId, file)
    page.LoadNativeCall ??= (id) => this.downloaded(id)
    zqx.SdkMgr.callNativeMethod({
      funcName: 'downloadFile',
      param: { func: 'LoadNativeCall', funcId, loadPath: path },
    })
  }

  release(address: string): void {
    const users = this.users.get(address)
    if (!users) return
    if (users > 1) {
      this.users.set(address, users - 1)
      return
    }
    this.users.delete(address)
    const dropped = [...this.downloads].filter(([, download]) => download.address === address)
    for (const [id] of dropped) this.downloads.delete(id)
    if (dropped.length) zqx.SdkMgr.callNativeMethod({ funcName: 'stopDownload', param: localPath(address) })
  }

  forget(address: string): void {
    const path = localPath(address)
    if (path) assets.release(path)
  }

  /** A download that nobody waits for any more is not read. */
  private downloaded(id: string): void {
    const download = this.downloads.get(String(id))
    this.downloads.delete(String(id))
    if (download) this.read(download)
  }

  private read({ address, path, callback }: Download): void {
    assets.load(path, (error, file) => {
      if (error) this.fromWeb(address, callback)
      else callback(null, file)
    })
  }
}

/** Where the app keeps a file of the resource servers. */
function localPath(address: string): string | undefined {
  const root = settings.NativeResDir || 'resources'
  const folder = settings.RES_DIR
  if (folder && address.includes(folder)) return root + address.slice(address.indexOf(folder) + folder.length)
  const archive = ARCHIVES.find((name) => address.includes(name))
  return archive && `${root}/${archive}`
}
