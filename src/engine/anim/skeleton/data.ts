import type { Atlas, AtlasPage } from './atlas'
import type { Constraint } from './constraint'
import type { Timeline } from './timelines'

/** What a bone takes over from its parent besides the place. */
export type Inherit =
  'normal' | 'onlyTranslation' | 'noRotationOrReflection' | 'noScale' | 'noScaleOrReflection'

export interface BoneData {
  readonly name: string
  /** Its place in the list of bones, before this one; -1 for the root. */
  readonly parent: number
  readonly length: number
  readonly inherit: Inherit
}

/** A place on a bone that shows one shape at a time. */
export interface SlotData {
  readonly name: string
  readonly bone: number
  /** The shape that it shows at rest. */
  readonly shape: string | undefined
  /** Its light is added to what lies beneath. */
  readonly glows: boolean
}

/** A surface of triangles that hangs on its slot's bone, or is drawn along by several. */
export interface Shape {
  /** Where its corners are held: x, y and weight, in the space of a bone. */
  readonly places: Float32Array
  /** For each place its bone; without them all hang on the slot's bone, one place for each corner. */
  readonly bones?: Uint16Array
  /** How many places each corner has. */
  readonly placeCounts?: Uint16Array
  readonly page: AtlasPage
  /** For each corner its place on the whole picture, as shares of its size from the upper left. */
  readonly uvs: readonly number[]
  /** For each corner x and y on the page, in pixels from the upper left. */
  readonly pixels: Float32Array
  readonly triangles: Uint16Array
  /** Red, green, blue and alpha, 0 to 1. */
  readonly color: readonly number[]
  /** The shape whose deformations it takes over. */
  readonly variantOf?: Shape | undefined
}

/** An outfit: the shapes of the slots by name. What it lacks comes from the common one. */
export class Skin {
  private readonly shapes: Map<string, Shape>[] = []

  constructor(private readonly common?: Skin) {}

  add(slot: number, name: string, shape: Shape): void {
    this.shapes[slot] ??= new Map()
    this.shapes[slot].set(name, shape)
  }

  shape(slot: number, name: string | undefined): Shape | undefined {
    if (name === undefined) return undefined
    return this.shapes[slot]?.get(name) ?? this.common?.shape(slot, name)
  }
}

/** A sign that a movement gives at some moment. */
export interface SkeletonEvent {
  readonly time: number
  readonly name: string
  readonly int: number
  readonly float: number
  readonly string: string
}

/** One movement of a skeleton. */
export interface Movement {
  readonly name: string
  /** Seconds. */
  readonly duration: number
  readonly timelines: readonly Timeline[]
  readonly events: readonly SkeletonEvent[]
}

/** A skeleton with its pictures and movements, shared by all who show it. */
export interface SkeletonData {
  readonly width: number
  readonly height: number
  /** Parents come before their children. */
  readonly bones: readonly BoneData[]
  readonly slots: readonly SlotData[]
  readonly constraints: readonly Constraint[]
  /** The numbers of a pose at rest. */
  readonly numbers: Float32Array
  /** The slots from back to front at rest. */
  readonly order: readonly number[]
  readonly skins: ReadonlyMap<string, Skin>
  readonly movements: ReadonlyMap<string, Movement>
  readonly atlas: Atlas
}
