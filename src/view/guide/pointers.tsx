import {
  call,
  forever,
  moveTo,
  type NodeProps,
  type NodeRecord,
  over,
  place,
  type Rect,
  type Running,
  scaleTo,
  sequence,
  type Vec2,
  wait,
} from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece } from '../../core/kit'
import type { GuideStepRow } from '../../tables/rows/guidestep'
import { alignedPoint, flipOf } from './alignment'
import { centreOf, pointOf, rectOf } from './holes'

/** By `arrows`: how the arrow is turned, and the way in which it stands off and bobs. Unturned it points down. */
const DIRECTIONS: Record<number, Vec2 & { angle: number }> = {
  1: { angle: 90, x: 1, y: 0 },
  2: { angle: 270, x: -1, y: 0 },
  3: { angle: 180, x: 0, y: -1 },
  4: { angle: 0, x: 0, y: 1 },
}
const BOB = 10
/** Between a fingertip and the window's lower edge, so that the whole hand is seen. */
const HAND_ROOM = 112
const HALO = { size: 500, seconds: 0.5 }

/** All that points: hand, arrow, the big arrow of a drag, a circle of light, and the halo after a miss. */
export class Pointers extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <node name="ndLightCircle">
          <Piece name="ndCircle" is="ripple" />
        </node>
        <Piece name="ndDirection" is="guide-way" anchor={[0.5, 0]} />
        <node name="ndArrowsPos">
          <Piece name="ndArrows" is="guide-arrow" />
        </node>
        <Piece name="ndTipsHalo" is="ripple" />
        <node name="ndHandPos">
          <node name="ndHand">
            <Piece name="ndFinger" is="guide-hand" anchor={[0.13, 0.87]} />
          </node>
        </node>
      </node>
    )
  }

  private readonly hand = this.part('ndHandPos')
  private readonly halo = this.part('ndTipsHalo')
  private handDelay: Running | undefined

  override initWidget(): void {
    this.part('ndFinger').runAction(forever(sequence(scaleTo(0.45, 1.15), scaleTo(0.25, 0.95))))
    this.part('ndCircle').runAction(forever(sequence(scaleTo(0.6, 1.2), scaleTo(0.6, 1))))
  }

  /** Begins all motions anew. */
  show(step: GuideStepRow, target: Rect | undefined): void {
    this.halo.active = false
    this._setArrows(step)
    this._setHand(step)
    this._setMoveDirection(step)
    this.aim(step, target)
  }

  /** Again whenever the target has moved. */
  aim(step: GuideStepRow, target: Rect | undefined): void {
    const rect = step.rect ? rectOf(step.rect[0]) : target
    const middle = rect && centreOf(rect)
    this._setArrowsPos(step, pointOf(step.arrowspos) ?? middle)
    if (!isSliding(step)) this._setHandPos(step, pointOf(step.handpos) ?? middle)
    this._setLightCircle(step, target ?? (step.direction ? undefined : rect))
  }

  private _setArrows({ arrows = 0 }: GuideStepRow): void {
    const arrow = this.part('ndArrows')
    const way = DIRECTIONS[arrows]
    arrow.stopAllActions()
    if (!way) return
    arrow.angle = way.angle
    arrow.runAction(forever(sequence(moveTo(0.5, BOB * way.x, BOB * way.y), moveTo(0.5, 0, 0))))
  }

  private _setArrowsPos({ arrows = 0, arrowsdist = 0, arrowswidget }: GuideStepRow, point?: Vec2): void {
    const way = DIRECTIONS[arrows]
    this.shown('ndArrowsPos', !!(way && point))
    if (!way || !point) return
    const beside = { x: point.x + arrowsdist * way.x, y: point.y + arrowsdist * way.y }
    this.part('ndArrowsPos').position = alignedPoint(beside, arrowswidget)
  }

  private _setHand({ hand, handdist = 0, handdelay }: GuideStepRow): void {
    const palm = this.part('ndHand')
    palm.active = true
    palm.scaleX = flipOf(hand)
    palm.x = flipOf(hand) * handdist
    this.hand.stopAllActions()
    this.hand.active = !!hand && !handdelay
    if (this.handDelay) this.node.stopAction(this.handDelay)
    if (!hand || !handdelay) return
    this.handDelay = this.node.runAction(
      wait(handdelay / 100),
      call(() => this.shown('ndHandPos', true)),
    )
  }

  private _setHandPos({ handwidget }: GuideStepRow, point?: Vec2): void {
    this.shown('ndHand', !!point)
    if (!point) return
    const { x, y } = alignedPoint(point, handwidget)
    this.hand.position = { x, y: Math.max(y, HAND_ROOM) }
  }

  private _setMoveDirection({ direction, showbigarrows, handmove }: GuideStepRow): void {
    const arrow = this.part('ndDirection')
    const [way] = direction ?? []
    arrow.active = !!(way && showbigarrows)
    if (!way) return
    const from = alignedPoint(way.start, way.start.widget)
    const to = alignedPoint(way.ended, way.ended.widget)
    arrow.position = from
    arrow.rotation = (Math.atan2(to.x - from.x, to.y - from.y) * 180) / Math.PI
    arrow.height = Math.hypot(to.x - from.x, to.y - from.y)
    if (!handmove) return
    this.hand.position = from
    this.hand.runAction(forever(sequence(wait(0.3), moveTo(1, to.x, to.y), wait(0.3), place(from.x, from.y))))
  }

  private _setLightCircle({ lightcircle }: GuideStepRow, rect?: Rect): void {
    this.shown('ndLightCircle', !!(lightcircle && rect))
    if (!rect) return
    this.part('ndCircle').setSize(rect.width, rect.height)
    this.part('ndLightCircle').position = centreOf(rect)
  }

  /** It shrinks onto the hand; a step without one has nothing to show. */
  _showHaloAnima(): void {
    const { halo, hand } = this
    if (!hand.active) return
    const shrink = (share: number) => {
      halo.position = hand.position
      halo.setSize(HALO.size * (1 - share), HALO.size * (1 - share))
      halo.active = share < 1
    }
    shrink(0)
    halo.stopAllActions()
    halo.runAction(over(HALO.seconds, () => shrink))
  }

  hideBigArrow(): void {
    this.shown('ndDirection', false)
  }
}

const isSliding = ({ handmove, direction }: GuideStepRow) => !!(handmove && direction?.length)
