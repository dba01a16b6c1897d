import type { Texts } from './features'

const FIRST = 90_000

export const NOT_POSSIBLE = 8

export const ownRefusals: Texts = {
  [NOT_POSSIBLE]: ['现在还不行', 'That isn’t possible right now', '지금은 할 수 없습니다'],
}

/** A reason for `player.refuse`, to be made at import; it finds a free number by itself. */
export function refusal(zh: string, en: string, kr: string): number {
  const id = FIRST + Object.keys(ownRefusals).length
  ownRefusals[id] = [zh, en, kr]
  return id
}
