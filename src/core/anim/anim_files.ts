/*
 * Keeps one file object for each path in a map that all callers share, and loads it again after a
 * failure. Two counters run over the same paths: when the shorter one expires, the file's pictures
 * rest; when the longer one expires, the file is released and leaves the map. Asking for a file
 * does not count it, so a user pairs `countAnima` with `releaseAnima`, as AnimResMgr does around
 * its nodes.
 */
import { type AnimationClip, type SkeletonData, type SpriteAtlas, timers, type Urgency } from '#engine'
import { globals } from '../../global'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { Files } from '../files'
import type { BaseAnimData } from './anim_data'
import { EquallyAnim } from './equally_anim'
import { type AnimatedTree, JsonAdvanceAnim } from './json_advance_anim'
import { JsonAnim } from './json_anim'
import { NamedFrames } from './named_frames'
import { SpineAnim } from './spine_anim'

export type AnimKind<Clip> = new (path: string) => BaseAnimData<Clip>

type Arrived<Clip> = (clip: Clip, path: string) => void

const POOL = 'Anim'
const KEPT = 60
/** The same files. Their pictures need no memory once nobody has shown them for so long. */
const PICTURES = 'AnimPictures'
const SHOWN = 15
/**
 * Tries after the first one: with 5, a file is loaded at most six times before `failed` is called.
 */
const RETRIES = 5
const PAUSE = 0.2

/** Adds animation files, which stay in memory for a while after their last use. Whoever holds one counts it. */
export class AnimFiles extends Files {
  private readonly animationClip = new Map<
    string,
    { clip?: unknown; release(): void; restPictures(): void }
  >()

  constructor() {
    super()
    zqx.CountMgr.reg(POOL, (paths) => this.expiredAnim(paths), KEPT)
    zqx.CountMgr.reg(PICTURES, (paths) => this.restPictures(paths), SHOWN)
  }

  countAnima(path: string): void {
    zqx.CountMgr.add(POOL, path)
    zqx.CountMgr.add(PICTURES, path)
  }
  releaseAnima(path: string): void {
    zqx.CountMgr.reduce(POOL, path)
    zqx.CountMgr.reduce(PICTURES, path)
  }
  /**
   * Builds the same full path that `createAnimById` counts under; an unknown id was never counted
   * there and is ignored here.
   */
  releaseAnimaById(id: number | string): void {
    const row = Config('animpath')?.[id]
    if (row) this.releaseAnima(globals.ResNetPath + row.path)
  }

  /** Whoever asks for it has it at once. */
  holdsAnim(path: string): boolean {
    return !!this.animationClip.get(path)?.clip
  }
  /**
   * Callers still waiting for a file released here get no clip from it, so `getAnimClip` takes
   * them to a new file object on their next try.
   */
  releaseAnimFile(path: string): void {
    this.animationClip.get(path)?.release()
    this.animationClip.delete(path)
  }
  expiredAnim(paths: readonly string[]): void {
    for (const path of paths) this.releaseAnimFile(path)
  }

  private restPictures(paths: readonly string[]): void {
    for (const path of paths) this.animationClip.get(path)?.restPictures()
  }

  // By the path with the language's folder and without an ending. A file that is there comes at once;
  // `failed` comes after the last of several tries.

  getAnimFile(
    path: string,
    callback: Arrived<AnimationClip[]>,
    failed?: () => void,
    urgency?: Urgency,
  ): void {
    this.getAnimClip(JsonAnim, path, callback, failed, urgency)
  }
  getEquallyAnimFile(path: string, callback: Arrived<AnimationClip[]>, failed?: () => void): void {
    this.getAnimClip(EquallyAnim, path, callback, failed)
  }
  getAdvanceAnimFile(path: string, callback: Arrived<AnimatedTree>, failed?: () => void): void {
    this.getAnimClip(JsonAdvanceAnim, path, callback, failed)
  }
  getSkeletonAnim(path: string, callback: Arrived<SkeletonData>, failed?: () => void): void {
    this.getAnimClip(SpineAnim, path, callback, failed)
  }
  getAtlasFile(path: string, callback: Arrived<SpriteAtlas>, failed?: () => void): void {
    this.getAnimClip(NamedFrames, path, callback, failed)
  }

  protected getAnimClip<Clip>(
    kind: AnimKind<Clip>,
    path: string,
    callback: Arrived<Clip>,
    failed?: () => void,
    urgency?: Urgency,
    retries = RETRIES,
  ): void {
    // Goes through `fileOf` again instead of keeping the file, because a failed one has released
    // itself and can't be loaded a second time.
    const again = () => this.getAnimClip(kind, path, callback, failed, urgency, retries - 1)
    this.fileOf(kind, path).load((clip) => {
      if (clip) callback(clip, path)
      else if (!retries) failed?.()
      else timers.once(this, again, PAUSE)
    }, urgency)
  }

  /**
   * A path holds one kind of file at a time: asking for it as another kind releases the file that
   * was there, and so does finding it already released.
   */
  private fileOf<Clip>(Kind: AnimKind<Clip>, path: string): BaseAnimData<Clip> {
    const held = this.animationClip.get(path)
    if (held instanceof Kind && !held.released) return held
    this.releaseAnimFile(path)
    const file = new Kind(path)
    this.animationClip.set(path, file)
    return file
  }
}
