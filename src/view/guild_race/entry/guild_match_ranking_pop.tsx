import { Pop, RankList, spoken, Txt } from '../../../core/kit'
import { isMe, roleData } from '../../../mgrs/code_base/role'
import { text } from '../../../mgrs/code_base/say'
import type { RankList as Ranks } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { askRanking, Board, GUILDS, MEMBERS, NOT_RANKED } from './rankings'

const ROW = 'guild_match_ranking_unit'

export const layout = (
  <Pop width={688} gap={8}>
    <node width={608} height={32}>
      <Txt name="txtNameHead" as="label" role="note" left={92} />
      <Txt name="txtValueHead" as="label" role="note" x={180} />
    </node>
    <RankList name="ranking" row={ROW} own width={608} height={700} hidden />
    <column name="ndPrizes" gap={12} hidden>
      <RankList name="prizes" row={ROW} width={608} height={590} />
      <Txt
        text={[
          '每天零点按公会排名，用邮件奖励当天参赛的成员。',
          'At midnight, everybody who ran that day gets their guild’s prize by mail.',
          '자정에 그날 달린 길드원에게 길드 순위 보상을 우편으로 보냅니다.',
        ]}
        role="note"
        size={24}
        width={560}
        align="center"
        overflow="resizeHeight"
      />
    </column>
  </Pop>
)

const [GUILD_TITLE, MEMBER_TITLE, GUILD, NAME] = [1003182, 1003183, 1003200, 1002706]
const [SCORE, POWER, PRIZE] = [1003198, 1002530, 1002050]
const OWN_PLACE = { text: 1002257, unranked: NOT_RANKED }

const powerLine = (power = 0) => `${text(POWER)} ${zqx.CodeBase.formatNumToBig(power)}`

/** The race's ranking of the guilds or of the members, or what the guilds' places earn. */
export class guild_match_ranking_pop extends view_base {
  private board: number = Board.guilds

  override initData({ type }: { type: number }): void {
    this.board = type
  }

  override initWidget(): void {
    if (this.board === Board.prizes) return this.showPrizes()
    const ofGuilds = this.board === Board.guilds
    this.showHeads(text(ofGuilds ? GUILD_TITLE : MEMBER_TITLE), text(ofGuilds ? GUILD : NAME), SCORE)
    this.shown('ranking', true)
    if (ofGuilds) this.addStateLister(({ list }) => this.showGuilds(list), 'MsgAllianceRankListRsp')
    else
      this.addStateLister(({ type, list }) => type === MEMBERS && this.showMembers(list), 'MsgGetRankListRsp')
    askRanking(ofGuilds ? GUILDS : MEMBERS)
  }

  private showHeads(title: string, names: string, values: number): void {
    this.write('txtTitle', title)
    this.write('txtNameHead', names)
    this.write('txtValueHead', text(values))
  }

  private showGuilds(guilds: Ranks.AllianceRankData[]): void {
    const { aname } = roleData()
    const isOwn = ({ name }: Ranks.AllianceRankData) => name === aname
    const value = guilds.find(isOwn)?.rankValue[0] ?? 0
    this.part('ranking', RankList).show(guilds, { isOwn, own: { name: aname, value, ...OWN_PLACE } })
  }

  private showMembers(members: Ranks.RankData[]): void {
    const { name, power } = roleData()
    const value = members.find(({ roleId }) => isMe(roleId))?.rankValue[0] ?? 0
    this.part('ranking', RankList).show(members, {
      note: (member) => powerLine(member.power),
      own: { name, note: powerLine(power), value, ...OWN_PLACE },
    })
  }

  private showPrizes(): void {
    const rows = Object.values(Config('rankingawards') ?? {}).filter(({ rankid }) => rankid === GUILDS)
    const prizes = rows.map(({ rank, reward }, at) => ({
      ranking: `${rank}`.match(/\d+/g)?.map(Number) ?? [at + 1],
      reward,
    }))
    this.showHeads(spoken(['排名奖励', 'Race prizes', '순위 보상']), '', PRIZE)
    this.shown('ndPrizes', true)
    this.part('prizes', RankList).showBands(prizes)
  }
}
