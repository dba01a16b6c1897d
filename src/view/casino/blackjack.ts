import { Config } from '../../tables'

export const DECK = 52
export const BEST = 21
export const FULL_HAND = 5

/** Spades, hearts, clubs and diamonds are 1 to 4. */
export const suitOf = (card: number) => Math.ceil(card / 13)
export const rankOf = (card: number) => card % 13 || 13
export const isRed = (card: number) => suitOf(card) % 2 === 0

export const pointsOf = (cards: readonly number[]) =>
  cards.reduce((sum, card) => sum + (Config('poker')?.[card]?.num ?? 0), 0)

/** A full hand that has stayed below the best total earns a mark. */
export const isFiveCards = (cards: number, total: number) => cards >= FULL_HAND && total < BEST
