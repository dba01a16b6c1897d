import { COINS, DIAMONDS, type RewardList, rewards } from '../../rewards'
import { fragmentOf } from '../zuvodex/fragments'

/** What the events give away. */
export const PRIZE = {
  diamonds: DIAMONDS,
  coins: COINS,
  whetstone: 6022,
  stardust: 6034,
  mint: 6038,
  core: 6036,
  lamp: 6037,
  blueStandIn: 6042,
  purpleStandIn: 6043,
  goldStandIn: 6044,
  tonic: 6051,
  largeTonic: 6052,
  chest: 6061,
  giftBox: 6063,
  glimmoth: 1071,
  glimmothFragment: fragmentOf(1071),
  duskoil: 1081,
  grovestag: 1091,
  lakeshell: 1101,
  clangbug: 1111,
  umbrelle: 1121,
}

export type Prizes = Partial<Record<keyof typeof PRIZE, number>>

export const prizes = (counts: Prizes): RewardList =>
  rewards(
    ...Object.entries(counts).map(([name, count]): [number, number] => [PRIZE[name as keyof Prizes], count]),
  )

/** Rows that are earned at an amount; `before` fills the places of `cond` in front of it. */
export const ladder = (steps: Record<number, Prizes>, ...before: number[]) =>
  Object.entries(steps).map(([amount, counts]) => ({
    cond: [...before, Number(amount)],
    reward: prizes(counts),
  }))
