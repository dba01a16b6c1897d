import type { Rect, Size, Vec2 } from '../geometry'
import type { SpriteAtlas } from './sprite-atlas'
import type { Texture } from './texture'

/** Widths of the four edges. */
export interface Insets {
  t: number
  l: number
  r: number
  b: number
}

/** A part of an image: one picture. */
export class SpriteFrame {
  readonly name: string
  /** In pixels, from the image's top left. */
  readonly rect: Readonly<Rect>
  /** Image pixels per design unit. */
  readonly density: number
  /** The size of the whole picture in design units, with the empty margins that were cut off. */
  readonly size: Readonly<Size>
  /** From the middle of the whole picture to the middle of the part that was kept, in design units. */
  readonly offset: Readonly<Vec2>
  /** In design units. With them the picture is nine-sliced: its corners keep their size. */
  readonly insets: Readonly<Insets> | undefined
  /** Nothing is to be seen in the middle of its nine slices. */
  readonly hollow: boolean
  /** The atlas that it belongs to. */
  atlas: SpriteAtlas | undefined

  constructor(
    readonly texture: Texture,
    {
      name = '',
      rect = { x: 0, y: 0, width: texture.width, height: texture.height },
      density = 1,
      size = { width: rect.width / density, height: rect.height / density },
      offset = { x: 0, y: 0 },
      insets,
      hollow = false,
    }: Partial<Omit<SpriteFrame, 'texture' | 'atlas'>> = {},
  ) {
    this.name = name
    this.rect = rect
    this.density = density
    this.size = size
    this.offset = offset
    this.insets = insets
    this.hollow = hollow
  }
}
