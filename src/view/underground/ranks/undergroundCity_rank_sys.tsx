import { Pending } from '../../../core/component/pending'
import { type Caption, Chips, FullView, pressable, RankList, Stage, worded } from '../../../core/kit'
import { isMe, roleData } from '../../../mgrs/code_base/role'
import { text } from '../../../mgrs/code_base/say'
import { cityData } from '../../../mgrs/code_base/underground'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { openRules } from '../../common/open_rules'
import { openSpecies } from '../../common/open_ways'
import { view_base } from '../../view_base'

const RANKING = 129
const [PLACE, UNRANKED, VIP, FLOOR, HEADING, RULES] = [1002257, 1002048, 1001008, 1002709, 1002711, 1002712]
/** The `rewardtype` of a row for a share of the ranking; the first three rows are medals whatever they say. */
const [SHARE, MEDALS] = [2, 3]
const TOP_SHARE: Caption = ['前${str0}%', 'Top ${str0}%', '상위 ${str0}%']
const TABS: Caption[] = [
  ['排行', 'Ranking', '랭킹'],
  ['赛季奖励', 'Season rewards', '시즌 보상'],
]

const below = { left: 0, right: 0, top: 72, bottom: 0 }

export const layout = (
  <FullView title={['地下城排行', 'Undercity ranking', '지하 도시 랭킹']} help="didClickDescribe">
    <Chips name="tabs" top={-14} />
    <RankList
      name="ranks"
      podium
      own
      row="undergroundCity_rank_unit"
      step="undergroundCity_rank_role_unit"
      {...below}
    />
    <node name="ndRewards" {...below} hidden>
      <Stage
        name="showcase"
        land="dusk"
        left={0}
        right={0}
        top={0}
        height={340}
        use={pressable('didClickShowcase')}
      />
      <RankList name="prizes" row="undergroundCity_rankReward_unit" left={0} right={0} top={352} bottom={0} />
    </node>
  </FullView>
)

const origin = (server = 0, vip = 0) => `S${server} ${text(VIP)}${vip}`
const showcard = () => Config('dungeon')?.[cityData().season ?? 0]?.showcard

/** Who is deepest down this season, and what each place earns. */
export class undergroundCity_rank_sys extends view_base {
  private readonly opening = new Pending(this).shownAt(this.node)

  override initWidget(): void {
    this.part('tabs', Chips).show(TABS, (tab) => {
      this.shown('ranks', tab === 0)
      this.shown('ndRewards', tab === 1)
      if (tab === 1) this.showRewards()
    })
    this.follow(this.showRanks)
    this.opening.ask(Proto_MAP.RankList.MsgGetRankListReq, { type: RANKING })
  }

  didClickDescribe(): void {
    openRules(HEADING, RULES)
  }

  didClickShowcase(): void {
    const id = showcard()
    if (id) openSpecies(id)
  }

  private showRanks(): void {
    const list = zqx.NewStore.getData('rankInfo')[RANKING] ?? []
    const { name, realServId, vip } = roleData()
    const reached = list.find(({ roleId }) => isMe(roleId))?.rankValue[0] ?? (cityData().passId ?? 1) - 1
    this.part('ranks', RankList).show(list, {
      value: ({ rankValue }) => text(FLOOR, rankValue[0] ?? 0),
      note: ({ servid, vip }) => origin(servid, vip),
      own: {
        name,
        note: origin(realServId, vip),
        value: text(FLOOR, reached),
        text: PLACE,
        unranked: UNRANKED,
      },
    })
  }

  private showRewards(): void {
    const rows = Object.values(Config('dungeonreward') ?? {}).filter(
      ({ quarter }) => quarter === cityData().season,
    )
    const bands = rows.map(({ rewardtype, reward }, at) => ({
      ranking: rewardtype === SHARE && at >= MEDALS ? [at + 1, 0] : [at + 1],
      reward,
    }))
    this.part('prizes', RankList).showBands(bands, (first, last) =>
      last ? text(PLACE, first) : worded(TOP_SHARE, rows[first - 1]!.ranking / 10000),
    )
    const id = showcard()
    this.part('showcase', Stage).show(id, { grade: Config('card')?.[id ?? 0]?.assess })
  }
}
