import { Choice } from '../../core/component/choice'
import { Banner, List, Pop, RankList, Stage, Txt } from '../../core/kit'
import { refuse, text } from '../../mgrs/code_base/say'
import { type AlliFight, Proto_MAP, type RankList as Ranks } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { guild_hegemony_rank_btn_unit, tabsNamed, WarTabs } from './guild_hegemony_rank_btn_unit'
import { guild_hegemony_rank_guildTitle_unit } from './guild_hegemony_rank_guildTitle_unit'
import { FIGURES, guild_hegemony_rank_show1_unit, serverText } from './guild_hegemony_rank_show1_unit'
import { guild_hegemony_rank_show2_unit } from './guild_hegemony_rank_show2_unit'
import type { MenuEntry } from './war'

const PANELS = ['ndSeason', 'ndHistory', 'prizes'] as const

export const layout = (
  <Pop title={1003660} width={688} gap={12}>
    <WarTabs />
    <node width={608} height={790}>
      <node name="ndSeason" cover hidden>
        <Stage name="leader" land="arena" width={608} height={280} top={0}>
          <column right={26} bottom={26} align="end">
            <Txt name="txtTopGuild" as="rowTitle" role="stressed" dark />
            {FIGURES.map(({ text }, at) => (
              <row gap={10}>
                <Txt text={text} as="mapName" role="note" dark />
                <Txt name={`txtTop${at}`} as="label" dark />
              </row>
            ))}
          </column>
        </Stage>
        <Txt text={['公会', 'Guild', '길드']} as="note" role="note" left={100} top={288} />
        {FIGURES.map(({ text, x }) => (
          <Txt text={text} as="note" role="note" centerX={x} top={288} />
        ))}
        <List
          name="guilds"
          cell="guild_hegemony_rank_show1_unit"
          gap={6}
          left={0}
          right={0}
          top={320}
          bottom={98}
          emptyIcon="icon-rank"
        />
        <prefab is="guild_hegemony_rank_show1_unit" name="own" bottom={0} />
      </node>
      <node name="ndHistory" cover hidden>
        <Banner wash="night" top={0} height={340}>
          <Txt name="txtLastSeason" as="popupTitle" role="stressed" dark top={12} centerX={0} />
          <List
            name="winners"
            cell="guild_hegemony_rank_guildTitle_unit"
            direction="horizontal"
            gap={0}
            width={576}
            height={280}
            centerX={0}
            bottom={10}
          />
        </Banner>
        <List
          name="seasons"
          cell="guild_hegemony_rank_show2_unit"
          gap={8}
          left={0}
          right={0}
          top={350}
          bottom={0}
          ending={['下一个会是你们吗？', 'Will your guild be next?', '다음 주인공은 누구일까요?']}
        />
      </node>
      <RankList name="prizes" row="guild_hegemony_rank_show3_unit" cover hidden />
    </node>
  </Pop>
)

const TABS = [1003692, 1003693, 1003694]
const [SEASON, HISTORY] = [0, 1]
const GUILDS_AT_WAR = 133
const [NO_HISTORY, SEASON_NUMBER, ONE_PLACE, PLACES] = [1003860, 1003701, 1003703, 1003704]

/** The guilds of this season, the winners of past ones, and what the places earn. */
export class guild_hegemony_rank_sys extends view_base {
  private readonly tabs = new Choice(this.list('tabs', guild_hegemony_rank_btn_unit), {
    may: ({ id }) => id !== HISTORY || this.hasHistory(),
    chosen: ({ id }) => this.turnTo(id),
    repeats: true,
  })
  private own!: AlliFight.AlliFightData
  private seasons: AlliFight.HistoryBound[] = []

  override initData({ alli }: MenuEntry): void {
    this.own = alli
  }

  override initWidget(): void {
    this.addStateLister(
      ({ list }) => this.tabs.index === SEASON && this.showSeason(list),
      'MsgAllianceRankListRsp',
    )
    this.addStateLister(({ historyBound }) => {
      this.seasons = historyBound
    }, 'MsgGetAlliFightHistoryRsp')
    zqx.Net.request(Proto_MAP.AlliFight.MsgGetAlliFightHistoryReq)
    this.tabs.show(tabsNamed(TABS))
    this.tabs.choose(SEASON)
  }

  private hasHistory(): boolean {
    if (!this.seasons.length) refuse(NO_HISTORY)
    return this.seasons.length > 0
  }

  /** The season shows when its answer comes. */
  private turnTo(tab: number): void {
    for (const [at, panel] of PANELS.entries()) this.shown(panel, at === tab && at !== SEASON)
    if (tab === SEASON) zqx.Net.request(Proto_MAP.RankList.MsgGetRankListReq, { type: GUILDS_AT_WAR })
    else if (tab === HISTORY) this.showHistory()
    else this.showPrizes()
  }

  private showSeason(list: Ranks.AllianceRankData[]): void {
    const [top] = list
    const { aid, alliName, servid, allScore, winFailScore, stars } = this.own
    this.shown('ndSeason', true)
    const leader = this.part('leader', Stage)
    if (top) leader.showTrainer(top.owner, { line: serverText(top.servid) })
    else leader.showImage(undefined)
    this.write('txtTopGuild', top?.name)
    for (const [at, { value }] of FIGURES.entries()) this.write(`txtTop${at}`, top?.rankValue[value] ?? 0)
    this.list('guilds', guild_hegemony_rank_show1_unit).showItem(list.map((cfg, index) => ({ cfg, index })))
    const index = list.findIndex((guild) => guild.aid === aid)
    // The news of a stronghold tell only of its stars.
    const cfg = list[index] ?? { name: alliName, servid, rankValue: [allScore, winFailScore, stars] }
    this.part('own', guild_hegemony_rank_show1_unit).initData(0, { cfg, index, own: true })
  }

  private showHistory(): void {
    const [last, ...older] = this.seasons
    this.write('txtLastSeason', text(SEASON_NUMBER, last?.boundCount))
    this.list('winners', guild_hegemony_rank_guildTitle_unit).showItem(
      last?.historyData.map(({ rank, alliName, alliLv }) => ({ index: rank - 1, name: alliName, alliLv })),
    )
    this.list('seasons', guild_hegemony_rank_show2_unit).showItem(
      older.filter(({ historyData }) => historyData.length),
    )
  }

  private showPrizes(): void {
    this.part('prizes', RankList).showBands(Object.values(Config('guildcontestrank') ?? {}), (first, last) =>
      first === last ? text(ONE_PLACE, first) : text(PLACES, first, last),
    )
  }
}
