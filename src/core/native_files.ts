import { assets, type Urgency } from '#engine'
import { host as page, settings } from '../config'
import { zqx } from '../zqx'
import type { Loaded } from './files'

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
  urgency: Urgency | undefined
}

const ARCHIVES = ['coma.tif', 'comb.tif', 'comp.tif', 'import.tif']

/** Files in the resource folder of a native app, which downloads what it lacks. */
export class NativeFiles {
  /** By the id that the app knows them by. */
  private readonly _loadCalls = new Map<string, Download>()
  private _loadId = 0

  load(address: string, callback: Loaded, urgency?: Urgency): void {
    const path = localPath(address)
    if (!path) return assets.load(address, callback, urgency)
    const file = { address, path, callback, urgency }
    if (
      assets.holds(path) ||
      zqx.SdkMgr.callNativeMethod({ funcName: 'isNewFile', param: path, retType: 'bool' })
    ) {
      return this.read(file)
    }
    this._loadId += 1
    const funcId = String(this._loadId)
    this._loadCalls.set(funcId, file)
    page.LoadNativeCall ??= (id) => zqx.ResMgr.loadNativeCall(id)
    zqx.SdkMgr.callNativeMethod({
      funcName: 'downloadFile',
      param: { func: 'LoadNativeCall', funcId, loadPath: path },
    })
  }

  /** Nobody waits for the file any more. */
  giveUp(address: string): void {
    const dropped = [...this._loadCalls].filter(([, download]) => download.address === address)
    for (const [id] of dropped) this._loadCalls.delete(id)
    if (dropped.length) zqx.SdkMgr.callNativeMethod({ funcName: 'stopDownload', param: localPath(address) })
  }

  forget(address: string): void {
    const path = localPath(address)
    if (path) assets.release(path)
  }

  /** A download that nobody waits for any more is not read. */
  downloaded(id: string): void {
    const download = this._loadCalls.get(String(id))
    this._loadCalls.delete(String(id))
    if (download) this.read(download)
  }

  private read({ address, path, callback, urgency }: Download): void {
    const answer: Loaded = (error, file) => {
      if (error) assets.load(address, callback, urgency)
      else callback(null, file)
    }
    assets.load(path, answer, urgency)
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
