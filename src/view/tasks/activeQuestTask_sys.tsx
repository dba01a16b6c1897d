import { forever, rotateBy, Sprite } from '#engine'
import {
  Banner,
  ClaimStatus,
  Gauge,
  List,
  Piece,
  PieceBtn,
  pressable,
  Txt,
  type Wash,
  worded,
} from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { skinAtlas } from '../../skin/atlas'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { activeQuestTask_down_task_unit } from './activeQuestTask_down_task_unit'
import { closeTasks } from './go_to_work'
import { completedTasks, goalOf, tasksOfType } from './task_facts'
import { CHAPTER } from './task_types'

export const layout = (
  <node cover>
    <Banner name="banner" wash="leaf" focus="right" top={0} height={298}>
      <node name="ndChest" width={180} height={180} right={56} top={96} use={pressable('didClickLookReward')}>
        <Piece name="ndShanGuang" is="rays" width={260} height={260} y={10} />
        <Piece is="shadow" width={170} height={56} y={-72} />
        <sprite name="spChest" width={180} height={180} />
        <Piece name="ndLookReward" is="round" width={68} height={68} right={-10} bottom={-2}>
          <Piece is="search" width={40} height={40} y={3} />
        </Piece>
      </node>
      <row left={14} bottom={14}>
        <PieceBtn name="btnLeft" is="arrow-left" click="didClickLeft" clickDelay={0} />
        <column gap={4}>
          <Txt name="txtChapter" as="label" role="stressed" dark />
          <Gauge name="ndUpBar" width={200} />
        </column>
        <PieceBtn name="btnRight" is="arrow-right" click="didClickRight" clickDelay={0} />
      </row>
    </Banner>
    <List
      name="vwDownShow"
      cell="activeQuestTask_down_task_unit"
      ending={['每章末尾都有一个宝箱', 'Every chapter ends with a chest', '장마다 끝에는 상자가 있어요']}
      emptyIcon="icon-quest"
      gap={8}
      left={0}
      right={0}
      top={308}
      bottom={0}
    />
  </node>
)

const [FIRST_TITLE, FIRST_STORY] = [1003271, 1003276]
const [CHEST_WAITS, FIRST_CHAPTER, NOT_THERE_YET, CLAIMED] = [1003392, 1003386, 1003393, 1003312]
const WASHES: Wash[] = ['wind', 'leaf', 'stone', 'spark', 'night']

const standing = () => zqx.NewStore.getData('chapterTaskInfo')
const reached = () => Math.max(1, standing().curChapter ?? 0)
const tasksOf = (chapter: number) =>
  tasksOfType(CHAPTER).filter((id) => Config('task')?.[id]?.chapter === chapter)

/** Those that are on offer or completed, by their ids. */
const progressIn = (chapter: number) =>
  tasksOf(chapter).flatMap((id) =>
    completedTasks().includes(id) ? { id, value: goalOf(id) } : zqx.TaskMgr.isTaskInList(id) || [],
  )

/** The story's chapters: the tasks of one, and the chest at its end. */
export class activeQuestTask_sys extends view_base {
  private chapter = 1

  override initWidget(): void {
    this.chapter = reached()
    this.part('ndShanGuang').runAction(forever(rotateBy(3, 360)))
    this.follow(this.draw)
  }

  private draw(): void {
    const { chapter } = this
    const tasks = progressIn(chapter)
    const done = tasks.filter(({ id, value }) => value >= goalOf(id)).length
    this.part('banner', Banner).show({
      title: FIRST_TITLE + chapter - 1,
      line: FIRST_STORY + chapter - 1,
      wash: WASHES[(chapter - 1) % WASHES.length],
    })
    this.write('txtChapter', worded(['第${str0}章', 'Chapter ${str0}', '제${str0}장'], chapter))
    this.part('ndUpBar', Gauge).show(done, tasks.length || 1, `${done}/${tasks.length}`)
    this.list('vwDownShow', activeQuestTask_down_task_unit).showItem(tasks)

    const status = this.chestStatus
    const ready = status === ClaimStatus.ready
    const chest = ready ? 'chest-ready' : status === ClaimStatus.claimed ? 'chest-open' : 'chest-shut'
    this.part('spChest', Sprite).spriteFrame = skinAtlas.getSpriteFrame(chest)
    this.shown('ndShanGuang', ready)
    this.shown('ndLookReward', status <= ClaimStatus.unreached)
  }

  /** The chests of other chapters have been claimed. */
  private get chestStatus(): number {
    const { curChapter, curStatus = ClaimStatus.unreached } = standing()
    return this.chapter === curChapter ? curStatus : ClaimStatus.claimed
  }

  didClickLeft(): void {
    this.turnTo(this.chapter - 1)
  }
  didClickRight(): void {
    this.turnTo(this.chapter + 1)
  }

  private turnTo(chapter: number): void {
    if (standing().curStatus === ClaimStatus.ready) return refuse(CHEST_WAITS)
    if (chapter < 1) return refuse(FIRST_CHAPTER)
    if (chapter > reached()) return refuse(NOT_THERE_YET)
    this.chapter = chapter
    this.draw()
  }

  didClickLookReward(): void {
    const { chapter, chestStatus } = this
    if (chestStatus === ClaimStatus.claimed) refuse(CLAIMED)
    else if (chestStatus === ClaimStatus.ready) {
      zqx.Net.request(Proto_MAP.TaskDaily.MsgGetChapterTaskRwdReq, { chapter })
      closeTasks()
    } else if (chestStatus === ClaimStatus.unreached) {
      const rewardId = tasksOf(chapter)
        .map((id) => Config('task')?.[id]?.rewardDefs)
        .find(Boolean)
      zqx.ViewMgr.showUI('activeTask_box_sys', null, 0, { rewardId }, true)
    }
  }
}
