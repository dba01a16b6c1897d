import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { COINS, CREATURE_EXPERIENCE, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'
import { beings } from '../elves/natives'
import { SETS } from '../equip/pieces'
import { EXPERIENCE } from '../role/levels'
import { guardsAt, hasBoss } from './foes'

export const STAGES = 100
/** Holds the gear without which no trainer reaches the third degree. */
const GEAR_STAGE = 60
const TONIC = 6051
export const STAR_SAND = 6034

/** A stage's experience is about half of the level at which trainers reach it. */
const experienceOf = (stage: number) => 10 * Math.round(2.75 * (0.55 * stage + 2.6) ** 2)

export const tables: Tables = {
  mainpass: rows(STAGES, (stage) => ({
    maxenergy: Math.min(3 + Math.floor(stage / 10), 10),
    type: hasBoss(stage) ? 2 : 1,
    bossid: hasBoss(stage) ? beings[guardsAt(stage)[0]!]!.image : 0,
    unlock: stage > 70 ? 3 : stage > 35 ? 2 : 1,
    rewardshow: rewards(
      [COINS, 200 * stage],
      [EXPERIENCE, experienceOf(stage)],
      [CREATURE_EXPERIENCE, 100 * stage],
      hasBoss(stage) ? [STAR_SAND, stage / 5] : [TONIC, 1],
    ).concat(stage === GEAR_STAGE ? rewards([SETS.daybreak.id + 1, 1]) : []),
    // For each idle minute.
    hangreward: rewards([COINS, 10 * stage], [EXPERIENCE, 2 * stage], [CREATURE_EXPERIENCE, stage]),
  })),
}

const journeyOf = state(() => ({ passed: 0 }))

/** Stages that the player has passed. */
export const stagesOf = (player: Player) => journeyOf(player).passed

export function passStages(player: Player, passed: number) {
  journeyOf(player).passed = Math.min(passed, STAGES)
  player.send('MainPass.MsgMainPassLvUpdate', { passLv: stagesOf(player) })
}

export const messages: Handlers = {
  'MainPass.MsgMainPassLvReq': (player) => passStages(player, stagesOf(player)),
}
