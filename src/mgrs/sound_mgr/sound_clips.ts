import { AudioClip } from '#engine'
import type { Loaded } from '../../core/res_mgr'
import { zqx } from '../../zqx'

const POOL = 'Sound'
const KEPT = 60

type Arrived = (clip?: AudioClip) => void

/** Where the sound files lie. */
export interface SoundFiles {
  load(path: string, callback: Loaded): void
  release(path: string): void
}

/** The sound files by their path; one stays in memory for a while after it was last heard. */
export class SoundClips {
  private readonly clips = new Map<string, AudioClip>()
  private readonly waiting = new Map<string, Arrived[]>()
  private readonly lacking = new Set<string>()

  constructor(private readonly files: SoundFiles) {
    zqx.CountMgr.reg(POOL, (paths) => this.forget(paths), KEPT)
  }

  /** Calls back at once when the file is there, and with nothing when it can't be had. */
  load(path: string, callback: Arrived): void {
    const clip = this.clips.get(path)
    if (clip) return callback(clip)
    const waiting = this.waiting.get(path)
    if (waiting) {
      waiting.push(callback)
      return
    }
    this.waiting.set(path, [callback])
    this.files.load(path, (error, file) => this.arrived(path, error, file))
  }

  /** Keeps them at hand, heard or not, until what it gives is called. */
  hold(paths: readonly string[]): () => void {
    let held = true
    const counted: string[] = []
    for (const path of paths)
      this.load(path, (clip) => {
        if (!clip || !held) return
        this.count(path)
        counted.push(path)
      })
    return () => {
      held = false
      for (const path of counted.splice(0)) this.release(path)
    }
  }

  /** Everyone who plays a clip counts it until its end. */
  count(path: string): void {
    zqx.CountMgr.add(POOL, path)
  }
  release(path: string): void {
    zqx.CountMgr.reduce(POOL, path)
  }

  private arrived(path: string, error: unknown, file: unknown): void {
    const clip = file instanceof AudioClip ? file : undefined
    if (clip) {
      this.clips.set(path, clip)
      this.lacking.delete(path)
      // Unless it is played now, it has to expire.
      this.release(path)
    } else if (!this.lacking.has(path)) {
      // Steps and blows ask again and again.
      this.lacking.add(path)
      console.error(`The sound ${path} could not be loaded`, error)
    }
    const waiting = this.waiting.get(path) ?? []
    this.waiting.delete(path)
    for (const callback of waiting) callback(clip)
  }

  private forget(paths: readonly string[]): void {
    for (const path of paths) {
      this.clips.delete(path)
      this.files.release(path)
    }
  }
}
