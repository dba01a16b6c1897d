import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { amountsOf, Piece, Txt } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { factsOfTask } from '../tasks'
import type { BlessingTask } from './blessing'

export const layout = (
  <Piece is="row" width={688} height={88}>
    <sprite name="spIcon" left={20} centerY={3} width={56} height={56} />
    <Txt name="txtTask" as="rowTitle" left={92} right={220} centerY={3} height={38} overflow="shrink" />
    <Txt name="txtValue" as="rowTitle" size={26} right={24} centerY={3} />
  </Piece>
)

const DONE = 1003135
const [GREEN, STRESSED] = [1, 6]

/** A task that brings blessing. */
export class diamondFortuneBag_unit extends BaseComponent {
  readonly wide = true

  initData(_index: number, { taskId, reward }: BlessingTask): void {
    const { description, icon } = factsOfTask(taskId)
    const { canGet, finished } = zqx.TaskMgr.getStateById(taskId)
    const done = canGet || finished
    const [gain] = amountsOf(reward)
    this.picture('spIcon', icon)
    this.write('txtTask', description)
    this.write('txtValue', done ? text(DONE) : gain && `+${gain.count} ${itemName(gain.id)}`)
    zqx.CodeBase.getColorCfg(this.part('txtValue', Label), done ? GREEN : STRESSED)
  }
}
