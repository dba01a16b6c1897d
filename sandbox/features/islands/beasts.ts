/*
 * Runs the beasts that players of a server compete for. Each beast moves through a cycle: free,
 * fought by one player, defeated and held for that player to catch, absent, then free again, with
 * timers that push it on when nobody acts. Battle and catch requests find a beast by island and
 * position, check its status and holder, and report changes through `change`, which tells the
 * trainers on that server. Herds are shared by server, while the rest after a battle is kept for
 * each player.
 */
import type { Island } from '../../../src/protocol'
import { lairPlaces } from '../../art/world/atoll'
import { after, MINUTE, now } from '../../clock'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { type Player, shared, state } from '../../player'
import { refusal } from '../../refusals'
import { COINS, rewards } from '../../rewards'
import { tables } from '../../tables'
import { startBattle } from '../battle/battle'
import { teamOf, wildTeam } from '../battle/teams'
import { tameOf } from '../elves/natives'
import { hasCount, useCount } from '../item/counts'
import { charge, giveAll } from '../item/goods'
import { strollers } from '../map/strollers'
import { roleOf, trainers } from '../role/role'
import { BALLS, BEAST_ISLES, beastId, FIGHTS } from './beast_isles'

/**
 * These values are also indexes into LASTS, so the two must keep the same order.
 */
export const [ABSENT, FREE, FOUGHT, DEFEATED] = [0, 1, 2, 3]
const [MAIN, LESSER] = [1, 2]
const BATTLE = 17
const COOLDOWN = 2 * MINUTE
/** By status. */
const LASTS = [10 * MINUTE, 0, 15 * MINUTE, 5 * MINUTE]
/** By ball, against a lesser beast; a main one slips out of all but the surest twice as often. */
const GRIP = [0.3, 0.6, 2]
/** How the beasts of an island are first found, by their places. */
const AT_FIRST = [FREE, FREE, FOUGHT, DEFEATED, FREE, ABSENT]

const TAKEN = refusal('别人抢先了一步', 'Somebody else got there first', '다른 사람이 먼저 도착했습니다')
const RESTING = refusal(
  '冷却结束后才能挑战',
  'Wait for the cooldown to end',
  '대기 시간이 끝나야 도전할 수 있습니다',
)

type Holder = Pick<Island.BeastData, 'name' | 'roleId'>
/**
 * Used whenever a beast has no holder; the empty name and role 0 overwrite those of the last one.
 */
const NOBODY: Holder = { name: '', roleId: 0 }

/** A beast that the trainers of one server share. */
export class Beast {
  readonly record: Island.BeastData
  private callOff: (() => void) | undefined

  constructor(
    private readonly server: number,
    readonly islandId: number,
    place: number,
  ) {
    // The position is copied, so the record doesn't share its array with the list of places.
    const [bossId, pos] = [beastId(islandId, place), [...lairPlaces.wild[place]!]]
    this.record = { bossId, type: place ? LESSER : MAIN, status: FREE, delay: 0, pos, ...NOBODY }
    // Beasts that start out fought or defeated need a holder, so a stroller lends its name and
    // role. The main beast of island 2 starts absent.
    const status = islandId === 2 && !place ? ABSENT : AT_FIRST[place]!
    // `set` and not `change`: the herd isn't stored yet, so the `beastsOn` call in `change` would
    // build another herd, and that one another, without end.
    this.set(status, status >= FOUGHT ? strollers[islandId + place]!.look : NOBODY)
  }

  change(status: number, holder = NOBODY): void {
    this.set(status, holder)
    const { islandId, record, server } = this
    // The island's main beast goes along with each update, whichever beast has changed.
    const list = [{ islandId, bossList: [record], firstBoss: beastsOn(server, islandId)[0]!.record }]
    for (const player of trainers())
      if (player.server === server) player.send('Island.MsgIslandDataUpdate', { list })
  }

  /**
   * Both must match: a beast may have been freed by its timer and taken by somebody else since
   * this player's battle began.
   */
  isHeld(status: number, player: Player): boolean {
    return this.record.status === status && this.record.roleId === roleOf(player).roleId
  }

  private set(status: number, { name, roleId }: Holder): void {
    const lasts = LASTS[status]!
    // A fought beast has a time limit too, but its record shows a delay of 0.
    const timed = status === ABSENT || status === DEFEATED
    // Changes the record in place, since the lists that are sent out use this same object.
    Object.assign(this.record, { status, name, roleId, delay: timed ? now() + lasts : 0 })
    this.callOff?.()
    // A beaten beast flees; an absent one, or one whose battle never ends, is free again.
    const goOn = () =>
      herds().get(this.server)?.includes(this) && this.change(status === DEFEATED ? ABSENT : FREE)
    // Kept so that the next status can cancel this timer; otherwise an old one could free a beast
    // in the middle of a new battle. A free beast has no timer.
    this.callOff = lasts ? after(lasts, goOn) : undefined
  }
}

const herds = shared(() => new Map<number, Beast[]>())
const restOf = state(() => ({ until: 0 }))

export function beastsOn(server: number, island: number): Beast[] {
  // A server's herd is built when it is first asked for, for the three islands at once.
  const herd =
    herds().get(server) ??
    BEAST_ISLES.flatMap(({ species }, at) => species.map((_, place) => new Beast(server, at + 1, place)))
  herds().set(server, herd)
  // Filtering keeps the order of places, so the first beast of the result is the main one.
  return herd.filter(({ islandId }) => islandId === island)
}

function beastAt(player: Player, { islandId, pos }: { islandId: number; pos: number[] }) {
  // An unknown island passes this check with level 0, but the search below then finds no beast.
  if (roleOf(player).lv < (tables.island[islandId]?.openlv ?? 0)) return undefined
  // Arrays are equal only by identity, so positions are compared as joined text.
  return beastsOn(player.server, islandId).find(({ record }) => record.pos.join() === pos.join())
}

export const messages: Handlers = {
  'Island.MsgIslandDataReq'(player) {
    const list = BEAST_ISLES.map((_, at) => {
      const bossList = beastsOn(player.server, at + 1).map(({ record }) => record)
      return { islandId: at + 1, bossList, firstBoss: bossList[0]! }
    })
    player.send('Island.MsgIslandDataRsp', { delay: restOf(player).until, list })
  },

  'Island.MsgIslandBattleReq'(player, request) {
    const beast = beastAt(player, request)
    if (!beast) return player.refuse()
    if (beast.record.status !== FREE) return player.refuse(TAKEN)
    if (restOf(player).until > now()) return player.refuse(RESTING)
    if (!hasCount(player, FIGHTS)) return
    const { card, level } = tables.islandbeast[beast.record.bossId]!
    const begun = startBattle(player, {
      type: BATTLE,
      team: teamOf(player),
      foes: wildTeam([card], level, { boss: true }),
      ended({ won }, result) {
        // A battle that outlasts its 15 minutes no longer holds the beast, and its result then
        // leaves the status alone. The player still rests and is still paid for a win.
        if (beast.isHeld(FOUGHT, player)) beast.change(won ? DEFEATED : FREE, won ? roleOf(player) : NOBODY)
        restOf(player).until = now() + COOLDOWN
        player.send('Island.MsgIslandBattleRsp', { result: won, delay: restOf(player).until })
        // Beating a main beast of level 24 pays 4800 coins and two of the plainest balls.
        result(won ? { reward: rewards([COINS, 200 * level], [BALLS[0]!, 2]) } : {})
      },
    })
    // A daily battle is spent, and the beast taken, only once the battle has begun.
    if (begun && useCount(player, FIGHTS)) beast.change(FOUGHT, roleOf(player))
  },

  'Island.MsgIslandCatchReq'(player, request) {
    const beast = beastAt(player, request)
    // An item that isn't one of the balls has index -1, which gives no grip and is refused below.
    const grip = GRIP[BALLS.indexOf(request.itemId)]
    if (!grip || !beast?.isHeld(DEFEATED, player)) return player.refuse()
    // The ball is paid for before the roll, so a miss costs it too.
    if (!charge(player, rewards([request.itemId, 1]))) return
    const { card, level } = tables.islandbeast[beast.record.bossId]!
    // Against a main beast the three balls catch with 0.15, 0.3 and 1: the last has a grip of 2 so
    // that half of it is still certain.
    const result = dice.chance(beast.record.type === MAIN ? grip / 2 : grip)
    const rwdList = giveAll(player, rewards(result ? [tameOf(card), 1] : [COINS, 20 * level]))
    // After a miss the beast stays defeated and held, so its holder can throw again until the five
    // minutes are up.
    if (result) beast.change(ABSENT)
    player.send('Island.MsgIslandCatchRsp', { result, rwdList })
  },
}
