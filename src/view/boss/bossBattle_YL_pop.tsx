import { List, Pop, type RankBand } from '../../core/kit'
import { Config } from '../../tables'
import { view_base } from '../view_base'
import { bossBattle_YL_item_unit, type RankPrize } from './bossBattle_YL_item_unit'
import { Prizes } from './prizes'

export const layout = (
  <Pop title={['排名奖励', 'Ranking prizes', '순위 보상']}>
    <List name="prizes" cell="bossBattle_YL_item_unit" width={552} height={610} emptyIcon="icon-rank" />
  </Pop>
)

interface Preview {
  /** One of `Prizes`. */
  type?: number
  /** The world boss's. */
  ranktype?: number
  /** The cross-server boss's. */
  arr?: readonly RankBand[]
}

function prizesOf({ type, ranktype, arr = [] }: Preview): RankPrize[] {
  if (type === Prizes.worldBoss)
    return Object.values(Config('rankingawards') ?? {}).filter(({ rankid }) => rankid === ranktype)
  if (type !== Prizes.crossServerBoss) return []
  return arr.map(({ ranking: [first = 0, last = first], reward }) => ({
    rank: first === last ? first : `${first}-${last}`,
    reward,
  }))
}

/** What the places in a boss's ranking earn. */
export class bossBattle_YL_pop extends view_base {
  private preview: Preview = {}

  override initData(preview: Preview = {}): void {
    this.preview = preview
  }

  override initWidget(): void {
    this.list('prizes', bossBattle_YL_item_unit).showItem(prizesOf(this.preview))
  }
}
