import type { TextureSource } from 'pixi.js'
import type { Color } from '../color'
import type { Patch } from '../picture/patch'
import type { Area } from './area'
import type { Matrix } from './matrix'
import { Spot } from './spot'

/** Words a corner takes: x, y, u, v, colour, and the texture's place with the mark for grey, negative or flat. */
export const CORNER = 6

/** Images that can be drawn from at the same time. */
export const SLOTS = 16

/** The place of triangles without an image. */
const PLAIN = 255

/**
 * A patch over more than this share of the canvas is drawn with its image alone: where more images can be drawn from,
 * every pixel costs more.
 */
const LARGE = 1 / 16

/** What of the canvas is drawn on: an area, and where drawn masks let it be. */
export interface Cut {
  readonly area: Area
  /** How many drawn masks lie over each other. */
  readonly depth: number
  /** Set while the shape of a mask is drawn itself. */
  readonly stamp?: 'add' | 'remove'
  readonly negative?: boolean
}

/** Triangles that are drawn in one go. */
export interface Run {
  cut: Cut
  large: boolean
  readonly sources: TextureSource[]
  /** Of its indices. */
  first: number
}

/** The triangles of a frame, in draw order. What has changed can be written again in its old place. */
export class Triangles {
  floats = new Float32Array(4096 * CORNER)
  words = new Uint32Array(this.floats.buffer)
  indices = new Uint32Array(8192)
  /** They are used again in every frame. */
  readonly runs: Run[] = []
  /** Where the next ones go. */
  readonly next = new Spot()
  /** Behind the last ones. */
  readonly end = new Spot()
  /** So many indices, some of them behind the last ones, may differ from those in the graphics memory. */
  changed = this.indices.length
  private run: Run | undefined
  private large = 0
  private renews = false
  /** False when what was written again took another place than before. */
  fits = true

  /** `pixels`: of the canvas. */
  clear(pixels: number): void {
    this.large = pixels * LARGE
    for (const run of this.runs) run.sources.length = 0
    this.next.set(-1, 0, 0)
    this.run = undefined
    this.renews = false
  }

  /** All are there. */
  close(): void {
    this.end.copy(this.next)
  }

  /** From now on what stands from there on is written again. */
  renew(from: Spot): void {
    this.next.copy(from)
    this.run = from.run < 0 ? undefined : this.runs[from.run]
    this.renews = true
    this.fits = true
  }

  /** `opacity`: 0 to 1. */
  add(patch: Patch, source: TextureSource | undefined, place: Matrix, opacity: number, cut: Cut): void {
    const { vertices, indices, corners, used } = patch
    const { a, b, c, d, x: left, y: bottom } = place
    const large = 4 * patch.halfWidth * patch.halfHeight * Math.abs(a * d - b * c) > this.large
    const mark = cut.negative ? 2 : patch.flat ? 3 : patch.grey ? 1 : 0
    const slot = this.slot(source, cut, large) | (mark << 16)
    this.makeRoom(corners, used)
    const { floats, words, indices: all, next } = this
    const first = next.corners
    const across = source ? 1 / source.width : 0
    const down = source ? 1 / source.height : 0
    const ink = inkOf(patch.color, patch.opacity * opacity, patch.glows)
    let at = first * CORNER
    for (let i = 0; i < corners * 4; i += 4) {
      const x = vertices[i]!
      const y = vertices[i + 1]!
      floats[at] = a * x + c * y + left
      floats[at + 1] = b * x + d * y + bottom
      floats[at + 2] = vertices[i + 2]! * across
      floats[at + 3] = vertices[i + 3]! * down
      words[at + 4] = ink
      words[at + 5] = slot
      at += CORNER
    }
    for (let i = 0, to = next.used; i < used; i++, to++) {
      const corner = first + indices[i]!
      if (all[to] === corner) continue
      all[to] = corner
      if (to >= this.changed) this.changed = to + 1
    }
    next.corners += corners
    next.used += used
  }

  /** Where the image is bound in the present run; begins another run when it does not fit in. */
  private slot(source: TextureSource | undefined, cut: Cut, large: boolean): number {
    let { run } = this
    if (!run || !isSame(run.cut, cut) || run.large !== large) run = this.begin(cut, large)
    if (!source) return PLAIN
    const room = large ? 1 : SLOTS
    let bound = run.sources.indexOf(source)
    if (bound < 0 && run.sources.length >= room) {
      run = this.begin(cut, large)
      // A run that is written again still has its images.
      bound = run.sources.indexOf(source)
    }
    if (bound >= 0) return bound
    if (run.sources.length >= room) this.fits = false
    return run.sources.push(source) - 1
  }

  private begin(cut: Cut, large: boolean): Run {
    const { next, runs } = this
    next.run += 1
    runs[next.run] ??= { cut, large, sources: [], first: 0 }
    const run = runs[next.run]!
    if (this.renews && (!isSame(run.cut, cut) || run.large !== large || run.first !== next.used))
      this.fits = false
    run.cut = cut
    run.large = large
    run.first = next.used
    this.run = run
    return run
  }

  private makeRoom(corners: number, indices: number): void {
    const floats = (this.next.corners + corners) * CORNER
    if (floats > this.floats.length) {
      const words = new Uint32Array(floats * 2)
      words.set(this.words)
      this.words = words
      this.floats = new Float32Array(words.buffer)
    }
    if (this.next.used + indices > this.indices.length) {
      const larger = new Uint32Array((this.next.used + indices) * 2)
      larger.set(this.indices)
      this.indices = larger
      this.changed = larger.length
    }
  }
}

function isSame(one: Cut, other: Cut): boolean {
  if (one === other) return true
  const { area, depth, stamp, negative } = one
  const { left, bottom, right, top } = other.area
  return (
    depth === other.depth &&
    stamp === other.stamp &&
    negative === other.negative &&
    area.left === left &&
    area.bottom === bottom &&
    area.right === right &&
    area.top === top
  )
}

/** Red, green, blue and cover in one word, the colours multiplied by the opacity. Light that is added covers nothing. */
function inkOf(color: Color, opacity: number, glows: boolean): number {
  const red = (color >> 16) * opacity
  const green = ((color >> 8) & 255) * opacity
  const blue = (color & 255) * opacity
  const cover = glows ? 0 : opacity * 255
  return ((cover << 24) | (blue << 16) | (green << 8) | red) >>> 0
}
