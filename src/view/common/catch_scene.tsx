import { call, moveTo, type NodeProps, type NodeRecord, scaleTo, sineOut } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Figure, Stand } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { groundPath } from './battle_ground'

type Effect = readonly [animation: number, speed: number]
const APPEAR: Effect = [10010, 1.8]
const TAKE: Effect = [10011, 1.8]
const ABSORB: Effect = [10012, 2]
const THROW = 10013

/** The creature's middle, and where a ball leaves the trainer's hand. */
export const QUARRY = { x: 50, y: 0 }
const HAND = { x: -150, y: -150 }
const FLIGHT = 0.3
const FACING_AWAY = 0

/** A trainer who faces a wild creature: it appears, balls fly at it, and it is taken away or breaks free. */
export class CatchScene extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <mask {...props}>
        <sprite name="land" width={960} height={1680} y={-140} />
        <node name="quarry" {...QUARRY} hidden>
          <Stand name="creature" size={290} y={-110} />
        </node>
        <node name="arrival" x={QUARRY.x} y={QUARRY.y + 70} scale={2} />
        <node name="leaving" {...QUARRY} scale={1.5} />
        <Stand name="trainer" size={230} x={-210} y={-290} />
        <node name="absorbing" {...QUARRY} scale={1.5} />
        <node name="ball" {...HAND} scale={1.5} />
      </mask>
    )
  }

  private readonly quarry = this.part('quarry')
  /** By slot. An animation that was cut off calls back too. */
  private readonly awaited = new Map<string, () => unknown>()
  private throwing = false

  /** From the start of a throw until its callback. */
  get isThrowing(): boolean {
    return this.throwing
  }

  /** A creature is on its way, and not to be seen yet. */
  get isAppearing(): boolean {
    return this.quarry.active && !this.quarry.opacity
  }

  override initWidget(): void {
    const trainer = zqx.DataMgr.getDataInst('Role').getRolePlayerId()
    if (trainer) this.part('trainer', Figure).showTrainer(trainer, FACING_AWAY)
  }

  /** A picture of the folder "background". */
  showLand(name: string | number | undefined): void {
    this.picture('land', name ? groundPath(name) : undefined)
  }

  /** At once; without an image the place is empty. */
  show(image: number | string | undefined): void {
    this.stop('arrival')
    this.quarry.stopAllActions()
    this.quarry.setScale(1)
    this.quarry.active = !!image
    this.quarry.opacity = 255
    if (image) this.part('creature', Figure).showCreature(image)
  }

  appear(image: number | string, shown?: () => void): void {
    this.show(image)
    // Its figure comes meanwhile.
    this.quarry.opacity = 0
    this.play('arrival', APPEAR, () => {
      this.quarry.opacity = 255
      shown?.()
    })
  }

  /** The creature goes. */
  take(gone?: () => void): void {
    this.show(undefined)
    this.play('leaving', TAKE, gone)
  }

  /** A ball flies and draws the creature in, which is then taken or comes out again. One throw at a time. */
  throwBall(caught: boolean, ended: () => void): void {
    if (this.throwing) return
    this.throwing = true
    const end = () => {
      this.throwing = false
      ended()
    }
    const ball = this.part('ball')
    ball.addChild(zqx.ResMgr.createAnimById(THROW))
    ball.runAction(
      moveTo(FLIGHT, QUARRY.x, QUARRY.y),
      call(() => {
        this.stop('ball')
        ball.setPosition(HAND.x, HAND.y)
        this.quarry.runAction(scaleTo(0.2, 0))
        this.play('absorbing', ABSORB, () => {
          this.quarry.stopAllActions()
          if (caught) {
            this.quarry.active = false
            return this.play('absorbing', TAKE, end)
          }
          this.quarry.runAction(scaleTo(0.15, 1.12, 1.12, sineOut), scaleTo(0.1, 1))
          end()
        })
      }),
    )
  }

  /** It ends what played in that slot. An id without a row is over at once. */
  private play(slot: string, [id, speed]: Effect, ended?: () => void): void {
    this.stop(slot)
    if (!Config('animpath')?.[id]) return ended?.()
    const end = () => this.isValid && this.awaited.get(slot) === end && ended?.()
    this.awaited.set(slot, end)
    this.part(slot).addChild(zqx.ResMgr.createAnimById(id, 1, end, false, speed))
  }

  private stop(slot: string): void {
    this.awaited.delete(slot)
    for (const animation of [...this.part(slot).children]) animation.destroy()
  }
}
