import { zqx } from '../../../zqx'

/** The constants that list the cards which stand in for creatures. */
export const AWAKENING_CARDS = 10215
export const BREAKTHROUGH_CARDS = 10216

export const PICKED_ENOUGH = 1001715

/** The player's other creatures that stand in no team. */
export const idleBeside = (uid: number) =>
  (zqx.NewStore.getData('bagInfo').cardBag ?? []).filter((other) => other.uid !== uid && !other.enter)
