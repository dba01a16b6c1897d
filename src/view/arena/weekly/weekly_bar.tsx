import { instantiate, type NodeProps, type NodeRecord, ProgressBar } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Bar } from '../../../core/kit'
import { arena_reward_box_unit } from './arena_reward_box_unit'
import { challengesCounted, filledLength, placeOfBox, type WeeklyBox } from './weekly_boxes'

const LENGTH = placeOfBox(3)
/** From the bar's side to its filling. */
const RIM = 5

/** The week's challenges as a bar with the boxes on it. */
export class WeeklyBar extends BaseComponent {
  static layout({ choosable = false, ...props }: NodeProps & { choosable?: boolean }): NodeRecord {
    return (
      <node width={LENGTH + 50} height={108} {...props} fields={{ choosable }}>
        <Bar name="fill" left={0} y={-36} width={LENGTH + 2 * RIM} />
        <node name="boxes" left={RIM} needs={['arena_reward_box_unit']} />
      </node>
    )
  }

  choosable = false
  private readonly cells: arena_reward_box_unit[] = []

  show(boxes: readonly WeeklyBox[]): void {
    const whole = placeOfBox(boxes.length - 1) || LENGTH
    for (const [index, box] of boxes.entries()) {
      this.cells[index] ??= this.addCell((placeOfBox(index) * LENGTH) / whole)
      this.cells[index].initData(index, box)
    }
    const goals = boxes.map(({ count }) => count)
    this.part('fill', ProgressBar).progress = filledLength(challengesCounted(), goals) / whole
  }

  private addCell(x: number): arena_reward_box_unit {
    const node = instantiate('arena_reward_box_unit')
    const cell = node.getComponent(arena_reward_box_unit)!
    node.x = x
    this.part('boxes').addChild(node)
    if (this.choosable) cell.offer()
    return cell
  }
}
