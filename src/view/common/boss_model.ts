/** Bosses with higher numbers have no model of their own. */
const LAST_MODEL = 100_000
const SPARE_MODEL = 11001

/** The row of the table `image` that shows a stage's boss. */
export const bossModel = (bossid: number) => (bossid > LAST_MODEL ? SPARE_MODEL : bossid)
