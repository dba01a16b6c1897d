import { assets, guarded, host, instantiate, type Node, type Urgency } from '#engine'
import { settings } from '../config'
import { loadLayout } from '../layouts'
import type { LayoutName } from '../layouts/names'
import { zqx } from '../zqx'
import { NativeFiles } from './native_files'

export type Loaded<T = unknown> = (error: unknown, result?: T) => void

const POOL = 'Res'

/** Loads files and layouts, and frees a file once nobody has used it for a while. */
export class Files {
  private readonly nativeFiles = new NativeFiles()

  constructor() {
    zqx.CountMgr.reg(POOL, (addresses) => this.free(addresses), 1)
  }

  /** Every call needs its `release`, unless it failed. */
  load(address: string, callback: Loaded, urgency?: Urgency): void {
    zqx.CountMgr.add(POOL, address)
    const answer: Loaded = (error, result) => {
      // Released while it was on its way, it has to expire once more, now that there is something to free.
      if (error || !zqx.CountMgr.users(POOL, address)) zqx.CountMgr.reduce(POOL, address)
      callback(error, result)
    }
    if (host().bridge) this.nativeFiles.load(address, answer, urgency)
    else assets.load(address, answer, urgency)
  }

  release(addresses: string | readonly string[]): void {
    for (const address of [addresses].flat()) {
      zqx.CountMgr.reduce(POOL, address)
      if (host().bridge && !zqx.CountMgr.users(POOL, address)) this.nativeFiles.giveUp(address)
      zqx.CCResolver?.releaseAtlasAtUrl(address)
    }
  }

  /** The same for a path on the resource server. */
  loadWebRes(path: string, callback: Loaded, urgency?: Urgency): void {
    this.load(settings.RES_SERVER + path, callback, urgency)
  }
  releaseWebRes(path: string): void {
    this.release(settings.RES_SERVER + path)
  }

  /** The app has put a file in place. */
  loadNativeCall(id: string): void {
    this.nativeFiles.downloaded(id)
  }

  /** A new tree of the layout, not yet in the scene. */
  loadPref(name: LayoutName, callback: Loaded<Node>): void {
    const answer: Loaded<Node> = (...result) => guarded(`${name}: its user failed`, () => callback(...result))
    loadLayout(name).then(
      (prefab) => {
        let node: Node
        try {
          node = instantiate(prefab)
        } catch (error) {
          return answer(error)
        }
        answer(null, node)
      },
      (error) => answer(error),
    )
  }

  private free(addresses: string[]): void {
    for (const address of addresses) {
      assets.release(address)
      this.nativeFiles.forget(address)
    }
  }
}
