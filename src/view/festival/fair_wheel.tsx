import { instantiate, type NodeProps, type NodeRecord, Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { type Box, BoxChest, type BoxProgress, Piece, shareOfGoals, showChests, Txt } from '../../core/kit'
import { zqx } from '../../zqx'

const CAR = 'lanternFestival_carnival_box_unit'
/** From the hub to the rim, of the wheel's picture at this scale. */
const SCALE = 0.88
const RIM = 262 * SCALE
/** The middle of the wheel's picture, below its upper edge, and the picture's height. */
const [HUB, HEIGHT] = [320, 720]
/** From where a car hangs to its middle. */
const DROP = 40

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
      </node>
    )
  }

  private readonly cars: BoxChest[] = []

  show<B extends Box>(progress: BoxProgress<B>): void {
    const { value, boxes } = progress
    showChests(this.cars, progress, () => this.addCar())
    for (const [at, { node }] of this.cars.entries()) {
      const turn = (2 * Math.PI * (at + 0.5)) / boxes.length
      node.setPosition(-RIM * Math.sin(turn), -RIM * Math.cos(turn) - DROP)
    }
    this.write('txtPoints', zqx.CodeBase.formatNumToBig(value))
    const goals = boxes.map(({ goal }) => goal)
    const step = 1 / (boxes.length || 1)
    const share = shareOfGoals(value, goals)
    // Up to the first car it is half a step, and behind the last one the other half.
    this.part('rim', Sprite).fillRange = -(share < step ? share / 2 : share < 1 ? share - step / 2 : 1)
  }

  private addCar(): BoxChest {
    const node = instantiate(CAR)
    this.part('cars').addChild(node)
    return node.getComponent(BoxChest)!
  }
}
