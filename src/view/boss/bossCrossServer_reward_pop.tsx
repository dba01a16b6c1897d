import { Pending } from '../../core/component/pending'
import { Banner, BoxBar, ClaimBtn, ClaimStatus, Panel, Pop, Rewards, Txt } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { crossBossRewards, PaidFor } from './prizes'

export const layout = (
  <Pop width={688} title={['次数奖励', 'Battle chests', '횟수 보상']}>
    <Banner wash="fire" width={608} height={280} rays={false}>
      <row left={28} top={22} gap={12}>
        <Txt text={['今日挑战', 'Fights today', '오늘의 도전']} as="rowTitle" dark />
        <Txt name="txtFights" as="number" role="stressed" dark />
      </row>
      <BoxBar name="boxes" toScale left={24} right={16} bottom={8} hidden />
    </Banner>
    <Panel is="inset" width={608} padding={20}>
      <Rewards name="rewards" />
    </Panel>
    <ClaimBtn name="btnTake" as="normal" hidden />
  </Pop>
)

const TOO_FEW = [
  '挑战次数还不够',
  'Fight the boss more often to open this chest',
  '도전 횟수가 아직 부족합니다',
] as const

/** The chests for the day's fights against the boss of all servers. */
export class bossCrossServer_reward_pop extends view_base {
  private readonly taking = new Pending(this).untilDiffers(
    ({ pos = 0 }) => zqx.NewStore.getData('CrossBossData').countRwd?.[pos - 1]?.status,
  )
  private chosen: number | undefined

  override initWidget(): void {
    this.addStateLister(() => this.draw(), 'MsgGetCountRwdDataRsp')
    this.addStateLister(() => this.ask(), 'MsgRewardUpdate')
    this.ask()
  }

  /** A claim that is under way changes the red point, and only this answer tells. */
  override cleanUp(): void {
    super.cleanUp()
    this.ask()
  }

  private ask(): void {
    zqx.Net.request(Proto_MAP.CrossBoss.MsgGetCountRwdDataReq)
  }

  private draw(): void {
    const { count = 0, countRwd = [] } = zqx.NewStore.getData('CrossBossData')
    const boxes = crossBossRewards(PaidFor.fights).map(({ ranking: [goal = 0], reward }, at) => ({
      goal,
      rewards: reward,
      status: countRwd[at]?.status,
    }))
    this.chosen ??= Math.max(
      0,
      boxes.findIndex(({ status }) => status === ClaimStatus.ready),
    )
    const { chosen } = this
    const choose = (_: unknown, at: number) => {
      this.chosen = at
      this.draw()
    }
    const claim = () => this.taking.ask(Proto_MAP.CrossBoss.MsgGetCountRwdReq, { pos: chosen + 1 })
    this.write('txtFights', `${count}/${boxes.at(-1)?.goal ?? 0}`)
    this.shown('boxes', boxes.length > 0)
    this.shown('btnTake', boxes.length > 0)
    this.part('boxes', BoxBar).show({ value: count, boxes, chosen, claim: choose, look: choose })
    this.part('rewards', Rewards).show(boxes[chosen]?.rewards)
    this.part('btnTake', ClaimBtn).show({ status: boxes[chosen]?.status, claim, why: TOO_FEW })
  }
}
