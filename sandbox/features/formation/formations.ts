/*
 * Keeps the seven formations: what their spots gain at each level, the manuals that raise them,
 * and where a team's members stand. Levels belong to the player and are kept by formation, while
 * the chosen formation and the order of members belong to a lineup. Changes to a lineup are
 * checked first, then stored, and then passed to regroup, which needs the new state. Formation ids
 * and places in requests to move one member start at 1, while spots start at 0.
 */
import { strongSpots } from '../../art/painters/formation'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { type Bonus, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { regroup } from '../elves/roster'
import { charge, give, held } from '../item/goods'
import { about, item } from '../item/items'
import { NO_MEMBERS } from './members'
import { FORMATIONS } from './names'
import { formationLevels, levelOf, lineupOf, membersOf, pushAllTeams, SPOTS } from './teams'

const HIGHEST = 15
const MANUAL_EXP = 50

const TYPES = FORMATIONS.map((_, at) => at + 1)
export const manualOf = (formId: number) => 1010200 + formId
/**
 * What it takes to leave a level: level 3 asks for 300 EXP.
 */
const expFor = (level: number) => 100 * level

/** By formation: what its strong spots gain, what they pay for it, and what the other spots gain. */
const ATTRIBUTES = [
  [3, 4, 1],
  [2, 5, 6],
  [4, 6, 1],
  [5, 2, 3],
  [6, 1, 2],
  [3, 6, 5],
  [1, 2, 4],
] as const

/**
 * At level 1 a strong spot gains 600 and any other spot 250; at level 15 it is 2000 and 950. The
 * loss of 300 stays the same, so strong spots pay relatively less as the formation grows.
 */
function effectsOf(formId: number, spot: number, level: number): Bonus[] {
  const [gain, loss, other] = ATTRIBUTES[formId - 1]!
  if (!strongSpots(formId).includes(spot)) return [[other, 200 + 50 * level, 1]]
  return [
    [gain, 500 + 100 * level, 1],
    [loss, -300, 1],
  ]
}

export const tables: Tables = {
  embattle: Object.fromEntries(
    TYPES.flatMap((type) =>
      Array.from({ length: HIGHEST }, (_, below) => {
        // The row's key is the formation times 100 plus the level, such as 215 for formation 2 at
        // level 15. Keys stay apart as long as levels are below 100.
        const lv = below + 1
        const attribute = SPOTS.map((spot) => effectsOf(type, spot, lv))
        return [
          type * 100 + lv,
          { type, lv, exp: expFor(lv), name: words(...FORMATIONS[type - 1]!), icon: `${type}`, attribute },
        ]
      }),
    ),
  ),
  item: Object.fromEntries(
    FORMATIONS.map(([zh, en, kr], at) => [
      manualOf(at + 1),
      item('PROP', 3, `formation-${at + 1}`, [`${zh}兵书`, `${en} manual`, `${kr} 병법서`], {
        ...about(
          `为${zh}增加${MANUAL_EXP}点经验。`,
          `Gives the ${en} formation ${MANUAL_EXP} EXP.`,
          `${kr}의 경험치를 ${MANUAL_EXP} 올립니다.`,
        ),
        effecttype: 'EMBATTLEEXP',
        effectvalue: [MANUAL_EXP],
      }),
    ]),
  ),
  configvalue: { 10279: { content: TYPES.map(manualOf).join('|') } },
}

export function veteran(player: Player) {
  // Each entry is a level and the EXP gathered within it. Formation 1 thus needs 200 more to leave
  // level 3, which is four of the six manuals given below.
  Object.assign(formationLevels(player), { 1: [3, 100], 2: [2, 0], 7: [HIGHEST, 0] })
  for (const [formId, count] of [
    [1, 6],
    [2, 1],
    [3, 2],
    [7, 1],
  ] as const)
    give(player, manualOf(formId), count)
}

/** Has read the manuals. */
export function caughtUp(player: Player) {
  // Takes away as many of each manual as the player holds, and leaves the formation levels as they
  // are.
  for (const manual of TYPES.map(manualOf)) charge(player, rewards([manual, held(player, manual)]))
}

const recordOf = (player: Player, formId: number) => ({ formId, info: levelOf(player, formId) })

export const messages: Handlers = {
  // With the formations come the teams that stand in them.
  'CardTeam.MsgGetAllFormationInfoReq'(player) {
    pushAllTeams(player)
    player.send('CardTeam.MsgGetAllFormationInfoRsp', {
      list: TYPES.map((formId) => recordOf(player, formId)),
    })
  },

  'CardTeam.MsgGetFormationInfoReq'(player, { formId }) {
    if (!TYPES.includes(formId)) return player.refuse()
    player.send('CardTeam.MsgGetFormationInfoRsp', recordOf(player, formId))
  },

  // Without a count it takes as many manuals as the next level needs, or all there are.
  'CardTeam.MsgUpgradeFormReq'(player, { formId, count }) {
    let [level, exp] = levelOf(player, formId)
    if (!TYPES.includes(formId) || level >= HIGHEST) return player.refuse()
    // Level 3 with 100 EXP lacks 200, which makes four manuals. Rounding up covers a lack that is
    // no multiple of 50.
    const needed = Math.ceil((expFor(level) - exp) / MANUAL_EXP)
    // Capped at what the level lacks, so one request raises a formation by one level at most. The
    // floor of 1 means that a player without manuals is asked for one and stopped by the charge,
    // not upgraded for nothing.
    const used = Math.max(1, Math.min(needed, count ?? held(player, manualOf(formId))))
    if (!charge(player, rewards([manualOf(formId), used]))) return
    exp += used * MANUAL_EXP
    // The postfix matters: the EXP of the old level is taken off, and then the level rises. From
    // level 3 with 300 EXP this leaves level 4 with 0.
    if (exp >= expFor(level)) exp -= expFor(level++)
    formationLevels(player)[formId] = [level, exp]
    player.send('CardTeam.MsgUpgradeFormRsp', recordOf(player, formId))
  },

  'CardTeam.MsgChangeFormationReq'(player, { teamType, index, formId }) {
    const lineup = lineupOf(player, teamType, index)
    if (!lineup || !TYPES.includes(formId)) return player.refuse()
    if (membersOf(lineup).length === 0) return player.refuse(NO_MEMBERS)
    lineup.formId = formId
    player.send('CardTeam.MsgChangeFormationRsp', { result: true, ...recordOf(player, formId) })
    regroup(player, lineup)
  },

  'CardTeam.MsgChangeFormPosReq'(player, { teamType, index, pos, uid }) {
    const lineup = lineupOf(player, teamType, index)
    // A uid of 0 is an empty spot, which the stand may well include, so it is ruled out by itself.
    if (!uid || !lineup?.stand.includes(uid) || !SPOTS.includes(pos - 1)) return player.refuse()
    const { stand } = lineup
    // Swaps two spots. Both values are read from the old stand and each with returns a copy, so
    // neither is lost: moving a to place 3 in [a, b, c] gives [c, b, a]. An empty target leaves
    // its 0 behind.
    lineup.stand = stand.with(stand.indexOf(uid), stand[pos - 1]!).with(pos - 1, uid)
    regroup(player, lineup)
  },

  'CardTeam.MsgChangeFormPosListReq'(player, { teamType, index, uidInPos }) {
    const lineup = lineupOf(player, teamType, index)
    // A spot that the request leaves out counts as empty.
    const stand = SPOTS.map((spot) => uidInPos[spot] ?? 0)
    // Both lists must hold the same uids once sorted, so members can change places but none can be
    // added, dropped or doubled. Sorting copies leaves the real order untouched.
    if (!lineup || stand.toSorted().join() !== lineup.stand.toSorted().join()) return player.refuse()
    lineup.stand = stand
    regroup(player, lineup)
  },
}
