import { call, moveTo, type NodeProps, type NodeRecord, Skeleton, sequence, wait } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { AnimHolder } from '../../../core/kit'

const Movement = {
  idle: '6daiji',
  left: '2wanju_1',
  right: '2wanju_2',
  glad: '1siyang',
  washed: '4qingli',
  sick: '3zhiliao',
} as const

const REST = 4
export const GLADNESS = 3
/** How far it walks to each side, and how many pixels in a second. */
const [REACH, PACE] = [250, 120]

/** The pet in the room: it rests and strolls by turns until something else is asked of it. Its place is that of the feet. */
export class RoomPet extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <AnimHolder name="model" />
      </node>
    )
  }

  sick = false
  private readonly model = this.part('model', AnimHolder)
  private animation: number | undefined

  /** Another pet by its row of `animpath`, or none; it appears with its first movement. */
  change(animation?: number): void {
    this.model.node.stopAllActions()
    this.model.node.x = 0
    this.model.clear()
    this.animation = animation
  }

  idle(): void {
    const walk = (movement: string, x: number, way: number) => [
      call(() => this.move(movement)),
      moveTo(way / PACE, x, 0),
    ]
    this.hold(Movement.idle)
    this.model.node.runAction(
      sequence(
        wait(REST),
        ...walk(Movement.left, -REACH, REACH + this.model.node.x),
        ...walk(Movement.right, REACH, 2 * REACH),
        ...walk(Movement.left, 0, REACH),
        call(() => this.idle()),
      ),
    )
  }

  fallSick(): void {
    this.hold(Movement.sick)
    this.model.node.x = 0
  }

  rejoice(): void {
    this.hold(Movement.glad)
    this.model.node.runAction(
      sequence(
        wait(GLADNESS),
        call(() => this.idle()),
      ),
    )
  }

  /** Cares are given in the middle of the room. */
  comeHere(washed: boolean): void {
    this.model.node.x = 0
    if (this.sick) return
    if (washed) this.hold(Movement.washed)
    else this.idle()
  }

  private hold(movement: string): void {
    this.sick = movement === Movement.sick
    this.model.node.stopAllActions()
    this.move(movement)
  }

  /** Until the skeleton has come, the model is asked for anew. */
  private move(spineName: string): void {
    const skeleton = this.model.playing?.getComponent(Skeleton)
    if (skeleton) skeleton.play(spineName, true)
    else if (this.animation) this.model.play(this.animation, { loop: -1, spineName })
  }
}
