import { Pending } from '../../../core/component/pending'
import { Banner, Btn, BtnFace, ClaimStatus, Panel, Pop, Rewards, Txt } from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { WeeklyBar } from './weekly_bar'
import { type WeeklyBox, weeklyBoxes, weeklyProgress } from './weekly_boxes'

export const layout = (
  <Pop title={['每周宝箱', 'Weekly chests', '주간 상자']} gap={20}>
    <Banner wash="night" width={552} height={224} rays={false}>
      <row centerX={0} top={22} gap={14}>
        <Txt text={['本周挑战', 'Challenges this week', '이번 주 도전']} as="label" dark />
        <Txt name="txtProgress" as="number" role="stressed" dark />
      </row>
      <WeeklyBar name="weekly" centerX={-6} bottom={28} choosable />
    </Banner>
    <Panel is="inset" width={552} padding={20}>
      <Rewards name="rewards" named exact most={512} />
    </Panel>
    <Btn name="btnGet" label="txtGet" width={280} click="didClickGetBtn" />
  </Pop>
)

const [CLAIM, CLAIMED, NOT_EARNED] = [1002118, 1002119, 1003234]

/** What the week's challenges on the ladder earn. */
export class arena_reward_pop extends view_base {
  private readonly claiming = new Pending(this)
  private chosen: WeeklyBox | undefined

  override initWidget(): void {
    this.addStateLister((box) => this.choose(box), 'arena_ladder_reward')
    this.follow(this.draw)
  }

  didClickGetBtn(): void {
    if (!this.chosen?.isClick) refuse(NOT_EARNED)
    else this.claiming.ask(Proto_MAP.ZuvoArena.MsgGetWeeklyRewardReq, { pos: this.chosen.pos })
  }

  private draw(): void {
    const boxes = weeklyBoxes()
    const chosen = boxes.find(({ pos }) => pos === (this.chosen?.pos ?? 1))
    this.write('txtProgress', weeklyProgress())
    this.part('weekly', WeeklyBar).show(boxes)
    if (chosen) this.choose(chosen)
  }

  private choose(box: WeeklyBox): void {
    const { pos, reward, status, isClick } = box
    this.chosen = box
    zqx.NewStore.triggerDesignListener('arena_ladder_reward_select', { pos, isShow: true })
    this.part('rewards', Rewards).show(reward)
    this.part('btnGet', BtnFace).show(
      isClick ? 'gold' : 'grey',
      status === ClaimStatus.claimed ? CLAIMED : CLAIM,
    )
  }
}
