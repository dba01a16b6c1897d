/*
 * Draws one blessing task as a hanging tag with icon, description and a last line. That line shows
 * the gain while the task is open and a fixed text once it is done. The facts come from the task's
 * id, the gain from the reward in the bag's own row.
 */
import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { amountsOf, Piece, Txt } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { text } from '../../mgrs/code_base/say'
import { color as look } from '../../skin/look'
import { zqx } from '../../zqx'
import { factsOfTask } from '../tasks'
import type { BlessingTask } from './blessing'

const LINES = { centerX: 0, width: 186, align: 'center', valign: 'center', overflow: 'shrink' } as const

export const layout = (
  <node width={234} height={300}>
    <Piece is="line" top={0} centerX={0} width={6} height={26} color={look.brassDark} />
    <Piece is="card" left={8} right={8} top={20} bottom={0}>
      <sprite name="spIcon" top={22} centerX={0} width={76} height={76} />
      <Txt name="txtTask" as="rowTitle" {...LINES} top={108} height={76} size={25} />
      <Txt name="txtValue" as="rowTitle" {...LINES} bottom={24} height={60} size={24} />
    </Piece>
  </node>
)

const DONE = 1003135
const [GREEN, STRESSED] = [1, 6]

/** A task that brings blessing. */
export class diamondFortuneBag_unit extends BaseComponent {
  /**
   * Both texts, the picture and the colour are set on each call, so a cell given another task
   * keeps nothing of the one before.
   */
  initData(_index: number, { taskId, reward }: BlessingTask): void {
    const { description, icon } = factsOfTask(taskId)
    const { canGet, finished } = zqx.TaskMgr.getStateById(taskId)
    // A task counts as done as soon as its reward can be fetched, not only after that.
    const done = canGet || finished
    // Only the first amount is shown; with an empty reward `gain` is undefined and no sum is
    // built.
    const [gain] = amountsOf(reward)
    this.picture('spIcon', icon)
    this.write('txtTask', description)
    this.write('txtValue', done ? text(DONE) : gain && `+${gain.count} ${itemName(gain.id)}`)
    zqx.CodeBase.getColorCfg(this.part('txtValue', Label), done ? GREEN : STRESSED)
  }
}
