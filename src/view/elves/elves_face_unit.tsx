import { BaseComponent } from '../../core/component/base_component'
import { Awakenings, factsOf, type Plate, Stage, spoken } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import type { BaseType } from '../../protocol'
import type { SpeciesRow } from '../../tables/rows/card'

export const layout = (
  <Stage name="stage" land="dusk">
    <Awakenings name="awakenings" left={20} top={134} />
  </Stage>
)

/** A species' aptitude, for the line under its name. */
export const aptitudeLine = ({ allup = 0 }: SpeciesRow) => `${spoken(['资质', 'Aptitude', '자질'])} ${allup}`

/** One of the player's creatures on its stage, with all that it has become. */
export class elves_face_unit extends BaseComponent {
  /** Only who it is: no level, power, stars or awakenings. */
  showName({ id }: BaseType.CardInfo, evolutions = 0): void {
    const facts = factsOf(id)
    const name = facts && facts.name + (evolutions ? `+${evolutions}` : '')
    this.part('stage', Stage).show(id, { name, grade: facts?.card.assess })
    this.part('awakenings', Awakenings).show(0)
  }

  /** `levelName` stands before the level; without one the species' aptitude stands there. */
  setData(creature: BaseType.CardInfo, levelName?: string, evolutions = 0, plate?: Plate): void {
    const facts = factsOf(creature)
    this.part('stage', Stage).show(
      creature,
      facts && {
        name: facts.name + (evolutions ? `+${evolutions}` : ''),
        line: levelName ? levelName + facts.level : aptitudeLine(facts.card),
        mostStars: facts.card.maxstar,
        grade: facts.card.assess,
        group: facts.card.egg,
        ...plate,
      },
    )
    this.part('awakenings', Awakenings).show(growthOf(creature, Growth.AWAKENING).value)
  }
}
