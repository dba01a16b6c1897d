import { defineElement, nodeRecord } from '../build/elements'
import { registerKind } from '../build/kinds'
import { SizeMode } from '../picture/sprite'
import { Component } from '../scene/component'
import type { Node } from '../scene/node'
import { type AnimationClip, applyKey } from './clip'
import { keyAt } from './keys'

declare module '../scene/node' {
  interface NodeEvents {
    /** A clip came to the end of a pass. */
    'clip-passed': [animation: Animation]
    /** A clip that plays once is over. */
    'clip-finished': [animation: Animation]
  }
}

/** A clip as one player holds it. */
export interface ClipState {
  readonly clip: AnimationClip
  readonly name: string
  loops: boolean
  speed: number
  /** Seconds into the present pass. */
  time: number
}

interface Target {
  readonly node: Node
  readonly track: AnimationClip['tracks'][number]
  /** The key that was applied last. */
  key: number
}

/** Plays clips on its node and on the nodes below, one at a time. */
export class Animation extends Component {
  readonly #clips = new Map<string, ClipState>()
  #playing: ClipState | undefined
  #targets: readonly Target[] = []
  #paused = false

  /** Holds a clip, by its own name unless another is given; one of that name is replaced. It loops until told otherwise. */
  add(clip: AnimationClip, name = clip.name): ClipState {
    const state = { clip, name, loops: true, speed: 1, time: 0 }
    this.#clips.set(name, state)
    return state
  }

  has(name: string): boolean {
    return this.#clips.has(name)
  }

  get clips(): Iterable<ClipState> {
    return this.#clips.values()
  }

  /** Stops, and forgets all clips. */
  clear(): void {
    this.stop()
    this.#clips.clear()
  }

  /** From its beginning, which shows at once. Nothing changes when no clip has that name. */
  play(name: string, speed = 1): ClipState | undefined {
    const state = this.#clips.get(name)
    if (!state) return undefined
    state.speed = speed
    state.time = 0
    this.#playing = state
    this.#paused = false
    this.#targets = state.clip.tracks.flatMap((track) => {
      const node = below(this.node, track.path)
      return node ? [{ node, track, key: -1 }] : []
    })
    this.#step(state.time)
    return state
  }

  get playing(): ClipState | undefined {
    return this.#playing
  }

  /** What is seen stays. */
  stop(): void {
    this.#playing = undefined
  }

  pause(): void {
    this.#paused = true
  }
  resume(): void {
    this.#paused = false
  }

  /** Sets everything again as it stands at the present time. */
  sample(): void {
    if (!this.#playing) return
    for (const target of this.#targets) target.key = -1
    this.#step(this.#playing.time)
  }

  override update(dt: number): void {
    const state = this.#playing
    if (!state || this.#paused) return
    const { duration } = state.clip
    state.time += dt * state.speed
    if (!state.loops && state.time >= duration) {
      state.time = duration
      this.#step(duration)
      this.#playing = undefined
      this.node.emit('clip-passed', this)
      this.node.emit('clip-finished', this)
      return
    }
    while (duration > 0 && state.time >= duration) {
      state.time -= duration
      this.node.emit('clip-passed', this)
      if (this.#playing !== state || !this.isValid) return
    }
    this.#step(state.time)
  }

  #step(time: number): void {
    for (const target of this.#targets) {
      const key = keyAt(target.track.times, time)
      if (key === target.key) continue
      target.key = key
      if (key >= 0) applyKey(target.node, target.track, key)
    }
  }
}

function below(top: Node, path: string | undefined): Node | undefined {
  let node: Node | undefined = top
  for (const name of path?.split('/') ?? []) node = node?.child(name)
  return node
}

declare module '../build/record' {
  interface ComponentRecords {
    animation: {
      clips?: readonly ClipState[]
      /** The name of the clip that plays. */
      plays?: string | undefined
    }
  }
}

registerKind('animation', {
  type: Animation,
  fill(animation, { clips = [], plays }, build) {
    for (const { clip, name, loops } of clips) animation.add(clip, name).loops = loops
    const playing = clips.find(({ name }) => name === plays)
    if (playing) build.later(() => animation.play(playing.name, playing.speed))
  },
  describe: (animation) => ({ clips: [...animation.clips], plays: animation.playing?.name }),
})

declare module '../build/elements' {
  interface Elements {
    /** A picture that clips change. */
    animation: NodeProps
  }
}

defineElement('animation', (props) =>
  nodeRecord(props, { type: 'sprite', m: SizeMode.trimmed }, { type: 'animation' }),
)
