import {
  call,
  fadeIn,
  fadeOut,
  forever,
  moveBy,
  moveTo,
  type NodeProps,
  type NodeRecord,
  repeat,
  Sprite,
  scaleTo,
  sequence,
  sineOut,
  together,
  wait,
} from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { AnimHolder, Figure, Piece, Stand } from '../../../core/kit'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { capsuleOf, drawPicture, machineOf, type Pool } from './pools'

const [WIDTH, HEIGHT] = [640, 640]
const SPARKS = 8
/** Where the capsule rests. */
const REST = { x: -236, y: -196 }

const [BURST, FIREWORKS] = [10001, 10002]
const SOUND = 1304
const SHAKE = [
  [10, 10],
  [-10, -10],
  [-5, 5],
  [5, -5],
] as const

/** A pool's machine on its stand, and the capsule that is opened before it. */
export class CapsuleMachine extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={WIDTH} height={HEIGHT} {...props}>
        {Array.from({ length: SPARKS }, (_, at) => (
          <Piece name={`spark${at}`} is="star-gold" width={26} height={26} opacity={0} />
        ))}
        <sprite name="stand" width={640} height={152} y={-258} />
        <sprite name="machine" width={400} height={582} y={24} />
        <Stand name="featured" size={200} x={226} y={-252} hidden />
        <node name="holder" {...REST}>
          <sprite name="closed" width={128} height={128} />
          <sprite name="opened" width={192} height={192} y={24} hidden />
        </node>
        <AnimHolder name="ndAni" scale={1.25} />
        <AnimHolder name="ndAni_2" scale={2} y={50} />
      </node>
    )
  }

  private readonly holder = this.part('holder')
  private readonly closed = this.part('closed')

  override initWidget(): void {
    for (let at = 0; at < SPARKS; at++) {
      const spark = this.part(`spark${at}`)
      const begin = call(() => spark.setPosition((Math.random() - 0.5) * WIDTH, -HEIGHT / 2))
      const rise = together(fadeIn(0.5), moveBy(4, 0, HEIGHT), sequence(wait(3), fadeOut(1)))
      spark.runAction(wait(0.5 * at), forever(sequence(begin, rise)))
    }
  }

  show(pool: Pool): void {
    this.picture('stand', drawPicture('stand'))
    this.picture('machine', machineOf(pool))
    this.picture('closed', capsuleOf(pool))
    this.picture('opened', capsuleOf(pool, true))
    this.shut()
  }

  /** A prize that is a creature stands beside the machine. */
  feature(id: number): void {
    const image = Config('card')?.[id]?.image
    this.shown('featured', !!image)
    if (image) this.part('featured', Figure).showCreature(image)
  }

  /** The capsule comes forward, shakes, and is open a second later. */
  aniTweenAngleFun(rewards: number): void {
    const { holder, closed } = this
    this.showOpen(false)
    this.part('opened', Sprite).spriteFrame?.texture.wake()
    closed.stopAllActions()
    closed.setPosition(0, 0)
    holder.runAction(together(moveTo(0.2, 0, 0, sineOut), scaleTo(0.2, 2)))
    this.part('ndAni', AnimHolder).play(BURST, 1)
    if (rewards > 1) this.part('ndAni_2', AnimHolder).play(FIREWORKS, 1)
    zqx.SoundMgr.playMusicByPath(SOUND)
    const shake = sequence(...SHAKE.map(([x, y]) => moveTo(0.1, x, y)))
    closed.runAction(
      repeat(2, shake),
      moveTo(0.1, 0, 0),
      wait(0.1),
      call(() => this.showOpen(true)),
    )
  }

  /** A closed capsule bobs beside the machine. */
  shut(): void {
    const { holder, closed } = this
    this.showOpen(false)
    holder.setPosition(REST.x, REST.y)
    holder.setScale(1, 1)
    closed.stopAllActions()
    closed.runAction(forever(sequence(moveTo(3, 0, 100, sineOut), moveTo(1, 0, 0, sineOut))))
  }

  private showOpen(open: boolean): void {
    this.shown('closed', !open)
    this.shown('opened', open)
  }
}
