import { Pending } from '../../core/component/pending'
import { getRewardPath } from '../../core/component/picture_paths'
import { Banner, BoxBar, ClaimStatus, inClaimOrder, List, Piece, Txt } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { configList } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { activeTask_down_task_unit } from './activeTask_down_task_unit'
import { listed } from './task_cell'
import { completedTasks, goalOf } from './task_facts'
import { DAILY } from './task_types'

export const layout = (
  <node cover>
    <Banner wash="water" top={0} height={298}>
      <row left={24} top={18} height={80} gap={10}>
        <sprite name="spPoints" width={80} height={80} />
        <Txt name="txtUpNum" as="result" dark outlineWidth={5} />
        <Txt text={['今日活跃度', 'Activity today', '오늘의 활약도']} as="rowTitle" dark />
      </row>
      <Piece is="pill" width={132} height={48} right={24} top={32}>
        <Txt name="txtBarNum" as="count" role="stressed" dark y={1} />
      </Piece>
      <BoxBar name="vwUpShow" left={30} right={16} bottom={10} />
    </Banner>
    <List
      name="vwDownShow"
      cell="activeTask_down_task_unit"
      empty={['今天没有任务', 'No tasks today', '오늘은 임무가 없습니다']}
      emptyIcon="icon-quest"
      gap={8}
      left={0}
      right={0}
      top={308}
      bottom={0}
    />
  </node>
)

const POINTS = 19
const FULL = 100
/** For each box "mark:reward". */
const BOXES = 10353

/** The day's tasks, under the boxes that their points open. */
export class activeTask_sys extends view_base {
  private readonly opening = new Pending(this)

  override initWidget(): void {
    this.picture('spPoints', getRewardPath(POINTS))
    this.follow(this.drawBoxes)
    this.follow(this.drawTasks)
  }

  private drawBoxes(): void {
    const { dailyPoint = 0, taskDailyInfo = [] } = zqx.NewStore.getData('taskdailyInfo')
    const points = Math.min(dailyPoint, FULL)
    this.write('txtUpNum', dailyPoint)
    this.write('txtBarNum', `${points}/${FULL}`)
    this.part('vwUpShow', BoxBar).show({
      value: dailyPoint,
      share: points / FULL,
      boxes: taskDailyInfo.map(({ cond, status }, at) => {
        const [mark, rewardId] = configList(BOXES)[at]?.split(':') ?? []
        return { cond, status, goal: Number(mark) || cond, label: `${cond}`, rewardId }
      }),
      claim: ({ cond }) => this.opening.ask(Proto_MAP.TaskDaily.MsgGetDailyRewardReq, { cond }),
      look: ({ rewardId }) => zqx.ViewMgr.showUI('activeTask_box_sys', null, 0, { rewardId }, true),
    })
  }

  private drawTasks(): void {
    const open = zqx.TaskMgr.getTastByType(DAILY).map(listed)
    const claimed = completedTasks()
      .filter((id) => Config('task')?.[id]?.type === DAILY)
      .map((id) => ({ id, value: goalOf(id), status: ClaimStatus.claimed }))
    this.list('vwDownShow', activeTask_down_task_unit).showItem(inClaimOrder([...open, ...claimed]))
  }
}
