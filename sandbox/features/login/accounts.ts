import type { Calls } from '../../navigation'
import { playerOf } from '../../player'
import { newToken } from '../../tokens'
import { CITY } from '../map/strollers'
import { roleOf } from '../role/role'
import { makeVeteran } from '../role/veteran'
import { NEWEST } from './servers'

const DAY = 86400
/** This account has played for long before it first logs in. */
const VETERAN = 'veteran'

/** Class of an age for the limits of minors: 1 below 8, 2 below 16, 3 below 18, 4 for adults. */
const ageClass = (age: number) => 1 + [8, 16, 18].filter((limit) => age >= limit).length

export const calls: Calls = {
  'Auth/Login'({ account = '' }) {
    if (account === VETERAN) {
      const veteran = playerOf(account, NEWEST)
      makeVeteran(veteran, 'Vera', { caughtUp: true })
      // Beside the cell where a friend arrives, who would hide her.
      roleOf(veteran).scene ??= { id: CITY, x: 54, y: 50 }
    }
    const expireTime = Math.floor(Date.now() / 1000) + 7 * DAY
    return { result: true, authinfo: { account, token: newToken(account), expireTime } }
  },

  /** Real-name registration: an identity number tells the day of birth, without one the player counts as adult. */
  'Notice/getValidationInfo'({ account, id_card = '' }) {
    const born = /^\d{6}(\d{4})\d{7}[\dX]$/.exec(id_card)?.[1]
    const age = born ? new Date().getFullYear() - Number(born) : 18
    return {
      result: true,
      data: {
        accid: account,
        old: ageClass(age),
        once_recharge: age < 16 ? 50 : 100,
        month_recharge: age < 16 ? 200 : 400,
        recharge: 0,
        allow_playtime: 3 * 3600,
        remain_playtime: 3 * 3600,
        start_playtime: 8,
        end_playtime: 22,
      },
    }
  },

  'Game/getGameAccountPlatformInfo': () => ({ result: true, data: [] }),

  'Game/checkEmail': ({ email = '' }) => ({ result: /^[^@\s]+@[^@\s]+\.\w+$/.test(email) }),
}
