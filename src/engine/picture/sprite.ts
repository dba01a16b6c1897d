import { defineElement, nodeRecord } from '../build/elements'
import { registerKind } from '../build/kinds'
import type { Rect, Size } from '../geometry'
import { Change } from '../scene/changes'
import { settings } from '../ui/settings'
import { fanIndices } from './outline'
import { Patch, type Span } from './patch'
import { type Axis, part, sliced, tiled, whole } from './spans'
import { frameNamed } from './sprite-atlas'
import type { SpriteFrame } from './sprite-frame'
import { Visual } from './visual'

/** Where a sprite's node takes its size from. */
export const SizeMode = {
  /** It keeps its own; the picture fills it. */
  custom: 0,
  /** From each picture that it gets. */
  trimmed: 1,
  /** The same, with the picture's empty margins. */
  raw: 2,
} as const

export const SpriteState = {
  normal: 0,
  grey: 1,
  /** Its shape alone, in the node's colour. */
  flat: 2,
} as const

/** How a sprite shows a share of its picture: a pie from the top, or a bar from the left or from below. */
export type SpriteFill = 'radial' | 'horizontal' | 'vertical'

interface SpriteSettings {
  spriteFrame: SpriteFrame | null
  sizeMode: number
  /** Repeats the picture at its own size. */
  tiled: boolean
  fill: SpriteFill | undefined
  /** The share that `fill` shows, -1 to 1. A negative one runs the other way: clockwise, from the right, from above. */
  fillRange: number
  /** 0 to 1, of the picture alone: the node's opacity and its children stay as they are. */
  alpha: number
}

export interface Sprite extends SpriteSettings {}

/** Shows a picture. One with insets is nine-sliced. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: `settings` makes these fields
export class Sprite extends Visual {
  #state: number = SpriteState.normal
  /** Cut anew for each picture of an animation. */
  #whole: Patch | undefined

  getState(): number {
    return this.#state
  }
  setState(state: number): void {
    if (state === this.#state) return
    this.#state = state
    this.node?.mark(Change.paint)
  }

  override paint(): Patch[] {
    const frame = this.spriteFrame
    if (!frame) return []
    const patch = this.#cut(frame)
    patch.texture = frame.texture
    patch.color = this.node.color
    patch.opacity = this.alpha
    patch.grey = this.#state === SpriteState.grey
    patch.flat = this.#state === SpriteState.flat
    return [patch]
  }

  #cut(frame: SpriteFrame): Patch {
    const { rect, density, insets, hollow } = frame
    const { fill, fillRange } = this
    const { x, y, width, height } =
      this.sizeMode === SizeMode.raw ? trimmed(frame, this.node.box) : this.node.box
    if (!fill && !this.tiled && !insets) {
      this.#whole ??= Patch.rects(1)
      this.#whole.fillRect(x, y + height, x + width, y, rect)
      return this.#whole
    }
    const across: Axis = { start: x, length: width, first: rect.x, pixels: rect.width, density }
    const down: Axis = { start: y + height, length: -height, first: rect.y, pixels: rect.height, density }
    if (fill === 'radial') return pie(whole(across), whole(down), fillRange)
    if (fill === 'horizontal') return Patch.grid([part(across, fillRange)], [whole(down)])
    if (fill === 'vertical') return Patch.grid([whole(across)], [part(down, -fillRange)])
    if (this.tiled) return Patch.grid(tiled(across), tiled(down))
    const { l, r, t, b } = insets!
    return Patch.grid(sliced(across, l, r), sliced(down, t, b), hollow)
  }
}

settings(
  Sprite,
  { spriteFrame: null, sizeMode: SizeMode.trimmed, tiled: false, fill: undefined, fillRange: 1, alpha: 1 },
  (sprite) => {
    const { node, spriteFrame, sizeMode } = sprite
    if (!node) return
    if (spriteFrame && sizeMode === SizeMode.raw) node.size = spriteFrame.size
    if (spriteFrame && sizeMode === SizeMode.trimmed) node.size = kept(spriteFrame)
    node.mark(Change.paint)
  },
)

/** The size of the picture without its empty margins. */
function kept({ rect, density, insets, size }: SpriteFrame): Readonly<Size> {
  // A nine-sliced picture may have been stored narrower than it is.
  return insets ? size : { width: rect.width / density, height: rect.height / density }
}

/** Where the picture lies in a box that has room for its empty margins. */
function trimmed(frame: SpriteFrame, box: Rect): Rect {
  const { width, height } = kept(frame)
  const across = box.width / frame.size.width
  const up = box.height / frame.size.height
  return {
    x: box.x + ((frame.size.width - width) / 2 + frame.offset.x) * across,
    y: box.y + ((frame.size.height - height) / 2 + frame.offset.y) * up,
    width: width * across,
    height: height * up,
  }
}

/** The slice of the picture between its top middle and a hand that has made this part of a turn. */
function pie(across: Span, down: Span, turn: number): Patch {
  const share = Math.min(1, Math.abs(turn))
  const hands = [0, ...[0.125, 0.375, 0.625, 0.875].filter((corner) => corner < share), share]
  const edge = hands.map((hand) => {
    const x = -Math.sign(turn) * Math.sin(hand * 2 * Math.PI)
    const y = Math.cos(hand * 2 * Math.PI)
    const reach = Math.max(Math.abs(x), Math.abs(y)) * 2
    return [0.5 + x / reach, 0.5 - y / reach] as const
  })
  const corners = [[0.5, 0.5] as const, ...edge].flatMap(([x, y]) => [
    across.from + (across.to - across.from) * x,
    down.from + (down.to - down.from) * y,
    across.first + (across.last - across.first) * x,
    down.first + (down.last - down.first) * y,
  ])
  return new Patch(Float32Array.from(corners), fanIndices(hands.length + 1))
}

declare module '../build/record' {
  interface ComponentRecords {
    sprite: SpriteRecord
  }
}

interface SpriteRecord {
  /** Size mode; `custom` unless set. */
  m?: number
  /** The picture: atlas name, "/", picture name. A picture itself in copies. */
  img?: string | SpriteFrame | null
  tiled?: boolean
  fill?: SpriteFill | undefined
  range?: number
  state?: number
}

registerKind('sprite', {
  type: Sprite,
  fill(sprite, { m, img, tiled, fill, range, state }) {
    sprite.sizeMode = m ?? SizeMode.custom
    sprite.tiled = tiled ?? false
    sprite.fill = fill
    sprite.fillRange = range ?? 1
    sprite.spriteFrame = typeof img === 'string' ? frameNamed(img) : (img ?? null)
    if (state) sprite.setState(state)
    const { node, spriteFrame } = sprite
    if (!spriteFrame) return
    if (!node.width) node.width = kept(spriteFrame).width
    if (!node.height) node.height = kept(spriteFrame).height
  },
  describe: (sprite): SpriteRecord => ({
    m: sprite.sizeMode,
    img: sprite.spriteFrame,
    tiled: sprite.tiled,
    fill: sprite.fill,
    range: sprite.fillRange,
    state: sprite.getState(),
  }),
})

declare module '../build/elements' {
  interface Elements {
    /** A picture. Without a width and a height it takes the size of each picture that it gets. */
    sprite: NodeProps & {
      /** Atlas name, "/", picture name. */
      frame?: string
      tiled?: boolean
      fill?: SpriteFill
      fillRange?: number
      grey?: boolean
    }
  }
}

defineElement('sprite', ({ frame, tiled, fill, fillRange, grey, ...props }) => {
  const record: SpriteRecord & { type: 'sprite' } = { type: 'sprite' }
  if (props.width === undefined && props.height === undefined) record.m = SizeMode.trimmed
  if (frame) record.img = frame
  if (tiled) record.tiled = true
  if (fill) record.fill = fill
  if (fillRange !== undefined) record.range = fillRange
  if (grey) record.state = SpriteState.grey
  return nodeRecord(props, record)
})
