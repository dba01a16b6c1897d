import type { Color } from '../color'
import type { Vec2 } from '../geometry'
import { Sprite } from '../picture/sprite'
import type { SpriteFrame } from '../picture/sprite-frame'
import type { Node } from '../scene/node'

/** What a clip can set on a node. */
interface Steps {
  frame: SpriteFrame | null
  position: Vec2
  color: Color
  anchorX: number
  anchorY: number
  scaleX: number
  scaleY: number
}

/** Sets one thing on one node, at once when a key's time has come. */
export interface Track<K extends keyof Steps = keyof Steps> {
  /** The node's path below the player, names joined by "/"; without one it is the player's own node. */
  readonly path?: string
  readonly sets: K
  /** Seconds from the clip's start, rising. */
  readonly times: readonly number[]
  readonly values: readonly Steps[K][]
}

type AnyTrack = { [K in keyof Steps]: Track<K> }[keyof Steps]

/** One animation by pictures and steps. All players share it; how it is played is theirs. */
export interface AnimationClip {
  readonly name: string
  /** Seconds. */
  readonly duration: number
  readonly tracks: readonly AnyTrack[]
}

const setters: { [K in keyof Steps]: (node: Node, value: Steps[K]) => void } = {
  frame: (node, frame) => {
    const sprite = node.getComponent(Sprite)
    if (sprite) sprite.spriteFrame = frame
  },
  position: (node, { x, y }) => node.setPosition(x, y),
  color: (node, color) => {
    node.color = color
  },
  anchorX: (node, x) => node.setAnchor(x, node.anchorY),
  anchorY: (node, y) => node.setAnchor(node.anchorX, y),
  scaleX: (node, x) => node.setScale(x, node.scaleY),
  scaleY: (node, y) => node.setScale(node.scaleX, y),
}

export function applyKey<K extends keyof Steps>(node: Node, { sets, values }: Track<K>, key: number): void {
  setters[sets](node, values[key]!)
}
