/*
 * Celebrates an arrival with its name and an animated figure, plus a small egg badge when the
 * arrival is an egg. initData stores the arrival and initWidget draws it, so the data must be
 * there first.
 */
import { AnimHolder, Celebration, Moment, Piece } from '../../core/kit'
import type { EggGroupRow } from '../../tables/rows/eggGroup'
import type { PetRow } from '../../tables/rows/pet'
import { zqx } from '../../zqx'
import { petHeadPath } from '../pet'
import { view_base } from '../view_base'

export const layout = (
  <Celebration
    title={['新的伙伴', 'A new arrival!', '새 식구']}
    crest={
      <node>
        <AnimHolder name="figure" y={-84} />
        <Piece name="ndEgg" is="round" x={-138} y={-130} width={52} height={52}>
          <sprite name="spEgg" y={2} width={36} height={36} />
        </Piece>
      </node>
    }
  />
)

/**
 * The type decides which table the row comes from, so the two must be passed as a matching pair.
 */
type Arrival = { type: 0; data: EggGroupRow } | { type: 1; data: PetRow }

/** Presents a new egg (type 0), or the pet that has hatched. */
export class breedingRoom_consign_reward_pop extends view_base {
  private arrival!: Arrival

  override initData(arrival: Arrival): void {
    this.arrival = arrival
  }

  override initWidget(): void {
    // Taking both out in one const lets a check of type narrow data, which the egg-only columns
    // below rely on.
    const { type, data } = this.arrival
    const { getConfigRealStr } = zqx.CodeBase
    // Eggs keep their name in another column than pets do.
    const name = type === 0 ? getConfigRealStr(data, 'eggname') : getConfigRealStr(data, 'name')
    this.part('moment', Moment).showName(name)
    this.shown('ndEgg', type === 0)
    // The picture is set for an egg alone; for a pet the badge around it is hidden.
    if (type === 0) this.picture('spEgg', petHeadPath(data.eggicon))
    const spineName = type === 0 ? 'dan_blingbling' : '6daiji'
    // A row without an animation leaves the figure empty, while the name still shows.
    if (data.animpathid) this.part('figure', AnimHolder).play(data.animpathid, { loop: -1, spineName })
  }
}
