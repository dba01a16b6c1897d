import type { StatValue } from '../../../core/kit'
import { inColorRow, qualityColorId } from '../../../mgrs/code_base/colors'
import { creatureOf, growthOf } from '../../../mgrs/code_base/creatures'
import type { BaseType } from '../../../protocol'
import { Config } from '../../../tables'
import type { SpeciesRow } from '../../../tables/rows/card'
import { zqx } from '../../../zqx'
import { statOf } from '../elves_system_attribute_unit'

/** The creature that a step of growth is about, as the store has it at one moment. */
export interface Subject {
  uid: number
  creature: BaseType.CardInfo
  card: SpeciesRow
  /** Its value of a growth type. */
  grown(type: number): number
}

/** Nothing for one that was released. */
export function subjectOf(uid: number): Subject | undefined {
  const creature = creatureOf(uid)
  const card = creature && Config('card')?.[creature.id]
  return card && { uid, creature, card, grown: (type) => growthOf(creature, type).value }
}

/** The steps as `getUpLevelFunc` counts them. */
export const Step = { star: 1, awakening: 2, evolution: 3, giant: 4, ancient: 5 } as const

export const BASIC_STATS = 6

/** The basic attributes, and unless `isClose` what the step makes of them; `into` is the species that it leads to. */
export const preview = (
  { uid, creature }: Subject,
  step: number,
  isClose: boolean,
  into?: number,
): StatValue[] =>
  creature.attrList
    .slice(0, BASIC_STATS)
    .map((cfg, at) =>
      statOf(
        { cfg, basicProperties: true, isClose, cardData: zqx.CodeBase.getUpLevelFunc(uid, step, at, into) },
        at,
      ),
    )

/** The species' name in its quality's colour, as markup. */
export const colouredName = ({ card }: Subject) =>
  inColorRow(qualityColorId(card.quality), zqx.CodeBase.getConfigRealStr(card, 'name'))
