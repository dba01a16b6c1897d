import type { SpriteFrame } from './sprite-frame'

/** Pictures by name. */
export class SpriteAtlas {
  private readonly frames = new Map<string, SpriteFrame>()

  constructor(readonly name = '') {}

  add(frame: SpriteFrame): void {
    frame.atlas = this
    this.frames.set(frame.name, frame)
  }

  getSpriteFrame(name: string): SpriteFrame | null {
    return this.frames.get(name) ?? null
  }
}

const atlases = new Map<string, SpriteAtlas>()

/** From now on layouts find the atlas's pictures by name. */
export function registerAtlas(atlas: SpriteAtlas): void {
  atlases.set(atlas.name, atlas)
}

/** The picture called "atlas/picture". */
export function frameNamed(id: string): SpriteFrame | null {
  const slash = id.indexOf('/')
  const frame = atlases.get(id.slice(0, slash))?.getSpriteFrame(id.slice(slash + 1))
  if (!frame) console.warn(`There is no picture "${id}"`)
  return frame ?? null
}
