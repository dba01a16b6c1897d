import { DAY, now, startOfDay, today } from '../../clock'
import { type Player, state } from '../../player'
import { refusal } from '../../refusals'

/** Tables go by this number, so every season of this world has it. */
export const SEASON = 3
/** In days; the first began before the world. */
const [LENGTH, HEAD_START] = [14, 5]
/** Seconds before the end in which nothing is begun. */
export const CLOSING = 600

const OVER = refusal('本赛季已结束', 'This season is over', '이번 시즌이 종료되었습니다')

export function seasonBounds() {
  const start = startOfDay(today() - ((today() + HEAD_START) % LENGTH))
  return { start, end: start + LENGTH * DAY }
}

/** If not, the player is refused. */
export function isSeasonOn(player: Player): boolean {
  const on = now() < seasonBounds().end - CLOSING
  if (!on) player.refuse(OVER)
  return on
}

export interface Descent {
  floor: number
  /** The floor's monster is beaten. */
  won: boolean
  draws: number
  /** The row of `dungeonturntable` that waits to be claimed. */
  drawn?: number | undefined
  /** What finished tasks have added, by attribute. */
  earned: Record<number, number>
  /** What the last season has left to claim. */
  settlement?: { floors: number; row: number } | undefined
}

export const descentOf = state((): Descent => ({ floor: 1, won: false, draws: 0, earned: {} }))

export function clearedBy(player: Player): number {
  const { floor, won } = descentOf(player)
  return won ? floor : floor - 1
}
