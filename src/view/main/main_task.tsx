import { forever, moveTo, type NodeProps, type NodeRecord, sequence } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { getItemPath } from '../../core/component/picture_paths'
import { amountsOf, Piece, pressable, Txt } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

const MAIN_LINE = 4

/** The first task of the main line, with its progress and reward. */
export class MainTask extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={460} height={92} {...props}>
        <Piece name="ndMainTask" is="tooltip" cover use={pressable('didGetReward')}>
          <Piece is="icon-quest" left={12} centerY={2} width={56} height={56} />
          <Txt
            name="txtDes"
            as="label"
            role="stressed"
            dark
            left={74}
            top={12}
            width={292}
            overflow="shrink"
          />
          <row left={74} top={46} height={30} gap={12}>
            <Txt name="txtCount" as="label" dark />
            <Txt name="ndGet" text={1002919} as="label" role="enough" dark />
          </row>
          <node right={20} centerY={2} width={64} height={64}>
            <sprite name="spReward" y={8} width={52} height={52} />
            <Txt name="txtRewardCount" as="barNumber" dark y={-20} />
            <node y={-14}>
              <Piece name="ndHard" is="arrow-down" x={3} y={38} width={36} height={36} />
            </node>
          </node>
        </Piece>
      </node>
    )
  }

  private readonly claiming = new Pending(this)
  /** The task whose way is being shown, and the guide that does so. */
  private shownWay: { taskId: number; guideId: number } | undefined

  override initWidget(): void {
    const bounce = sequence(moveTo(0.45, 3, 80), moveTo(0.4, 3, 40))
    this.part('ndHard').runAction(forever(bounce))
    this.follow(this.draw)
  }

  private get task() {
    const [first] = zqx.TaskMgr.getTaskTypeList(MAIN_LINE)
    const row = first && Config('task')?.[first.id]
    if (!first || !row) return undefined
    const goal = row.param?.[0] ?? row.exeVal
    return { id: first.id, row, goal, value: Math.min(first.value ?? 0, goal) }
  }

  private draw(): void {
    const { task } = this
    if (this.shownWay && (task?.id !== this.shownWay.taskId || task.value >= task.goal)) {
      zqx.GuideMgr.endReplay(this.shownWay.guideId)
      this.shownWay = undefined
    }
    this.shown('ndMainTask', !!task)
    if (!task) return
    const { row, goal, value } = task
    const { formatString, getConfigRealStr, formatNumToBig } = zqx.CodeBase
    const description = Config('taskdesc')?.[row.desc]
    const [reward] = amountsOf(row.rewardDefs)
    this.write('txtDes', description && formatString(getConfigRealStr(description, 'txt'), goal))
    this.write('txtCount', `(${value}/${goal})`)
    this.write('txtRewardCount', reward && `x${formatNumToBig(reward.count)}`)
    this.picture('spReward', reward && getItemPath(reward.id))
    this.shown('ndGet', value >= goal)
    this.shown('ndHard', value >= goal)
  }

  didGetReward(): void {
    const { task } = this
    if (!task) return
    if (task.value >= task.goal) this.claiming.ask(Proto_MAP.Task.MsgFinishTaskReq, { id: task.id })
    else if (task.row.guideid) {
      this.shownWay = { taskId: task.id, guideId: task.row.guideid }
      zqx.GuideMgr.showWay(task.row.guideid)
    }
  }
}
