import { type Amount, amountsOf } from '../../../core/kit'
import { creatureOf, speciesOf } from '../../../mgrs/code_base/creatures'
import type { BaseType } from '../../../protocol'
import { expectedHappiness } from '../../../rules/breeding'
import { Config } from '../../../tables'
import { configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'

/** The uids in the left and the right place. */
export type Pair = readonly (number | undefined)[]

const INCOMPLETE = 1003366
const SAME_SEX = 1003367
const OTHER_GROUP = 1003368

/** The creatures of an egg group that are not placed, the best first. */
export function candidates(group: number, pair: Pair): BaseType.CardInfo[] {
  const quality = (creature: BaseType.CardInfo) => speciesOf(creature)?.quality ?? 0
  return (zqx.NewStore.getData('bagInfo').cardBag ?? [])
    .filter((creature) => speciesOf(creature)?.egg === group && !pair.includes(creature.uid))
    .sort((a, b) => quality(b) - quality(a) || b.id - a.id)
}

/** The text that says why these two lay no egg. */
export function mismatch(pair: Pair): number | undefined {
  const [a, b] = pair.map(creatureOf)
  if (!a || !b) return INCOMPLETE
  if (a.sex === b.sex) return SAME_SEX
  return speciesOf(a)?.egg === speciesOf(b)?.egg ? undefined : OTHER_GROUP
}

export function happinessOf(pair: Pair): number | undefined {
  const [a, b] = pair.map(creatureOf).map(speciesOf)
  return a && b && expectedHappiness(a, b, configNumbers)
}

/** It goes by the pair's own group, whichever tab is open. */
export function priceOfPair([left]: Pair): Amount | undefined {
  const group = speciesOf(creatureOf(left))?.egg ?? 0
  return amountsOf(Config('eggGroup')?.[group]?.consum)[0]
}
