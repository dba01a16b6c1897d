import { AudioClip } from '#engine'
import { settings } from '../../config'
import { zqx } from '../../zqx'

const POOL = 'Sound'
const KEPT = 60

/** The sound files by their path; one stays in memory for a while after it was last heard. */
export class SoundClips {
  /** A path without a clip is on its way. */
  private readonly clips = new Map<string, AudioClip | undefined>()

  constructor() {
    zqx.CountMgr.reg(POOL, (paths) => this.forget(paths), KEPT)
  }

  /** Calls back with nothing when the file can't be had, and never while an earlier call waits for the same file. */
  load(path: string, callback: (clip?: AudioClip) => void): void {
    const held = this.clips.get(path)
    if (held) return callback(held)
    if (this.clips.has(path)) return
    this.clips.set(path, undefined)
    zqx.ResMgr.load(settings.RES_SERVER + path, (error, clip) => {
      if (clip instanceof AudioClip) {
        this.clips.set(path, clip)
        // Unless it is played now, it has to expire.
        this.release(path)
        callback(clip)
        return
      }
      console.error(`The sound ${path} could not be loaded`, error)
      this.clips.delete(path)
      callback()
    })
  }

  /** Everyone who plays a clip counts it until its end. */
  count(path: string): void {
    zqx.CountMgr.add(POOL, path)
  }
  release(path: string): void {
    zqx.CountMgr.reduce(POOL, path)
  }

  private forget(paths: readonly string[]): void {
    for (const path of paths) {
      this.clips.delete(path)
      zqx.ResMgr.release(settings.RES_SERVER + path)
    }
  }
}
