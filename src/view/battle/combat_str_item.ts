import { Component, call, fadeIn, fadeOut, type Node, scaleTo, type Vec2, wait } from '#engine'
import { zqx } from '../../zqx'
import type { combat_str } from './combat_str'

export type Fill<Args extends unknown[]> = (content: Node, ...args: Args) => void

/** So near to its aim a text is there. */
const NEAR = 10

const pace = () => (zqx.SkillMgr._showResult ? 1 : zqx.SkillMgr._nowSpeed)
const sum = (a: Vec2, b: Vec2): Vec2 => ({ x: a.x + b.x, y: a.y + b.y })

/** One text of a `combat_str`. */
export class combat_str_item<Args extends unknown[] = unknown[]> extends Component {
  private queue!: combat_str<Args>
  private fill!: (...args: Args) => void
  private phase: 'rising' | 'holding' | 'fading' = 'rising'
  private aim: Vec2 = { x: 0, y: 0 }
  private delay = 0
  private hold = 0
  private held = 0
  private pushes = 0

  init(queue: combat_str<Args>, content: Node, fill: Fill<Args>): void {
    this.queue = queue
    this.fill = (...args) => fill(content, ...args)
    content.active = true
    this.node.addChild(content)
    this.node.active = false
  }

  show(...args: Args): void {
    const { node } = this
    const { defaultPos, maxOffset, maxScale, minScale, delayStart, delayFinish } = this.queue
    const beat = 0.1 / pace()
    this.fill(...args)
    this.delay = delayStart
    this.hold = delayFinish
    this.pushes = 0
    this.rise(sum(defaultPos, maxOffset))
    node.position = defaultPos
    node.opacity = 0
    node.scale = minScale
    node.active = true
    node.runAction(fadeIn(beat))
    if (maxScale !== minScale)
      node.runAction(scaleTo(beat, maxScale), wait(beat), scaleTo(2 * beat, minScale))
  }

  /** Makes room for a newer text. */
  push(): void {
    this.pushes += 1
    if (this.pushes >= this.queue.maxNum) return this.finish()
    this.hold *= 0.8
    if (this.phase !== 'fading') this.rise(sum(this.aim, this.queue.offsetAdd))
  }

  finish(): void {
    this.node.stopAllActions()
    this.node.active = false
    this.queue.release(this)
  }

  private rise(aim: Vec2): void {
    this.aim = aim
    this.phase = 'rising'
    this.held = 0
  }

  override update(dt: number): void {
    const { node, aim } = this
    const tick = Math.min(1, this.queue.speed * dt * pace())
    if (this.delay > 0) this.delay -= tick
    else if (this.phase === 'rising') {
      node.setPosition(node.x + (aim.x - node.x) * tick, node.y + (aim.y - node.y) * tick)
      if (Math.hypot(aim.x - node.x, aim.y - node.y) > NEAR) return
      node.position = aim
      this.phase = 'holding'
    } else if (this.phase === 'holding') {
      this.held += tick
      if (this.held < this.hold) return
      this.phase = 'fading'
      node.runAction(
        fadeOut(0.2 / pace()),
        call(() => this.finish()),
      )
    }
  }
}
