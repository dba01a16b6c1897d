import type { ZuvoMine } from '../../../src/protocol'
import { after, HOUR, MINUTE, now } from '../../clock'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { daily, type Player, state } from '../../player'
import { refusal } from '../../refusals'
import { rewards } from '../../rewards'
import { tables } from '../../tables'
import { useCount } from '../item/counts'
import { reward } from '../item/goods'
import { strollers } from '../map/strollers'
import { roleOf } from '../role/role'
import { MINING_HOURS, PROTECTION, ROBBERIES, VEINS } from './mines'

type Vein = ZuvoMine.Vein

/** By spot: the kind of vein, and the stroller who has held it for so many minutes. */
const SPOTS: [meid: number, stroller?: number, minutes?: number][] = [
  [1],
  [3],
  [3, 6, 5],
  [2],
  [1, 1, 200],
  [2, 4, 95],
  [1],
  [2],
  [1, 5, 12],
  [2],
  [1, 3, 48],
  [1],
]
const GUILDS = ['', 'Lamplighters', 'Night Owls']
const LEVEL_GAP = 20

function dig(): Vein[] {
  return SPOTS.map(([meid, stroller, minutes = 0], at) => {
    if (stroller === undefined) return { pos: at + 1, meid }
    const { look, lv, power, vip } = strollers[stroller]!
    const owner = {
      roleId: look.roleId,
      name: look.name,
      lv,
      power,
      vip,
      aname: GUILDS[stroller % GUILDS.length]!,
    }
    return { pos: at + 1, meid, owner, time: now() - minutes * MINUTE }
  })
}

interface Work {
  mineId: number
  vein: Vein
  since: number
  /** Seconds of it that have been paid for. */
  paid: number
  cancelEnd(): void
}

/** Each player has the mines to themselves, with the strollers; `seen` is the one that their client holds. */
const minerOf = state((): { mines: Record<number, Vein[]>; seen?: number; work?: Work | undefined } => ({
  mines: {},
}))
const todayOf = daily(() => ({ used: 0 }))

function veinsOf(player: Player, mineId: number): Vein[] {
  const { mines } = minerOf(player)
  mines[mineId] ??= dig()
  return mines[mineId]
}

const allowance = (player: Player) =>
  HOUR * ((tables.vip[roleOf(player).vip]?.stone ?? 0) + tables.globalcount[MINING_HOURS]!.count!) -
  todayOf(player).used

function mayEnter(player: Player, mineId: number) {
  const mine = tables.mine[mineId]
  const { lv, trainerlv } = roleOf(player)
  return !!mine && lv >= mine.level && trainerlv >= mine.needworld
}

function pushList(player: Player) {
  const { work } = minerOf(player)
  const list = Object.keys(tables.mine).map((key) => {
    const veins = veinsOf(player, Number(key))
    const rare = veins.some(({ meid, owner }) => VEINS[meid]!.rare && !owner)
    return { id: Number(key), count: veins.filter(({ owner }) => owner).length, total: veins.length, rare }
  })
  player.send('ZuvoMine.MsgMineGetListRsp', {
    ...{ list, mineId: work?.mineId, mineTime: work?.since ?? 0, rewardTime: work?.paid ?? 0 },
    occupyTime: todayOf(player).used,
  })
}

/** Nobody has used anything of the new day. */
export const midnight = pushList

/** The update names no mine, and has the client ask for the list. */
function pushVein(player: Player, mineId: number, mine: Vein) {
  if (minerOf(player).seen === mineId) player.send('ZuvoMine.MsgMineInfoUpdate', { mine })
  else pushList(player)
}

/** Pays for the whole minutes since the last reward, if there are any. */
function pay(player: Player, work: Work, until = now()) {
  const minutes = Math.floor((until - work.since - work.paid) / MINUTE)
  if (minutes < 1) return []
  work.paid += minutes * MINUTE
  const { yields, rare } = VEINS[work.vein.meid]!
  const list = [
    { id: yields[0], count: Math.ceil(yields[1] * minutes * tables.mine[work.mineId]!.needworld) },
  ]
  if (rare && dice.chance(minutes / 60)) list.push({ id: dice.pick(rare), count: 1 })
  reward(player, rewards(...list.map(({ id, count }): [number, number] => [id, count])))
  return list
}

function stop(player: Player, until = now()) {
  const { work } = minerOf(player)
  if (!work) return
  minerOf(player).work = undefined
  work.cancelEnd()
  todayOf(player).used += until - work.since
  delete work.vein.owner
  delete work.vein.time
  pushVein(player, work.mineId, work.vein)
  const list = pay(player, work, until)
  if (list.length > 0) player.send('ZuvoMine.MsgMineGetRewardRsp', { list })
}

const NO_TIME = refusal(
  '今天的开采时长已用完',
  'You’ve used today’s mining time',
  '오늘의 채굴 시간을 모두 사용했습니다',
)

export const messages: Handlers = {
  'ZuvoMine.MsgMineGetListReq': pushList,

  'ZuvoMine.MsgMineGetInfoReq'(player, { id }) {
    if (!mayEnter(player, id)) return player.refuse()
    minerOf(player).seen = id
    player.send('ZuvoMine.MsgMineGetInfoRsp', { id, mineList: veinsOf(player, id) })
  },

  // Whoever mines elsewhere moves here. A robbery simply succeeds.
  'ZuvoMine.MsgOccupyMineReq'(player, { id, index }) {
    const miner = minerOf(player)
    const vein = mayEnter(player, id) ? veinsOf(player, id)[index - 1] : undefined
    const { roleId, name, lv, power, vip, aname = '' } = roleOf(player)
    if (!vein || vein === miner.work?.vein) return player.refuse()
    if (allowance(player) <= now() - (miner.work?.since ?? now())) return player.refuse(NO_TIME)
    if (vein.owner && (now() - vein.time! < PROTECTION || lv - vein.owner.lv > LEVEL_GAP))
      return player.refuse()
    if (vein.owner && !useCount(player, ROBBERIES)) return
    stop(player)
    const end = now() + allowance(player)
    miner.work = {
      mineId: id,
      vein,
      since: now(),
      paid: 0,
      cancelEnd: after(end - now(), () => stop(player, end)),
    }
    Object.assign(vein, { owner: { roleId, name, lv, power, vip, aname }, time: now() })
    pushVein(player, id, vein)
  },

  'ZuvoMine.MsgMineStopReq': (player) => (minerOf(player).work ? stop(player) : player.refuse()),

  'ZuvoMine.MsgMineGetRewardReq'(player) {
    const { work } = minerOf(player)
    player.send('ZuvoMine.MsgMineGetRewardRsp', { list: work ? pay(player, work) : [] })
  },
}
