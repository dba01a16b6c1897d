import { AudioClip, type Urgency } from '#engine'
import type { Loaded } from '../../core/files'
import { zqx } from '../../zqx'

const POOL = 'Sound'
const KEPT = 60

type Arrived = (clip?: AudioClip) => void

/** Where the sound files lie. */
export interface SoundFiles {
  load(path: string, callback: Loaded, urgency: Urgency): void
  release(path: string): void
}

/** The sound files by their path; one stays in memory for a while after it was last heard. */
export class SoundClips {
  private readonly clips = new Map<string, AudioClip>()
  private readonly lacking = new Set<string>()

  constructor(private readonly files: SoundFiles) {
    zqx.CountMgr.reg(POOL, (paths) => this.forget(paths), KEPT)
  }

  /** Calls back at once when the file is there, and with nothing when it can't be had. */
  load(path: string, callback: Arrived, urgency: Urgency = 'sound'): void {
    const clip = this.clips.get(path)
    if (clip) return callback(clip)
    this.files.load(path, (error, file) => callback(this.arrived(path, error, file)), urgency)
  }

  /** Keeps them at hand until what it gives is called. */
  hold(paths: readonly string[], urgency?: Urgency): () => void {
    for (const path of paths) {
      this.count(path)
      this.load(path, () => {}, urgency)
    }
    const held = [...paths]
    return () => {
      for (const path of held.splice(0)) this.release(path)
    }
  }

  /** Everyone who plays a clip counts it until its end. */
  count(path: string): void {
    zqx.CountMgr.add(POOL, path)
  }
  release(path: string): void {
    zqx.CountMgr.reduce(POOL, path)
  }

  private arrived(path: string, error: unknown, file: unknown): AudioClip | undefined {
    if (!(file instanceof AudioClip)) {
      // Steps and blows ask again and again.
      if (!this.lacking.has(path)) console.error(`The sound ${path} could not be loaded`, error)
      this.lacking.add(path)
      return undefined
    }
    if (this.clips.has(path)) this.files.release(path)
    else {
      this.clips.set(path, file)
      // Unless it is held or played now, it has to expire.
      if (!zqx.CountMgr.users(POOL, path)) this.release(path)
    }
    return file
  }

  private forget(paths: readonly string[]): void {
    for (const path of paths) {
      this.clips.delete(path)
      this.files.release(path)
    }
  }
}
