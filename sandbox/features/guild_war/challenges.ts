/*
 * Answers the players' requests about the running guild war and lets them attack the rival's
 * strongholds. Each request first finds the player's guild and its war of the day, which all
 * members share. An attack is checked against hours, stars and raids left, then handed to the
 * battle code with a callback; when the fight ends, the callback writes the outcome into the
 * shared war and tells the guild.
 */
import { now } from '../../clock'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import { startBattle } from '../battle/battle'
import { teamOf } from '../battle/teams'
import { guildOf, membership, tellGuild } from '../guild/guilds'
import { hasCount, useCount } from '../item/counts'
import { isOn } from '../schedule/hours'
import { BUFFS, CHALLENGES, RAID, RUINS, STARS, TRIAL, TRUCE, WAR, WIN } from './rules'
import { buffed, holdRecord, warriorOf } from './strongholds'
import { BATTLE, buffLevel, defenceOf, mainData, settle, starsLost, warOf } from './wars'

const [OURS, THEIRS] = [1, 2]

const TOO_NEW = refusal(
  '入会满一小时后才能参战',
  'You can join the war after an hour in the guild',
  '길드 가입 1시간 후에 참전할 수 있습니다',
)
const NOT_NOW = refusal('现在不能进攻', 'No attacks at this hour', '지금은 공격할 수 없습니다')
const CHANGED = refusal(
  '这个据点的情况已经变了',
  'That stronghold has changed in the meantime',
  '거점의 상황이 바뀌었습니다',
)

/** The war of the player's guild; without a guild they are refused. */
export function warFor(player: Player) {
  // No guild gives undefined, and callers just return, since the refusal has already gone out.
  // With a guild, warOf makes today's war if there is none yet, so even a request that only reads
  // can start it.
  const { guild } = membership(player) ?? {}
  return guild && warOf(guild)
}

/** The player's membership, if it is old enough for the war; else they are refused. */
export function enlisted(player: Player) {
  const place = membership(player)
  // Without a membership the refusal has been sent already, so undefined is passed on without a
  // second one. Exactly one hour is enough.
  if (!place || now() - place.member.since >= TRIAL) return place
  player.refuse(TOO_NEW)
}

export const messages: Handlers = {
  'AlliFight.MsgCheckInFightReq': (player) =>
    player.send('AlliFight.MsgCheckInFightRsp', { status: !!guildOf(player) && isOn(WAR) }),

  'AlliFight.MsgGetAlliInTimeReq'(player) {
    const { member } = membership(player) ?? {}
    if (member) player.send('AlliFight.MsgGetAlliInTimeRsp', { time: member.since })
  },

  'AlliFight.MsgGetAlliFightMainDataReq'(player) {
    const war = warFor(player)
    if (war) player.send('AlliFight.MsgGetAlliFightMainDataRsp', mainData(war))
  },

  'AlliFight.MsgGetAlliFightBuffDataReq'(player) {
    const war = warFor(player)
    if (war) player.send('AlliFight.MsgGetAlliFightBuffDataRsp', { exp: war.buffExp, buffLv: buffLevel(war) })
  },

  'AlliFight.MsgGetAlliFightLogReq'(player) {
    const war = warFor(player)
    if (war) player.send('AlliFight.MsgGetAlliFightLogRsp', { log: war.log })
  },

  'AlliFight.MsgStrongHoldDefenseDataReq'(player, { weOrEnemy, pos }) {
    const war = warFor(player)
    if (!war) return
    // Places count from 1, so 0 or 21 finds nothing and is refused.
    const hold = (weOrEnemy === OURS ? war.ours : war.theirs).holds[pos - 1]
    if (!hold) return player.refuse()
    player.send('AlliFight.MsgStrongHoldDefenseDataRsp', {
      power: holdRecord(hold).power,
      defenseDetails: hold.attacks,
    })
  },

  'AlliFight.MsgAlliFightBattleReq'(player, { pos, type }) {
    const { guild, member } = enlisted(player) ?? {}
    if (!guild || !member || !hasCount(player, CHALLENGES)) return
    const war = warOf(guild)
    const hold = war.theirs.holds[pos - 1]
    const raid = type === RUINS
    if (!hold || type < 1 || type > RUINS) return player.refuse()
    if (!isOn(WAR) || (!raid && isOn(TRUCE))) return player.refuse(NOT_NOW)
    // Attacks for stars and raids exclude each other: a stronghold with 2 stars takes types 1 to
    // 3, and one with all 3 takes only type 4, while raids are left.
    if (raid ? hold.stars < STARS || hold.raidsLeft <= 0 : hold.stars >= STARS) return player.refuse(CHANGED)
    const attacker = warriorOf(member.roleId)
    const begun = startBattle(player, {
      type: BATTLE,
      team: buffed(teamOf(player), BUFFS[buffLevel(war)]!.buff),
      foes: defenceOf(hold, type),
      // The war and the stronghold are those of the start of the fight. If a new day has begun
      // meanwhile, the result still goes into the old war, but the guild isn't told, because its
      // screens would apply the update to the new one.
      ended(outcome, result) {
        settle(war, { attacker, hold, type, time: now() }, outcome)
        const update = { weOrEnemy: THEIRS, strongHold: holdRecord(hold), allStars: starsLost(war.theirs) }
        if (war === warOf(guild)) tellGuild(guild, 'AlliFight.MsgUpdateStrongHold', update)
        result(outcome.won ? { reward: raid ? RAID : WIN } : {})
      },
    })
    // The attempt and the raid are used up only once a battle has really begun, and a lost fight
    // costs them too.
    if (!begun) return
    useCount(player, CHALLENGES)
    if (raid) hold.raidsLeft -= 1
  },
}
