import type { Content, NodeRecord } from '#engine'
import { type Caption, type OwnPlace, Pop, RankList, type RankRules } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import type { RankList as RankMessages } from '../../protocol'
import { zqx } from '../../zqx'
import { askRanking, rowsOf, storedRanking } from '../activity'
import { view_base } from '../view_base'

const MY_RANK = 1002537
const UNRANKED = 1002048
const NOBODY = 1002337

/** What tells one draw's ranking from another. A tap opens a profile only with `profiles`. */
export interface DrawContest extends RankRules<RankMessages.RankData> {
  type: number
  own?: OwnPlace
}

/** The rewards of an activity's places: its rows begin with them, and end where a row `isOther`. */
export function rewardsOfPlaces(actId: number, isOther: (row: RewardRow) => boolean) {
  const rows = rowsOf(actId) ?? []
  const end = rows.findIndex(isOther)
  return (place: number) => (end < 0 || place <= end ? rows[place - 1]?.reward : undefined)
}

/** Shows the stored ranking; a place without a name is vacant. */
export function showContest(ranking: RankList, { type, own, ...rules }: DrawContest): void {
  ranking.show(
    storedRanking(type).map((entry) => (entry.name ? entry : undefined)),
    {
      value: ({ rankValue: [value = 0] }) => zqx.CodeBase.formatNumToBig(value),
      vacant: { name: NOBODY, value: 0, head: 1 },
      profiles: false,
      ...rules,
      own: { name: text(MY_RANK).trim(), unranked: UNRANKED, ...own },
    },
  )
}

const TITLE: Caption = ['排行榜', 'Ranking', '랭킹']

/** The layout of a `DrawRanking`. `row` is a layout whose class extends `RankRow`; children stand above the places. */
export function DrawRankingPop({ row, children }: { row: string; children?: Content }): NodeRecord {
  return (
    <Pop title={TITLE} width={688} gap={16}>
      {children}
      <RankList name="ranking" row={row} own width={624} height={760} />
    </Pop>
  )
}

/** The ranking of a draw, in any layout with the `RankList` "ranking". */
export abstract class DrawRanking extends view_base {
  /** False where the opener has asked for the ranking. */
  protected readonly asks: boolean = true

  protected abstract contest(): DrawContest

  override initWidget(): void {
    const { type } = this.contest()
    this.addStateLister((ranking) => ranking.type === type && this.draw(), 'MsgGetRankListRsp')
    if (this.asks) askRanking(type)
    this.draw()
  }

  protected draw(): void {
    showContest(this.part('ranking', RankList), this.contest())
  }
}
