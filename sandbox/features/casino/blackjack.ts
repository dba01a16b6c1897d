export const BEST = 21
export const FULL_HAND = 5
export const CARDS = Array.from({ length: 52 }, (_, at) => at + 1)

/** An ace is 1 here. */
export const pointsOf = (card: number) => Math.min(10, card % 13 || 13)

/** One ace counts 11 where that does no harm. */
export function totalOf(cards: readonly number[]): number {
  const sum = cards.reduce((total, card) => total + pointsOf(card), 0)
  return sum + 10 <= BEST && cards.some((card) => pointsOf(card) === 1) ? sum + 10 : sum
}

export const bankerDraws = (cards: readonly number[]) => cards.length < FULL_HAND && totalOf(cards) < 17

/** Five cards beat any total; a tie is the banker's. */
export function beats(player: readonly number[], banker: readonly number[]): boolean {
  const worth = (cards: readonly number[]) =>
    totalOf(cards) > BEST ? 0 : totalOf(cards) + (cards.length >= FULL_HAND ? BEST : 0)
  return worth(player) > worth(banker)
}
