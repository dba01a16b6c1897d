import { Choice } from '../../core/component/choice'
import { Footer, FullView, List, painted, Txt } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP, type RankList } from '../../protocol'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { rank_btn_unit } from './rank_btn_unit'
import { rank_list_role_unit } from './rank_list_role_unit'
import { rank_list_unit } from './rank_list_unit'
import type { Ranked } from './ranked_cell'
import { RANKINGS, type Ranking, valueText } from './rankings'

const FOOTER = 138
const PODIUM = 376
/** The places, and how far each block sinks behind the list. */
const PLACES = [
  { name: 'place0', x: 0, bottom: -48 },
  { name: 'place1', x: -224, bottom: -76 },
  { name: 'place2', x: 224, bottom: -92 },
]

export const layout = (
  <FullView
    title={['排行榜', 'Rankings', '랭킹']}
    fields={{ closeUIBase: true }}
    beside={
      <Footer>
        <row centerX={0} bottom={0}>
          {RANKINGS.map((_, tab) => (
            <prefab is="rank_btn_unit" name={`tab${tab}`} />
          ))}
        </row>
      </Footer>
    }
  >
    <node left={0} right={0} top={0} height={PODIUM}>
      {PLACES.map((place) => (
        <prefab is="rank_list_role_unit" {...place} hidden />
      ))}
    </node>
    <node left={0} right={0} top={PODIUM} bottom={FOOTER} use={painted('card')}>
      <List name="list" cell="rank_list_unit" left={20} right={20} top={20} bottom={112} />
      <node centerX={0} bottom={16} width={648} height={84} use={painted('row-on')}>
        <row left={24} centerY={3} gap={16}>
          <Txt text={['我', 'You', '나']} as="rowTitle" role="stressed" />
          <Txt name="txtPlace" as="rowTitle" />
        </row>
        <Txt name="txtValue" as="label" right={24} centerY={3} />
      </node>
    </node>
    <column name="ndRefresh" left={0} top={0} align="start" hidden>
      <Txt text={['距离刷新', 'Refreshes in', '갱신까지']} as="note" role="note" dark />
      <Txt name="txtTime" as="label" dark />
    </column>
  </FullView>
)

const SHOWN = 10309
const PERIOD = 10310

const UNRANKED = 1002048
const PLACE = 1002257

/** The server's ranking lists: the first three on a podium, and the player's own place. */
export class rank_list_sys extends view_base {
  private readonly tabs = new Choice(
    RANKINGS.map((_, tab) => this.part(`tab${tab}`, rank_btn_unit)),
    { may: (ranking) => this.fetch(ranking), chosen: (ranking) => this.showList(ranking), repeats: true },
  )
  /** The one tapped last; its tab is lit when its list is there. */
  private wanted = RANKINGS[0]!
  /** By type, until the next refresh. */
  private readonly lists = new Map<number, readonly RankList.RankData[]>()
  /** Since when the server counts the refresh periods. */
  private openServTime: number | undefined
  private nextRefresh = 0

  override initWidget(): void {
    this.addStateLister(({ openServTime }) => {
      this.openServTime = openServTime
      if (this.tabs.entry) this.countDown()
    }, 'MsgRefreshRankListRsp')
    this.addStateLister(() => this.takeList(), 'MsgGetRankListRsp')
    zqx.Net.request(Proto_MAP.RankList.MsgRefreshRankListReq, {})
    this.tabs.show(RANKINGS)
    this.showWanted()
  }

  private showWanted(): void {
    this.tabs.choose(RANKINGS.indexOf(this.wanted))
  }

  /** False while the list has to be asked for. */
  private fetch(ranking: Ranking): boolean {
    this.wanted = ranking
    const { type } = ranking
    if (this.lists.has(type)) return true
    zqx.Net.request(Proto_MAP.RankList.MsgGetRankListReq, { type })
    return false
  }

  /** An answer may have been asked for by a tab that was left meanwhile. */
  private takeList(): void {
    const { type } = this.wanted
    const list = zqx.NewStore.getData('rankInfo')[type]
    if (!list) return
    this.lists.set(type, list)
    this.showWanted()
  }

  private showList(ranking: Ranking): void {
    this.countDown()
    const list = this.lists.get(ranking.type) ?? []
    const ranked = list.slice(0, configNumber(SHOWN)).map((cfg, place): Ranked => ({ cfg, place, ranking }))
    for (const [place, { name }] of PLACES.entries()) {
      const entry = ranked[place]
      this.shown(name, !!entry)
      if (entry) this.part(name, rank_list_role_unit).initData(place, entry)
    }
    this.list('list', rank_list_unit).showItem(ranked.slice(PLACES.length), 0)

    const { roleId } = roleData()
    const own = ranked.findIndex(({ cfg }) => cfg.roleId === roleId)
    this.write('txtPlace', own < 0 ? text(UNRANKED) : text(PLACE, own + 1))
    this.write('txtValue', valueText(ranking, ranking.own()))
  }

  // The next refresh

  private countDown(): void {
    const period = configNumber(PERIOD)
    if (this.openServTime === undefined || period <= 0) return
    const now = zqx.CodeBase.getServTime()
    this.nextRefresh = now + period - ((now - this.openServTime) % period)
    this.shown('ndRefresh', true)
    this.setDownTimestamp(this.nextRefresh)
  }

  override timeDown(): void {
    this.write('txtTime', zqx.CodeBase.getTimeDownStrAtTimeStamp(this.nextRefresh))
  }

  /** All lists are new now. */
  override timeEnd(): void {
    this.lists.clear()
    this.countDown()
    this.showWanted()
  }
}
