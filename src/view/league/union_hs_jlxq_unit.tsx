import { amountsOf, type Goods, List, painted, pressable, Stage } from '../../core/kit'
import { spoken, text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { openSpecies } from '../common/open_ways'
import { medalOf, ownDivision, placing, prizesOf } from './contest'
import { LeaguePanel } from './panel'
import { union_hs_jlxq_item_unit } from './union_hs_jlxq_item_unit'

const TAKING_PART = 1003011
const MONEY = [1, 2]

export const layout = (
  <node cover>
    <node name="btnFeatured" left={0} right={0} top={0} height={304} use={pressable('didClickBtn')}>
      <Stage name="stage" land="dusk" aside={84} cover />
    </node>
    <node left={0} right={0} top={312} bottom={0} use={painted('card')}>
      <List name="svRewards" cell="union_hs_jlxq_item_unit" left={16} right={16} top={16} bottom={20} />
    </node>
  </node>
)

/** The species that a reward holds, whole or in fragments. */
function speciesIn(reward: Goods): number | undefined {
  const { id = 0 } = amountsOf(reward).findLast(({ id }) => !MONEY.includes(id)) ?? {}
  const item = Config('item')?.[id]
  const species = item?.type === 'CHIP' ? Number(item.effectvalue?.[1]) : id
  return Config('card')?.[species] ? species : undefined
}

/** What each placing earns in the player's division, under the creature of the champion's prize. */
export class union_hs_jlxq_unit extends LeaguePanel {
  private featured: number | undefined

  override initWidget(): void {
    const rows = prizesOf(this.mode + 1, ownDivision())
    const listed = [
      ...rows.filter(({ rank }) => rank > 0).sort((a, b) => a.rank - b.rank),
      ...rows.filter(({ rank }) => rank === 0).slice(-1),
    ]
    this.list('svRewards', union_hs_jlxq_item_unit).showItem(
      listed.map(({ rank, reward }) => ({
        place: medalOf(rank),
        faceless: true,
        name: rank ? placing(rank) : text(TAKING_PART),
        rewards: reward,
      })),
    )
    this.featured = speciesIn(listed[0]?.reward)
    this.part('stage', Stage).show(this.featured, {
      grade: Config('card')?.[this.featured ?? 0]?.assess,
      line: this.featured ? spoken(['冠军奖励', 'Champion’s prize', '우승 보상']) : undefined,
    })
  }

  didClickBtn(): void {
    if (this.featured) openSpecies(this.featured)
  }
}
