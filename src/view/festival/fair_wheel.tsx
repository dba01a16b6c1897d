import { instantiate, type NodeProps, type NodeRecord, Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import {
  type Box,
  BoxChest,
  type BoxProgress,
  ClaimStatus,
  PAGER,
  Pager,
  Piece,
  shareOfGoals,
  showChests,
  Txt,
} from '../../core/kit'
import { zqx } from '../../zqx'

const CAR = 'lanternFestival_carnival_box_unit'
/** From the hub to the rim, of the wheel's picture at this scale. */
const SCALE = 0.88
const RIM = 262 * SCALE
/** The middle of the wheel's picture, below its upper edge, and the picture's height. */
const [HUB, HEIGHT] = [320, 720]
/** From where a car hangs to its middle. */
const DROP = 40

/** More cars would hang behind the hosts. */
const CARS = 6

/** A big wheel: its cars hold the boxes, clockwise from the lower left, and its rim is lit as far as the points. */
export class FairWheel extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props} needs={[CAR]}>
        <Piece is="fair-wheel" anchor={[0.5, 1 - HUB / HEIGHT]} scale={SCALE} />
        <sprite name="rim" frame="skin/fair-rim" fill="radial" scale={SCALE} rotation={180} />
        <Piece is="fair-hub" scale={0.84}>
          <Txt name="txtPoints" as="result" size={62} role="stressed" dark y={12} />
          <Txt text={['积分', 'Points', '포인트']} as="label" role="note" dark y={-40} />
        </Piece>
        <node name="cars" />
        <node name="ndPages" y={-128} width={290} height={PAGER} scale={0.8}>
          <Pager name="pages" dark />
        </node>
      </node>
    )
  }

  private readonly cars: BoxChest[] = []

  /** It turns to the first box that waits to be claimed, or else to the one that comes next. */
  show<B extends Box>(progress: BoxProgress<B>): void {
    const { value, boxes } = progress
    const ready = boxes.findIndex(({ status }) => status === ClaimStatus.ready)
    const next = ready >= 0 ? ready : boxes.filter(({ goal }) => goal <= value).length
    this.write('txtPoints', zqx.CodeBase.formatNumToBig(value))
    this.turnTo(progress, Math.floor(Math.min(next, Math.max(0, boxes.length - 1)) / CARS))
  }

  private turnTo<B extends Box>(progress: BoxProgress<B>, page: number): void {
    const { value, boxes } = progress
    const pages = Math.ceil(boxes.length / CARS)
    this.shown('ndPages', pages > 1)
    this.part('pages', Pager).show(page, pages, (by) => this.turnTo(progress, page + by))
    const first = page * CARS
    const seen = boxes.slice(first, first + CARS)
    showChests(this.cars, { ...progress, boxes: seen }, () => this.addCar())
    const places = Math.min(boxes.length, CARS)
    for (const [at, { node }] of this.cars.entries()) {
      const turn = (2 * Math.PI * (at + 0.5)) / places
      node.setPosition(-RIM * Math.sin(turn), -RIM * Math.cos(turn) - DROP)
    }
    // How many cars the light has reached: up to the first it is half a step, and behind the last one the other half.
    const goals = boxes.map(({ goal }) => goal)
    const reached = shareOfGoals(value, goals) * boxes.length - first
    const lit = reached < 1 ? Math.max(0, reached) / 2 : reached < places ? reached - 0.5 : places
    this.part('rim', Sprite).fillRange = -lit / (places || 1)
  }

  private addCar(): BoxChest {
    const node = instantiate(CAR)
    this.part('cars').addChild(node)
    return node.getComponent(BoxChest)!
  }
}
