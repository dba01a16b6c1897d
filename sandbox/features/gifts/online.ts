import { after, now } from '../../clock'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { type Activities, ALWAYS, claimRow, claimsOf } from '../activity/activities'
import { ladder } from '../activity/prizes'
import { READY } from '../item/claims'

const ONLINE_GIFTS = 10077

/** By their seconds. */
const STAGES = ladder({
  60: { coins: 5000, tonic: 5 },
  300: { diamonds: 20, whetstone: 10, tonic: 10 },
  900: { diamonds: 30, stardust: 10, blueStandIn: 1 },
  1800: { diamonds: 50, chest: 1, largeTonic: 5 },
})

export const i18n: Texts = {
  1003195: [
    '感谢你在线陪伴${str0}分钟！',
    'Thanks for staying ${str0} min!',
    '${str0}분 동안 함께해 줘서 고마워요!',
  ],
}

interface Wait {
  due: number
  cancel?: () => void
  /** Seconds that were left when the player went. */
  rest?: number | undefined
  /** Told since the login, whose own request claims nothing. */
  told?: boolean
}

const waitOf = state((): Wait => ({ due: 0 }))

const stageOf = (player: Player) => Math.min(STAGES.length, claimsOf(ONLINE_GIFTS).takenOf(player).size + 1)
const statusOf = (player: Player) => claimsOf(ONLINE_GIFTS).status(player, stageOf(player))

const push = (player: Player) =>
  player.send('Activity.MsgOnLineInfo', {
    index: stageOf(player),
    status: statusOf(player),
    time: waitOf(player).due,
  })

/** Only time in the game counts. */
export function left(player: Player) {
  const wait = waitOf(player)
  wait.cancel?.()
  wait.rest = Math.max(0, wait.due - now())
}

function beginStage(player: Player, seconds = STAGES[stageOf(player) - 1]!.cond[0]!) {
  waitOf(player).cancel?.()
  Object.assign(waitOf(player), { due: now() + seconds, cancel: after(seconds, () => push(player)) })
}

export function joined(player: Player) {
  const wait = waitOf(player)
  // The line before may not have been missed yet.
  if (wait.due && wait.rest === undefined) left(player)
  beginStage(player, wait.rest)
  Object.assign(wait, { rest: undefined, told: false })
}

export const activities: Activities = {
  [ONLINE_GIFTS]: {
    days: ALWAYS,
    rows: STAGES,
    reached: (player, _, pos) => pos === stageOf(player) && now() >= waitOf(player).due,
  },
}

export const messages: Handlers = {
  'Activity.MsgOnLineRwdReq'(player) {
    const wait = waitOf(player)
    if (wait.told && statusOf(player) === READY && claimRow(player, ONLINE_GIFTS, stageOf(player)))
      beginStage(player)
    wait.told = true
    push(player)
  },
}
