/*
 * Tells clients the server's time and offers commands that move the clock. Joining, a tick request
 * and `clockSet` all answer through `tellTime`, while `newDay` passes `midnight` to the features
 * once for each trainer.
 */
import { clock, DAY, MINUTE, now, secondOfDay } from '../../clock'
import { tellFeatures } from '../../feature'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import type { Commands } from '../gm/commands'
import { trainers } from '../role/role'

declare module '../../feature' {
  interface Moments {
    /** A new day has begun for a trainer, online or not; `daily` state is fresh already. */
    midnight(player: Player): void
  }
}

const tellTime = (player: Player) => player.send('System.MsgTickRsp', { servtime: now() })

export const messages: Handlers = { 'System.MsgTickReq': tellTime }

/** The clock may have jumped while the client was away. */
export const joined = tellTime

export const clockSet = () => trainers().forEach(tellTime)

export function newDay() {
  for (const player of trainers()) tellFeatures('midnight', player)
}

const WEEKDAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat']
const USAGE = refusal(
  '用法：clock sun 20:00，或 clock 90（分钟）',
  'Try "clock sun 20:00", or "clock 90" to skip 90 minutes',
  '사용법: clock sun 20:00 또는 clock 90 (분)',
)

export const commands: Commands = {
  // Only the first three letters of the day count, in either case, so 'Sunday' works, and without
  // a time it means 00:00. Minutes take at most six digits; a negative number, 24:00 or no
  // argument at all gets the usage text.
  clock(player, first = '', time = '00:00') {
    const day = WEEKDAYS.indexOf(first.toLowerCase().slice(0, 3))
    if (day >= 0 && /^([01]?\d|2[0-3]):[0-5]\d$/.test(time)) clock.set(day, time)
    else if (/^\+?\d{1,6}$/.test(first)) clock.skip(Number(first) * MINUTE)
    else player.refuse(USAGE)
  },
  // Skips just what is left of the day: at 20:00 that is four hours.
  zerorefresh: () => clock.skip(DAY - secondOfDay()),
}
