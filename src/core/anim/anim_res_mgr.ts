import { Animation, type AnimationClip, Build, Node, Skeleton, Sprite, timers } from '#engine'
import { globals } from '../../global'
import { Config } from '../../tables'
import { AnimFiles, type AnimKind } from './anim_files'
import { EquallyAnim } from './equally_anim'
import { JsonAdvanceAnim } from './json_advance_anim'
import { JsonAnim } from './json_anim'
import { type ListedMovement, playList } from './play_list'
import { SpineAnim } from './spine_anim'
import { type Follower, SpineNode } from './spine_node'

/** How a tree or a skeleton plays. */
export interface AnimOptions {
  /** Passes until its node ends itself, 1 unless set; never when negative. */
  loop?: number
  /** Clips of a tree, of which the first one plays. */
  animList?: string[]
  animName?: string
  /** The movement of a skeleton. */
  spineName?: string
  /** Movements that follow each other; the whole list is one pass. */
  spineList?: ListedMovement[]
  /** Seconds before the first of them. */
  delay?: number
  /** Nodes that hang on bones. */
  follow?: Follower[]
}

/** The kinds of files in the table `animpath`; all others are frame lists. */
const SKELETON = 1
const TREE = 2
const CELLS = 3

/**
 * Adds nodes that play an animation file. They are there at once and fill themselves when the file comes;
 * `ended` comes when they are gone, for whatever reason.
 */
export class AnimResMgr extends AnimFiles {
  /**
   * Plays the animation of that id so many times, or for ever when `loop` is not above 0.
   * Equal cells always play for ever; `still` only lays a frame list ready.
   */
  createAnimById(
    id: number | string,
    loop?: number | AnimOptions,
    ended?: () => void,
    still?: boolean,
    speed?: number,
  ): Node {
    const passes = typeof loop === 'number' && loop > 0 ? loop : -1
    const options = typeof loop === 'object' ? loop : { loop: passes }
    const row = Config('animpath')?.[id]
    if (!row) return missing(id, options, ended)
    const path = globals.ResNetPath + row.path
    switch (row.type) {
      case SKELETON:
        return this._createSpineByPath(path, options, ended, speed)
      case TREE:
        return this._createAdvJAminByPath(path, options, ended, speed)
      case CELLS:
        return this._createEAnimByPath(path, options, ended, speed)
    }
    return this._createJAminByPath(path, passes, ended, still, speed)
  }

  /** The first clip of a frame list. */
  _createJAminByPath(path: string, loop = -1, ended?: () => void, still?: boolean, speed?: number): Node {
    const passes = loop || -1
    return this.create(JsonAnim, path, passes, ended, (node, clips) => {
      node.addComponent(Sprite)
      return playClip(node, clips.slice(0, 1), { passes, speed, still })
    })
  }

  /** One row of equal cells, counted from 1; for ever when it gets options. */
  _createEAnimByPath(
    path: string,
    loop: number | AnimOptions = -1,
    ended?: () => void,
    speed?: number,
    row?: number,
  ): Node {
    const passes = typeof loop === 'number' && loop ? loop : -1
    return this.create(EquallyAnim, path, passes, ended, (node, clips) => {
      node.addComponent(Sprite)
      const at = (row || 1) - 1
      return playClip(node, clips.slice(at, at + 1), { passes, speed })
    })
  }

  _createAdvJAminByPath(path: string, options: AnimOptions = {}, ended?: () => void, speed?: number): Node {
    const passes = options.loop || 1
    return this.create(JsonAdvanceAnim, path, passes, ended, (node, { clips, nodes }) => {
      for (const record of nodes) node.addChild(new Build(path).tree(record))
      const name = options.animList?.[0] ?? options.animName
      return playClip(node, clips, { name, passes, speed })
    })
  }

  _createSpineByPath(path: string, options: AnimOptions = {}, ended?: () => void, speed = 1): Node {
    const passes = options.loop || 1
    return this.create(SpineAnim, path, passes, ended, (node, data) => {
      const skeleton = node.addComponent(Skeleton)
      skeleton.data = data
      skeleton.speed = speed
      if (options.follow) node.addComponent(SpineNode).initData(options.follow)
      const passed = passCounter(node, passes)
      if (options.spineList?.length) return playList(skeleton, options.spineList, options.delay, passed)
      node.on('movement-passed', passed)
      return skeleton.play(options.spineName, true) !== undefined
    })
  }

  /** `play` fills the node and answers whether anything moves: nobody shall wait for passes that never come. */
  private create<Clip>(
    kind: AnimKind<Clip>,
    path: string,
    passes: number,
    ended: (() => void) | undefined,
    play: (node: Node, clip: Clip) => boolean,
  ): Node {
    const node = new Node(path)
    const over = () => {
      this.releaseAnima(path)
      ended?.()
    }
    this.countAnima(path)
    const arrived = (clip: Clip) => {
      if (!node.isValid) return over()
      node.whenGone(over)
      if (!play(node, clip) && passes > 0) node.destroy()
    }
    const failed = () => {
      this.releaseAnima(path)
      endEmpty(node, passes, ended)
    }
    this.getAnimClip(kind, path, arrived, failed)
    return node
  }
}

function missing(id: number | string, { loop }: AnimOptions, ended?: () => void): Node {
  console.error(`There is no animation ${id}`)
  const node = new Node('Sprite')
  timers.once(node, () => endEmpty(node, loop || 1, ended))
  return node
}

/** There is nothing to play: the node ends as if it had been played, or stays empty when it was to play for ever. */
function endEmpty(node: Node, passes: number, ended?: () => void): void {
  if (!node.isValid) return ended?.()
  if (ended) node.whenGone(ended)
  if (passes > 0) node.destroy()
}

interface Playing {
  /** The clip's name; the first one without it. */
  name?: string | undefined
  passes: number
  speed?: number | undefined
  still?: boolean | undefined
}

function playClip(node: Node, clips: readonly AnimationClip[], playing: Playing): boolean {
  const { name = clips[0]?.name ?? '', passes, speed = 1, still } = playing
  const animation = node.addComponent(Animation)
  for (const clip of clips) animation.add(clip)
  node.on('clip-passed', passCounter(node, passes))
  return still ? clips.length > 0 : animation.play(name, speed) !== undefined
}

/** Destroys the node after so many calls; never when `passes` is negative. */
function passCounter(node: Node, passes: number): () => void {
  let left = passes
  return () => {
    left -= 1
    if (left === 0) node.destroy()
  }
}
