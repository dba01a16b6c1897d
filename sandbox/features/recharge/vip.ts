/*
 * Keeps the VIP level, which follows from the diamonds a player has bought, and sells one gift per
 * level. A payment reaches `raiseVip`, which adds to the kept total, finds the level in STEPS and
 * writes it to the role. Reads of the total go through `vipOf`, which first brings it up to the
 * role's level.
 */
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { COINS, DIAMONDS, rewards } from '../../rewards'
import type { Rows, Tables } from '../../tables'
import { charge, reward } from '../item/goods'
import { changeRole, roleOf } from '../role/role'

/** Diamonds to be bought for each level. */
const STEPS = [0, 60, 300, 1000, 2000, 5000, 10_000, 20_000, 35_000, 60_000, 100_000, 150_000, 250_000]

/** The diamonds that were bought at the beginning of a level. */
export const leastFor = (level: number) => STEPS[level] ?? 0

/**
 * Level 2 gets three of 6061, level 3 changes to one of 6063, and from level 5 on 6044 is added,
 * starting with one.
 */
const giftOf = (level: number) =>
  rewards(
    [COINS, 20_000 * (level + 1)],
    [6052, 5 * (level + 1)],
    [6034, 10 * (level + 1)],
    level < 3 ? [6061, level + 1] : [6063, level - 2],
    ...(level < 5 ? [] : [[6044, level - 4] satisfies [number, number]]),
  )

const LEVELS = STEPS.map((recharge, level): Rows['vip'] => ({
  recharge,
  cost: rewards([DIAMONDS, 30 + 120 * level]),
  orginal: 200 + 600 * level,
  reward: giftOf(level),
  stone: 8 + level,
  gspellnum: 10 + level,
  buynum: 6 + Math.floor(level / 2),
  fightimes: 1 + level,
  saveitem: 8 + level,
  pktime: 2 + level,
  savespell: 8 + level,
  speed: 5 * level,
  jlpktime: 2 + level,
  richang: 5 * level,
  buyfb: 1 + Math.floor(level / 2),
  ywbox: 5 + level,
  ywmon: 10 + level,
  ywboss: 1 + Math.floor(level / 3),
  sweeping: level >= 2 ? 1 : 0,
}))

export const tables: Tables = { vip: { ...LEVELS } }

/**
 * `list` holds the levels whose gift has been bought.
 */
const keptOf = state(() => ({ recharge: 0, list: [] as number[] }))

/** Who was given a level, as the veteran is, stands at its beginning. */
function vipOf(player: Player) {
  const kept = keptOf(player)
  // A role given level 5 with nothing bought is lifted to 5000. Without this, its first payment of
  // 60 would drop it to level 1.
  kept.recharge = Math.max(kept.recharge, leastFor(roleOf(player).vip))
  return kept
}

const push = (player: Player) => player.send('VipSystem.MsgVipDataInfoRsp', vipOf(player))

export function raiseVip(player: Player, diamonds: number) {
  const kept = vipOf(player)
  kept.recharge += diamonds
  // STEPS must rise and begin with 0, so that a level is always found: a total of 310 passes 0, 60
  // and 300 and gives level 2.
  const vip = STEPS.findLastIndex((step) => step <= kept.recharge)
  changeRole(player, { vip, viplv: vip, isrecharge: 1 })
  push(player)
}

export const messages: Handlers = {
  'VipSystem.MsgVipInfoReq': push,
  'VipSystem.MsgBuyVipGiftReq'(player, { id }) {
    const level = LEVELS[id]
    // Level 0 has a gift too, so `id` 0 is valid. An unknown level, one above the player's own or
    // a gift already bought is refused.
    if (!level || id > roleOf(player).vip || vipOf(player).list.includes(id)) return player.refuse()
    // Charged before the level is noted, so a player who cannot pay may try again later.
    if (!charge(player, level.cost)) return
    vipOf(player).list.push(id)
    reward(player, level.reward)
    push(player)
  },
}
