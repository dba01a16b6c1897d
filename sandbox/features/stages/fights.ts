import { did } from '../../deeds'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import { DIAMONDS, rewards } from '../../rewards'
import { tables as all, type Tables, words } from '../../tables'
import { inBattle, startBattle } from '../battle/battle'
import { fightUnseen } from '../battle/course'
import { teamOf } from '../battle/teams'
import { type Counts, useCount } from '../item/counts'
import { reward } from '../item/goods'
import { roleOf } from '../role/role'
import { holdsCard } from '../welfare/cards'
import { buffed } from './buffs'
import { foesAt } from './foes'
import { passStages, stagesOf } from './stages'

const STAGE_BATTLE = 1
const QUICK_CLEARS = 6
const MOST_AT_ONCE = 5
const PRICE = rewards([DIAMONDS, 30])
/** The month card and the lifelong card. */
const CARDS = [118, 119]

export const counts: Counts = {
  [QUICK_CLEARS]: { name: words('快速通关', 'quick clears', '빠른 클리어'), daily: 3 },
}

export const tables: Tables = {
  consume: { 16: { consumeDefs: PRICE } },
  configvalue: { 10307: { content: CARDS.join('|') } },
}

const TOO_STRONG = refusal(
  '下一关对你的队伍来说还太难',
  'The next stage is beyond your team for now',
  '지금의 팀으로는 다음 스테이지를 넘을 수 없습니다',
)

const mayTry = (player: Player, stage: number) =>
  roleOf(player).trainerlv >= (all.mainpass[stage]?.unlock ?? Infinity)

const prizeOf = (player: Player, stage: number) => buffed(player, all.mainpass[stage]!.rewardshow)

const matchAt = (player: Player, stage: number) => ({
  type: STAGE_BATTLE,
  team: teamOf(player),
  foes: foesAt(stage),
})

/** The next stages that the team wins. */
function winnable(player: Player): number[] {
  const won: number[] = []
  for (let stage = stagesOf(player) + 1; won.length < MOST_AT_ONCE; stage++) {
    if (!mayTry(player, stage) || !fightUnseen(matchAt(player, stage)).won) break
    won.push(stage)
  }
  return won
}

export const messages: Handlers = {
  'MainPass.MsgMainPassFightReq'(player) {
    const stage = stagesOf(player) + 1
    if (!mayTry(player, stage)) return player.refuse()
    startBattle(player, {
      ...matchAt(player, stage),
      ended({ won }, result) {
        if (won) passStages(player, stage)
        result(won ? { reward: prizeOf(player, stage) } : {})
      },
    })
  },

  'MainPass.MsgQuickPassReq'(player) {
    if (inBattle(player) || !CARDS.every((card) => holdsCard(player, card))) return player.refuse()
    const stages = winnable(player)
    if (stages.length === 0) return player.refuse(TOO_STRONG)
    if (!useCount(player, QUICK_CLEARS, PRICE)) return
    // Tasks ask for fights, and the road has only so many.
    did(player, 'MainPass.MsgMainPassFightReq', stages.length)
    reward(
      player,
      stages.flatMap((stage) => prizeOf(player, stage)),
    )
    passStages(player, stages.at(-1)!)
  },
}
