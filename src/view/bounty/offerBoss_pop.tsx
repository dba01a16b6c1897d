import { Choice } from '../../core/component/choice'
import { Piece, Pop, spoken, type Translated } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { leftOf } from '../../mgrs/code_base/stock'
import { type Mall, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_btn_unit } from '../common/common_btn_unit'
import { view_base } from '../view_base'
import { bountyData, hasRewardReady, SHOP } from './bounty'
import { offerBoss_bossRank_unit } from './offerBoss_bossRank_unit'
import { offerBoss_bossShop_unit } from './offerBoss_bossShop_unit'
import { offerBoss_challengeBoss_unit } from './offerBoss_challengeBoss_unit'

const TABS: Translated[] = [
  ['挑战', 'Challenge', '도전'],
  ['商店', 'Shop', '상점'],
  ['排行', 'Rankings', '랭킹'],
]
const [CHALLENGE, GOODS] = [0, 1]

export const layout = (
  <Pop width={688} gap={10} title={['悬赏首领', 'Bounty boss', '현상금 보스']}>
    <row width={624} gap={6}>
      {TABS.map((_, at) => (
        <prefab is="common_btn_unit" name={`tab${at}`}>
          <Piece name={`dot${at}`} is="dot" right={-4} top={-4} hidden />
        </prefab>
      ))}
    </row>
    <node width={624} height={800}>
      <prefab is="offerBoss_challengeBoss_unit" name="challenge" hidden />
      <prefab is="offerBoss_bossShop_unit" name="shop" hidden />
      <prefab is="offerBoss_bossRank_unit" name="rank" hidden />
    </node>
  </Pop>
)

function isAffordable(goods: Mall.ShopGoods): boolean {
  const row = Config('mall')?.[goods.id]
  return row?.type === SHOP && leftOf(goods) > 0 && heldOf(row.costtype ?? 0) >= (row.cost ?? 0)
}

/** The bounty boss: the fight, its shop and its ranking. */
export class offerBoss_pop extends view_base {
  private readonly tabs = new Choice(
    TABS.map((_, at) => this.part(`tab${at}`, common_btn_unit)),
    { chosen: (_, at) => this.clickTitle(at), repeats: true },
  )
  private readonly pages = [
    this.part('challenge', offerBoss_challengeBoss_unit),
    this.part('shop', offerBoss_bossShop_unit),
    this.part('rank', offerBoss_bossRank_unit),
  ]
  private goods: Mall.ShopData['list'] = []

  override initWidget(): void {
    this.tabs.show(TABS.map((name) => ({ name: spoken(name) })))
    this.clickTitle(CHALLENGE)
    this.addStateLister(
      () => this.tabs.index === CHALLENGE && this.clickTitle(CHALLENGE),
      'MsgActBountyBossRsp',
    )
    this.follow(() => this.shown(`dot${CHALLENGE}`, hasRewardReady()))
    for (const name of ['MsgMallBuyInfoRsp', 'MsgBuyMallItemRsp'] as const)
      this.addStateLister(({ shop }) => shop?.type === SHOP && this.markShop(shop.list), name)
    this.follow(this.markShop)
    zqx.Net.request(Proto_MAP.Activity.MsgActBountyBossReq)
    zqx.Net.request(Proto_MAP.Mall.MsgMallBuyInfoReq, { type: SHOP })
  }

  clickTitle(tab: number): void {
    this.tabs.mark(tab)
    for (const [at, page] of this.pages.entries()) {
      page.node.active = at === tab && (at !== CHALLENGE || !!bountyData().data)
      if (page.node.active) page.updateShow()
    }
  }

  private markShop(goods = this.goods): void {
    this.goods = goods
    this.shown(`dot${GOODS}`, goods.some(isAffordable))
  }
}
