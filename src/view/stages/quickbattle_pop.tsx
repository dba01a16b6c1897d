import { Pending } from '../../core/component/pending'
import { amountsOf, Banner, CostBtn, CountLine, Panel, Pop, Rewards, Txt } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { priceAfter } from '../../mgrs/code_base/counts'
import { passLv, roleData } from '../../mgrs/code_base/role'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { configList, configNumber } from '../../tables/config_value'
import { offerBetterGear } from '../item/offer_gear'
import { view_base } from '../view_base'

declare module '../../newStore' {
  interface DesignEvents {
    /** The recharge shop opens. */
    quickbattle_state: undefined
  }
}

export const layout = (
  <Pop title={['快速战斗', 'Quick battle', '빠른 전투']} gap={20}>
    <Banner
      wash="spark"
      hero="fox"
      things={['hourglass', 2]}
      title={['无需等待', 'No waiting', '즉시 획득']}
      width={560}
      height={220}
    />
    <Panel is="inset" width={560} gap={8} padding={{ top: 12, bottom: 18 }}>
      <Txt
        text={['立即获得挂机收益', 'Get these idle rewards at once', '방치 보상을 즉시 받습니다']}
        as="label"
      />
      <Rewards name="rewards" size={96} most={520} />
    </Panel>
    <CountLine name="times" text={['今日剩余', 'Left today', '오늘 남은 횟수']} />
    <CostBtn name="btnBattle" text={['战斗', 'Battle', '전투']} kind="gold" as="wide" />
  </Pop>
)

const MULTIPLIER = 10199
const PRICES = 10200
const REMOVED = 3
const NONE_LEFT = 1001670

/** Buys hours of idle rewards. */
export class quickbattle_pop extends view_base {
  private readonly button = this.part('btnBattle', CostBtn)
  private readonly times = this.part('times', CountLine)
  private readonly buying = new Pending(this).untilDiffers(() => roleData().fastbattle)

  override initWidget(): void {
    const stages = Config('mainpass') ?? {}
    const stage = stages[Math.max(1, Math.min(passLv(), Object.keys(stages).length))]
    const gains = amountsOf(stage?.hangreward).map(({ id, count }) => ({
      id,
      count: Math.floor(count * configNumber(MULTIPLIER)),
    }))
    this.part('rewards', Rewards).show(gains, () => {})
    this.follow(this.draw)
    this.addStateLister(() => this.close(), 'quickbattle_state')
    this.addStateLister(
      ({ list }) => offerBetterGear(list.filter(({ opt }) => opt !== REMOVED).map(({ item }) => item)),
      'MsgMapBagItemDataUpdate',
    )
  }

  private draw(): void {
    const { fastbattle = 0, vip = 0 } = roleData()
    const allowed = Config('vip')?.[vip]?.fightimes ?? 0
    const price = priceAfter(configList(PRICES), fastbattle)
    const left = Math.max(allowed - fastbattle, 0)
    const buy = () => this.didClickBattle()
    this.times.showLeft(left, allowed)
    this.button.face.show(left ? 'gold' : 'grey')
    this.button.show({ id: DIAMONDS, count: price }, buy, buy)
  }

  private didClickBattle(): void {
    if (this.times.check(NONE_LEFT) && this.button.cost.check())
      this.buying.ask(Proto_MAP.MainPass.MsgFastbattleReq)
  }
}
