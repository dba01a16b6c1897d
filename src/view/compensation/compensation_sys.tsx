import { Pending } from '../../core/component/pending'
import { getTitlePath } from '../../core/component/picture_paths'
import {
  Banner,
  Chips,
  FullView,
  List,
  levelText,
  Piece,
  Plinth,
  Purse,
  Strip,
  Txt,
  type Words,
} from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { view_base } from '../view_base'
import { compensation_exp_unit } from './compensation_exp_unit'
import { compensation_reward_unit } from './compensation_reward_unit'

const LISTS = 648
const list = { left: 0, right: 0, bottom: 0, height: LISTS, gap: 8 }

export const layout = (
  <FullView title={['补偿', 'Catch-up', '보상 되찾기']} help="didClickTips">
    <sprite name="spTitle" left={0} top={-12} width={180} height={72} />
    <Purse is="cur-diamond" currency={1} right={0} top={0} />
    <Banner
      name="banner"
      wash="wind"
      title={['迎头赶上', 'Catch Up!', '따라잡기']}
      line={1002946}
      top={62}
      bottom={LISTS + 88}
    >
      <Strip
        name="ndExp"
        is="pill"
        height={56}
        gap={8}
        padding={{ left: 8, right: 22 }}
        left={30}
        bottom={28}
      >
        <Piece is="cur-exp" width={44} height={44} />
        <Txt name="txtExp" as="number" role="stressed" dark />
      </Strip>
      <node name="ndLeader" right={176} bottom={24} hidden>
        <Plinth name="leader" size={240} y={76} />
        <Strip is="pill" height={44} gap={10} padding={{ left: 18, right: 18 }} y={20}>
          <Txt name="txtName" as="label" size={22} dark />
          <Txt name="txtLevel" as="label" size={22} role="stressed" dark />
        </Strip>
      </node>
    </Banner>
    <Chips name="tabs" bottom={LISTS} />
    <List name="tiers" cell="compensation_reward_unit" {...list} />
    <List
      name="missed"
      cell="compensation_exp_unit"
      {...list}
      empty={['没有错过任何奖励', 'You haven’t missed a thing', '놓친 보상이 없습니다']}
      emptyIcon="icon-gift"
    />
  </FullView>
)

/** Named like their lists. */
const TABS = {
  tiers: ['经验补偿', 'Experience', '경험치'],
  missed: ['资源找回', 'Missed rewards', '놓친 보상'],
} satisfies Record<string, Words>
type Tab = keyof typeof TABS

/** The height of the banner at which the leader's figure has its own size, and how far it grows with it. */
const [BANNER, LARGEST] = [350, 1.3]

const BY_LEVEL = 10
const HIGHEST_LEVEL = 1003946

function tabsNow(): Tab[] {
  const { expStatus, expData, msg } = zqx.NewStore.getData('CompensateData')
  if (!msg) return expStatus ? ['tiers'] : []
  return expStatus && expData ? ['tiers', 'missed'] : ['missed']
}

/** Experience that the server holds for the player, and missed rewards to buy back. */
export class compensation_sys extends view_base {
  private readonly taking = new Pending(this)
  private tab: Tab = 'tiers'

  override initData(): void {
    if (!tabsNow().length) this.close()
  }

  override initWidget(): void {
    this.picture('spTitle', getTitlePath(zqx.DataMgr.getDataInst('Role').getTitleInfo()))
    this.follow(this.draw)
    this.addStateLister(() => this.drawLeader(), 'MsgGetRankListRsp')
    this.addStateLister(() => refuse(HIGHEST_LEVEL), 'MsgCompensateExpTrainerLimitRsp')
    zqx.Net.request(Proto_MAP.RankList.MsgGetRankListReq, { type: BY_LEVEL })
  }

  didClickTips(): void {
    openRules(1002943, 1002964, { title: 1002963 })
  }

  private draw(): void {
    const tabs = tabsNow()
    const chosen = Math.max(0, tabs.indexOf(this.tab))
    const tab = tabs[chosen]
    if (!tab) return this.close()
    const { expData = [], msg } = zqx.NewStore.getData('CompensateData')
    const take = (pos: number) => this.taking.ask(Proto_MAP.Compensate.MsgCompensateGetExpReq, { pos })
    this.list('tiers', compensation_reward_unit).showItem(expData.map((tier) => ({ ...tier, take })))
    this.list('missed', compensation_exp_unit).showItem(msg)
    this.shown('ndExp', expData.length > 0)
    this.write('txtExp', zqx.CodeBase.formatNumToBig(expData[0]?.exp ?? 0))
    const captions = tabs.map((each) => TABS[each])
    this.part('tabs', Chips).show(captions, (index) => this.choose(tabs[index]!), chosen)
    this.choose(tab)
  }

  private choose(tab: Tab): void {
    this.tab = tab
    for (const each of Object.keys(TABS)) this.shown(each, each === tab)
  }

  private drawLeader(): void {
    const leader = zqx.NewStore.getData('rankInfo')[BY_LEVEL]?.[0]
    if (!leader) return
    this.shown('ndLeader', true)
    this.part('ndLeader').setScale(Math.min(LARGEST, this.part('banner').height / BANNER))
    this.part('leader', Plinth).showTrainer({ sex: leader.sex, wardrobeid: leader.wardrobeid })
    this.write('txtName', leader.name)
    this.write('txtLevel', levelText(leader.lv))
  }
}
