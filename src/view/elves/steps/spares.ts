import { speciesOf } from '../../../mgrs/code_base/creatures'
import { summed } from '../../../rules/refunds'
import { zqx } from '../../../zqx'

/** The constants that list the cards which stand in for creatures. */
export const AWAKENING_CARDS = 10215
export const BREAKTHROUGH_CARDS = 10216

export const PICKED_ENOUGH = 1001715

/** The creatures that stand in no team. Whose species the tables don’t know yet can’t be seen, and is left alone. */
export const idleCreatures = () =>
  (zqx.NewStore.getData('bagInfo').cardBag ?? []).filter((creature) => !creature.enter && speciesOf(creature))

export const idleBeside = (uid: number) => idleCreatures().filter((other) => other.uid !== uid)

/** How often each id comes, in the order of its first time. */
export const counted = (ids: readonly number[]) => summed(ids.map((id) => ({ id, count: 1 })))
