import { Banner, List, painted, type RankPlace } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { Contest } from '../../protocol'
import {
  divisionName,
  entrantsOf,
  hasEntrants,
  isOwn,
  medalOf,
  NO_BRACKET,
  nearestDivision,
  placing,
} from './contest'
import { LeaguePanel } from './panel'
import { union_hs_sspm_item_unit } from './union_hs_sspm_item_unit'

const WINS = 1003766

export const layout = (
  <node cover>
    <Banner
      name="banner"
      wash="night"
      hero="crown"
      height={168}
      top={0}
      line={['预选赛排名', 'Preliminary standings', '예선 순위']}
    />
    <node left={0} right={0} top={176} bottom={0} use={painted('card')}>
      <List
        name="svRanking"
        cell="union_hs_sspm_item_unit"
        left={16}
        right={16}
        top={16}
        bottom={20}
        empty={NO_BRACKET}
        emptyIcon="icon-rank"
      />
    </node>
  </node>
)

/** Who has had no match yet comes last. */
const levelOf = ({ winStage }: Contest.Entrant) => winStage || Number.MAX_SAFE_INTEGER

const placeOf = (entrant: Contest.Entrant): RankPlace => ({
  place: medalOf(entrant.winStage),
  who: { roleId: entrant.roleId, head: entrant.headId },
  name: entrant.roleName,
  note: `S${entrant.serverId}  ${text(WINS)}${entrant.winCount}`,
  value: placing(entrant.winStage),
  own: isOwn(entrant),
})

/** A division's entrants by how far they came in the preliminaries. */
export class union_hs_sspm_unit extends LeaguePanel {
  override initWidget(): void {
    const division = nearestDivision(hasEntrants)
    const ranked = entrantsOf(division).toSorted((a, b) => levelOf(a) - levelOf(b))
    this.part('banner', Banner).show({ title: divisionName(division) })
    this.list('svRanking', union_hs_sspm_item_unit).showItem(ranked.map(placeOf))
  }
}
