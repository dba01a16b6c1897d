import { defineElement, nodeRecord } from '../../build/elements'
import { registerKind } from '../../build/kinds'
import type { Patch } from '../../picture/patch'
import { Visual } from '../../picture/visual'
import { Change } from '../../scene/changes'
import type { Bone } from './bone'
import type { SkeletonData, SkeletonEvent } from './data'
import { Figure } from './figure'
import { Track, type TrackEntry, type TrackListener } from './track'

declare module '../../scene/node' {
  interface NodeEvents {
    /** A skeleton's movement came to the end of a pass. */
    'movement-passed': [entry: TrackEntry]
    /** A skeleton's movement gives one of its signs. */
    'movement-event': [event: SkeletonEvent, entry: TrackEntry]
  }
}

const COMMON = 'default'

/** Shows a skeleton and plays its movements, on tracks that lie over each other. */
export class Skeleton extends Visual {
  /** Factor on the time of all movements. */
  speed = 1
  /** Seconds in which a new movement takes over from what is seen. */
  fade = 0

  readonly #listener: TrackListener = {
    starting: () => {
      if (this.fade > 0) {
        this.#stand()
        this.#figure?.remember()
      }
      this.#since = 0
      this.#moved()
    },
    passed: (entry) => this.node.emit('movement-passed', entry),
    signalled: (event, entry) => this.node.emit('movement-event', event, entry),
  }
  readonly #tracks: (Track | undefined)[] = []
  readonly #patches: Patch[] = []
  #figure: Figure | undefined
  #skin = COMMON
  /** Seconds since the last movement began. */
  #since = 0
  #stale = false

  get data(): SkeletonData | undefined {
    return this.#figure?.data
  }
  /** A node without a size takes the skeleton's. */
  set data(data: SkeletonData | undefined) {
    if (data === this.data) return
    for (const track of this.#tracks) track?.clear()
    this.#skin = COMMON
    this.#figure = data && new Figure(data)
    const { node } = this
    if (data && node && !node.width && !node.height) node.setSize(data.width, data.height)
    this.#moved()
  }

  /** The name of the outfit; what it lacks is taken from "default". */
  get skin(): string {
    return this.#skin
  }
  set skin(name: string) {
    if (!this.data?.skins.has(name)) {
      console.warn(`Skeleton: there is no skin "${name}"`)
      return
    }
    this.#skin = name
    this.#moved()
  }

  /** Starts a movement, the skeleton's first one if none is named, in place of what the track plays. */
  play(name?: string, loops = false, track = 0): TrackEntry | undefined {
    const entry = this.#entry(name, loops, track, 0)
    if (entry) this.#track(track).play(entry)
    return entry
  }

  /** Starts a movement so many seconds after the track's present one ended, or its present pass if it loops. */
  queue(name: string, loops = false, track = 0, delay = 0): TrackEntry | undefined {
    const entry = this.#entry(name, loops, track, delay)
    if (entry) this.#track(track).queue(entry)
    return entry
  }

  /** What the tracks play now, lowest first. */
  get playing(): TrackEntry[] {
    return this.#tracks.flatMap((track) => track?.entry ?? [])
  }

  /** Ends all movements; the skeleton stands at rest. */
  clear(): void {
    for (const track of this.#tracks) track?.clear()
    this.#moved()
  }

  /** A bone where it stands now, in the space of this node. It is the same object as long as the data stays. */
  bone(name: string): Bone | undefined {
    this.#stand()
    return this.#figure?.rig.bones.find((bone) => bone.name === name)
  }

  override update(dt: number): void {
    const seconds = dt * this.speed
    let moves = this.#since < this.fade
    this.#since += dt
    for (const track of this.#tracks) if (track?.advance(seconds)) moves = true
    if (moves) this.#moved()
  }

  override paint(): readonly Patch[] {
    this.#stand()
    this.#patches.length = 0
    this.#figure?.draw(this.node.color, this.#patches)
    return this.#patches
  }

  #entry(name: string | undefined, loops: boolean, track: number, delay: number): TrackEntry | undefined {
    const movements = this.data?.movements
    const movement = name === undefined ? movements?.values().next().value : movements?.get(name)
    if (movement) return { movement, track, loops, time: 0, delay }
    console.warn(`Skeleton: there is no movement "${name}"`)
    return undefined
  }

  #track(index: number): Track {
    this.#tracks[index] ??= new Track(this.#listener)
    return this.#tracks[index]
  }

  #moved(): void {
    this.#stale = true
    this.node?.mark(Change.paint)
  }

  #stand(): void {
    if (!this.#stale || !this.#figure) return
    this.#stale = false
    const skin = this.#figure.data.skins.get(this.#skin)!
    this.#figure.stand(this.#tracks, skin, this.fade > 0 ? this.#since / this.fade : 1)
  }
}

declare module '../../build/record' {
  interface ComponentRecords {
    skeleton: {
      data?: SkeletonData | undefined
      skin?: string
      speed?: number
      fade?: number
      plays?: readonly TrackEntry[]
    }
  }
}

registerKind('skeleton', {
  type: Skeleton,
  fill(skeleton, { data, skin = COMMON, speed = 1, fade = 0, plays = [] }) {
    skeleton.data = data
    if (skin !== COMMON) skeleton.skin = skin
    skeleton.speed = speed
    skeleton.fade = fade
    for (const { movement, loops, track } of plays) skeleton.play(movement.name, loops, track)
  },
  describe: (skeleton) => ({
    data: skeleton.data,
    skin: skeleton.skin,
    speed: skeleton.speed,
    fade: skeleton.fade,
    plays: skeleton.playing,
  }),
})

declare module '../../build/elements' {
  interface Elements {
    /** A skeleton, whose data comes later. It stands on the node's anchor point. */
    skeleton: NodeProps
  }
}

defineElement('skeleton', (props) => nodeRecord(props, { type: 'skeleton' }))
