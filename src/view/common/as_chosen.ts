/** A creature's stats and power follow from others' growth, too; of a stack some may be used up. */
const OTHERS = ['attrList', 'power', 'count']

const own = (thing: unknown) => JSON.stringify(thing, (key, value) => (OTHERS.includes(key) ? 0 : value))

/** What the player has chosen to be used up isn't meant any more once it was raised, worn or locked. */
export const isAsChosen = (chosen: unknown, now: unknown): boolean => own(chosen) === own(now)
