import { now } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { rewards, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import { card } from '../elves/species'
import { give } from '../item/goods'
import { roleOf } from '../role/role'

const STAGES = 100
const COIN = 2
const bosses = Object.keys(card).map(Number)

export const tables: Tables = {
  mainpass: rows(STAGES, (stage) => {
    const boss = stage % 5 === 0
    return {
      maxenergy: Math.min(3 + Math.floor(stage / 10), 10),
      type: boss ? 2 : 1,
      bossid: boss ? bosses[(stage / 5) % bosses.length]! : 0,
      unlock: stage > 70 ? 3 : stage > 35 ? 2 : 1,
      rewardshow: rewards([COIN, 200 * stage], [3, 20 * stage], [6051, 1]),
      hangreward: rewards([COIN, 10 * stage], [3, 2 * stage]),
    }
  }),
  timebuff: {
    101: { name: words('勤学', 'Quick learner'), icon: '7' },
    102: { name: words('好运', 'Good luck'), icon: '3' },
  },
  configvalue: {
    // Seconds until the idle box is full.
    10311: { content: '14400' },
    // Quick battles: how much more they bring, and what they cost one after the other.
    10199: { content: '2' },
    10200: { content: '0|20|40|80' },
  },
}

const journeyOf = state(() => ({ passed: 0 }))

/** Stages that the player has passed. */
export const stagesOf = (player: Player) => journeyOf(player).passed

export function passStages(player: Player, passed: number) {
  journeyOf(player).passed = Math.min(passed, STAGES)
  player.send('MainPass.MsgMainPassLvUpdate', { passLv: stagesOf(player) })
}

export const messages: Handlers = {
  'MainPass.MsgMainPassLvReq': (player) =>
    player.send('MainPass.MsgMainPassLvUpdate', { passLv: stagesOf(player) }),

  // What was gathered while the trainer rested.
  'MainPass.MsgHangRewardReq'(player) {
    const [start = now()] = roleOf(player).hangrwd
    const minutes = Math.min(240, Math.floor((now() - start) / 60))
    if (minutes === 0) return
    give(player, COIN, minutes * 10 * (1 + stagesOf(player)))
    roleOf(player).hangrwd = [now(), 0, 0]
    player.send('Role.MsgRoleListAttrUpdate', { data: [{ name: 'hangrwd', value: roleOf(player).hangrwd }] })
  },
}
