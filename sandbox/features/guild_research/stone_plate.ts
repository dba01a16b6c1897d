/*
 * Runs the stone plate, whose stones are activated one by one as the guild's level allows. Once
 * all are active, the badges on them and the plate's research can be raised for a price. One
 * record computed from the player's state feeds the replies and the stats. After the client has
 * asked for the stones once, a change of guild level is pushed to it unasked.
 */
import type { AlliBurrstone } from '../../../src/protocol'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { rewards } from '../../rewards'
import type { StatSources } from '../elves/stats'
import type { Commands } from '../gm/commands'
import type { Finds } from '../guild/digging'
import { MERIT } from '../guild/donations'
import { charge, giveAll } from '../item/goods'
import { roleOf } from '../role/role'
import type { Wares } from '../shop/mall'
import { shelf } from '../shop/shelves'
import { badgePrice, RUNE_DUST, researchPrice, STONES, TOP_BADGE, TOP_RESEARCH } from './stones'

const [LOCKED, READY, ACTIVE] = [0, 1, 2]
const GUILD_STORE = 4

/** `active` has the levels of each active stone's badges; `known` is the guild level that the client's stones go by. */
export const plateOf = state((): { research: number; active: Map<number, number[]>; known?: number } => ({
  research: 0,
  active: new Map(),
}))

const guildLevel = (player: Player) => roleOf(player).allilv ?? 0
/**
 * Counting is enough because only ids from STONES are put in the map.
 */
const isComplete = (player: Player) => plateOf(player).active.size === STONES.length

export function activate(player: Player, stones: readonly (typeof STONES)[number][]) {
  const { active } = plateOf(player)
  // A stone that is already active keeps its badge levels; a new one starts with every badge at 1.
  for (const { id, badges } of stones) active.set(id, active.get(id) ?? badges.map(() => 1))
}

function recordOf(player: Player): AlliBurrstone.MsgBurrstoneInfoRsp {
  const { research, active } = plateOf(player)
  return {
    burrInfo: { burrStatus: Number(isComplete(player)), burrLv: research },
    stoneInfo: STONES.map(({ id, badges, guildLevel: needed }) => {
      // An active stone stays active whatever the guild's level is now; the level decides only
      // between ready and locked. A stone's own level is that of its lowest badge, so levels 2, 3,
      // 1 and 2 make it 1.
      const levels = active.get(id)
      return {
        stoneId: id,
        stoneStatus: levels ? ACTIVE : guildLevel(player) >= needed ? READY : LOCKED,
        stoneLv: levels ? Math.min(...levels) : 0,
        badgeInfo: levels?.map((badgeLv, at) => ({ badgeId: badges[at]!, badgeLv })) ?? [],
      }
    }),
  }
}

function tell(player: Player) {
  // Noted with each full answer, so that settled can tell whether the client's view is out of
  // date.
  plateOf(player).known = guildLevel(player)
  player.send('AlliBurrstone.MsgBurrstoneInfoRsp', recordOf(player))
}

export const statSources: StatSources = { Burrstone: recordOf }

export const finds: Finds = { [RUNE_DUST]: 10 }

export const wares: Wares = shelf(GUILD_STORE, 1712131, [[RUNE_DUST, 10, MERIT, 100]], {
  row: { disattr: 'allimallrate' },
})

/** One stone of each kind is left, and one badge holds the first stone back. */
export function veteran(player: Player) {
  activate(player, [...STONES.slice(0, 5), STONES[6]!])
  plateOf(player).active.set(STONES[0]!.id, [2, 3, 1, 2])
  giveAll(player, rewards([RUNE_DUST, 40]))
}

export function settled(player: Player) {
  const plate = plateOf(player)
  // Undefined means that the client has not been sent the stones yet, so there is nothing to
  // correct.
  if (plate.known === undefined || plate.known === guildLevel(player)) return
  plate.known = guildLevel(player)
  player.send('AlliBurrstone.MsgBurrstoneUpdate', { stoneInfo: recordOf(player).stoneInfo })
}

export const messages: Handlers = {
  'AlliBurrstone.MsgBurrstoneInfoReq': tell,

  'AlliBurrstone.MsgActStoneReq'(player, { stoneId }) {
    const at = STONES.findIndex(({ id }) => id === stoneId)
    // An unknown stone gives -1, which finds no entry, so it is refused just like one that is
    // locked or already active.
    if (recordOf(player).stoneInfo[at]?.stoneStatus !== READY) return player.refuse()
    activate(player, [STONES[at]!])
    player.send('AlliBurrstone.MsgActStoneRsp', { stoneId, ...recordOf(player) })
  },

  'AlliBurrstone.MsgUpgradeBurrstoneReq'(player) {
    const plate = plateOf(player)
    if (!isComplete(player) || plate.research >= TOP_RESEARCH) return player.refuse()
    // The price goes by the level before the step, and the level rises only after the charge
    // succeeds.
    if (!charge(player, researchPrice(plate.research))) return
    plate.research += 1
    player.send('AlliBurrstone.MsgUpgradeBurrstoneRsp', { burrInfo: recordOf(player).burrInfo })
  },

  'AlliBurrstone.MsgUpgradeBadgeReq'(player, { stoneId, badgeId }) {
    const levels = plateOf(player).active.get(stoneId) ?? []
    const at = STONES.find(({ id }) => id === stoneId)?.badges.indexOf(badgeId) ?? -1
    // An inactive stone or a badge that isn't on it gives undefined here, and the next line
    // refuses it. Real badges start at 1, so no valid level is falsy.
    const level = levels[at]
    if (!isComplete(player) || !level || level >= TOP_BADGE) return player.refuse()
    if (!charge(player, badgePrice(level))) return
    // This changes the array held in the map, so the record built for the reply already shows the
    // new level.
    levels[at] = level + 1
    player.send('AlliBurrstone.MsgUpgradeBadgeRsp', {
      stoneId,
      badgeId,
      stoneInfo: recordOf(player).stoneInfo,
    })
  },
}

export const commands: Commands = {
  // Activates all stones whatever the guild's level, keeps badge levels already reached, and sends
  // the client the full plate.
  stoneplate(player) {
    activate(player, STONES)
    tell(player)
  },
}
