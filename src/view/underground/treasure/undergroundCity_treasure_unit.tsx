import { BaseComponent } from '../../../core/component/base_component'
import { Pending } from '../../../core/component/pending'
import { looks, SpriteList } from '../../../core/component/sprite_list'
import { Btn, BtnFace, type BtnKind, CellFrame, Piece, Rewards, TimeLeft, Txt } from '../../../core/kit'
import { lang } from '../../../global'
import { type Dungeons, Proto_MAP } from '../../../protocol'
import { TaskStatus } from '../../../rules/treasure_hunt'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { Way } from '../ways'
import { showTaskTime } from './task_time'

const BUTTONS: Record<number, [kind: BtnKind, caption: number]> = {
  [TaskStatus.open]: ['blue', 1002879],
  [TaskStatus.underWay]: ['grey', 1002877],
  [TaskStatus.finished]: ['gold', 1002876],
}
const FINEST_FRAME = 7

export const layout = (
  <sprite name="spGround" width={608} height={176} use={looks('skin/row', 'skin/row-on')}>
    <CellFrame name="frame" left={16} top={16}>
      <Piece is="chest-shut" width={80} height={80} y={4} />
      <Piece is="star-gold" width={48} height={48} left={-10} top={-10}>
        <Txt name="txtHard" as="count" dark />
      </Piece>
    </CellFrame>
    <row x={-236} top={124} gap={4}>
      <Piece is="icon-map" width={32} height={32} />
      <Txt name="txtSpend" as="label" />
    </row>
    <Txt name="txtName" as="rowTitle" left={136} top={12} width={280} height={36} overflow="shrink" />
    <Txt
      name="txtBonus"
      as="note"
      role="enough"
      left={136}
      top={46}
      width={280}
      height={28}
      overflow="shrink"
    />
    <Rewards name="rewards" size={80} left={134} top={78} width={276} />
    <TimeLeft name="time" bare="page" x={200} top={24} />
    <Btn name="btnTask" as="small" label="txtTask" width={172} right={18} top={86} click="didClickTask" />
  </sprite>
)

/** A task of the treasure hunt: what it costs and brings, and how far it is. */
export class undergroundCity_treasure_unit extends BaseComponent {
  private readonly claiming = new Pending(this)
  private task!: Dungeons.HuntTask

  initData(_index: number, task: Dungeons.HuntTask): void {
    const { status, hardStatus, spend, reward, attr } = task
    this.task = task
    this.getComponent(SpriteList)!.index = status === TaskStatus.finished
    this.part('frame', SpriteList).index = Math.min(FINEST_FRAME, hardStatus + 1)
    this.write('txtHard', hardStatus)
    this.write('txtName', zqx.CodeBase.getConfigRealStr(Config('dungeontask')?.[hardStatus], 'taskname'))
    this.write(
      'txtBonus',
      attr.map(({ id, count }) => `${lang.EquipMentType[id] ?? ''} +${count}`).join('  '),
    )
    this.write('txtSpend', spend)
    this.part('rewards', Rewards).show(reward)
    showTaskTime(this.part('time', TimeLeft), task)
    this.part('btnTask', BtnFace).show(...(BUTTONS[status] ?? BUTTONS[TaskStatus.underWay]!))
  }

  didClickTask(): void {
    const { task } = this
    if (task.status === TaskStatus.open) zqx.CodeBase.openDesignatedUI(Way.task, { task })
    else if (task.status === TaskStatus.finished)
      this.claiming.ask(Proto_MAP.Dungeons.MsgGetTaskRewardReq, { id: task.id })
  }
}
