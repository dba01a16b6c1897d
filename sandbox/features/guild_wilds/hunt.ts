/*
 * Runs a guild's shared boss hunt for one day. Opening an area stores a hunt for the guild and
 * brings in the first boss; real battles then book damage by member, and a boss with no health
 * left has its spoils mailed and makes way for the next. Requests and pushes look the hunt up
 * through `huntOf`, so one from an earlier day counts as none. Attempts are kept by player, apart
 * from the hunt.
 */
import type { AlliArea } from '../../../src/protocol'
import { dayStart } from '../../clock'
import type { Handlers } from '../../game'
import { daily, type Player } from '../../player'
import { refusal } from '../../refusals'
import { amountsOf, COINS, rewards } from '../../rewards'
import { tables } from '../../tables'
import { startBattle } from '../battle/battle'
import { teamOf, wildTeam } from '../battle/teams'
import { MERIT } from '../guild/donations'
import { DEPUTY, type Guild, guildOf, levelOf, membership, playersIn, whoIs } from '../guild/guilds'
import { post } from '../mail/mail'
import { playerWith } from '../role/role'
import { isOn } from '../schedule/hours'
import { BOSSES, LEAST_ACTIVITY, OPENING_HOURS } from './areas'
import { SPOILS_LETTER } from './texts'

const BATTLE = 26
const [REAL, WARM_UP] = [1, 2]
const WAGES = rewards([MERIT, 40], [COINS, 4000])

interface Boss {
  id: number
  /** By role id. */
  damage: Map<number, number>
}

/** The area that a guild has opened, for a day; `bosses` are those that have appeared. */
interface Hunt {
  day: number
  areaId: number
  /**
   * In order of appearance, with the fallen ones kept, so only the last can be alive and a boss's
   * `idx` (its place plus one) stays the same all day.
   */
  bosses: Boss[]
}

const hunts = new WeakMap<Guild, Hunt>()

export const fightsOf = daily(() => ({ battle: 3, simulate: 5 }))

export function huntOf(guild: Guild | undefined): Hunt | undefined {
  const hunt = guild && hunts.get(guild)
  return hunt?.day === dayStart() ? hunt : undefined
}

/**
 * Health is derived, not stored: with 10,000 hp and entries of 700 and 600, 8,700 is left.
 */
const healthOf = ({ id, damage }: Boss) => BOSSES[id]!.hp - [...damage.values()].reduce((a, b) => a + b, 0)

/** The strollers of the guild strike at once. */
function summon(guild: Guild, hunt: Hunt) {
  // The count of bosses so far is the index of the next: 0 at the opening, and past the end of the
  // list nobody comes.
  const id = tables.alliancearea[hunt.areaId]!.boss[hunt.bosses.length]
  if (!id) return
  const mates = guild.members.filter(({ roleId }) => !playerWith(roleId)).slice(0, 4)
  // Four strikes take 7, 6, 5 and 4 percent, so 10,000 hp starts at 7,800 and a new boss can't
  // fall on arrival.
  const damage = new Map(mates.map(({ roleId }, i) => [roleId, Math.round((BOSSES[id]!.hp * (7 - i)) / 100)]))
  hunt.bosses.push({ id, damage })
}

function areasOf(player: Player): AlliArea.AlliAreaData[] {
  const hunt = huntOf(guildOf(player))
  if (!hunt) return []
  const boss = hunt.bosses.map((each, at) => ({
    id: each.id,
    idx: at + 1,
    hp: healthOf(each),
    rwdList: amountsOf(BOSSES[each.id]!.spoils),
  }))
  return [{ id: hunt.areaId, boss }]
}

const sendData = (player: Player) =>
  player.send('AlliArea.MsgAlliAreaDataRsp', { ...fightsOf(player), list: areasOf(player) })

export const midnight = sendData
export const joinedGuild = sendData

/**
 * Damage is capped at what is left: a blow of 500 on 300 health books 300. A battle that ends
 * after the boss fell books nothing and returns early, so the spoils go out once and one successor
 * comes.
 */
function wound(guild: Guild, hunt: Hunt, boss: Boss, roleId: number, damage: number) {
  const dealt = Math.min(damage, healthOf(boss))
  if (dealt <= 0) return
  boss.damage.set(roleId, dealt + (boss.damage.get(roleId) ?? 0))
  if (healthOf(boss) > 0) return
  for (const player of playersIn(guild)) post(player, SPOILS_LETTER, amountsOf(BOSSES[boss.id]!.spoils))
  summon(guild, hunt)
}

function bossAt(guild: Guild, areaId: number, idx: number) {
  const hunt = huntOf(guild)
  return hunt?.areaId === areaId ? hunt.bosses[idx - 1] : undefined
}

const GONE = refusal('这个首领已经不在了', 'That boss is no longer there', '그 보스는 이미 없습니다')
const ONE_IS_OPEN = refusal(
  '今天已经开启过区域了',
  'An area has already been opened today',
  '오늘은 이미 구역을 열었습니다',
)

export const messages: Handlers = {
  'AlliArea.MsgAlliAreaDataReq': sendData,

  'AlliArea.MsgAlliAreaOpenReq'(player, { areaId }) {
    const { guild } = membership(player, DEPUTY) ?? {}
    if (!guild) return
    if (huntOf(guild)) return player.refuse(ONE_IS_OPEN)
    const area = tables.alliancearea[areaId]
    if (!area || levelOf(guild) < (area.unlock ?? 0)) return player.refuse()
    if (guild.active < LEAST_ACTIVITY || !isOn(OPENING_HOURS)) return player.refuse()
    const hunt = { day: dayStart(), areaId, bosses: [] }
    hunts.set(guild, hunt)
    summon(guild, hunt)
    for (const mate of playersIn(guild)) if (mate !== player) sendData(mate)
    player.send('AlliArea.MsgAlliAreaOpenRsp', { list: areasOf(player) })
  },

  'AlliArea.MsgAlliAreaRankReq'(player, { areaId, idx }) {
    const { guild, member } = membership(player) ?? {}
    if (!guild || !member) return
    // Equal damage still gets different ranks, in the order of the first strikes; a missing boss
    // gives an empty list.
    const rank = [...(bossAt(guild, areaId, idx)?.damage ?? [])]
      .sort(([, a], [, b]) => b - a)
      .map(([roleId, damage], at) => {
        const { name, head, lv, power } = whoIs(roleId)
        return { rank: at + 1, roleId, damage, name, head, lv, power }
      })
    const my = rank.find(({ roleId }) => roleId === member.roleId)
    player.send('AlliArea.MsgAlliAreaRankRsp', { rank, ...(my && { my }) })
  },

  'AlliArea.MsgAlliAreaBattleReq'(player, { areaId, idx, type }) {
    const { guild, member } = membership(player) ?? {}
    if (!guild || !member) return
    // Both are kept for `ended`, so the damage goes to the boss that the battle began with.
    const [hunt, boss] = [huntOf(guild), bossAt(guild, areaId, idx)]
    if (!hunt || !boss || healthOf(boss) <= 0) return player.refuse(GONE)
    const kind = type === REAL ? 'battle' : 'simulate'
    // An unknown type has become 'simulate' above, hence the check of the type itself.
    if (![REAL, WARM_UP].includes(type) || fightsOf(player)[kind] <= 0) return player.refuse()
    const { card, lv, hp } = BOSSES[boss.id]!
    const foes = wildTeam([card], lv, { boss: true })
    // The foe starts with the health that is left, against its full maximum.
    Object.assign(foes.fighters[0]!, { hp: healthOf(boss), maxHp: hp })
    const begun = startBattle(player, {
      type: BATTLE,
      team: teamOf(player),
      foes,
      ended({ damage }, result) {
        if (type === WARM_UP) return result()
        wound(guild, hunt, boss, member.roleId, damage)
        for (const mate of playersIn(guild)) sendData(mate)
        // Wages go by the battle's own damage, not by what `wound` booked, so a member whose boss
        // fell meanwhile is still paid.
        result(damage > 0 ? { reward: WAGES } : {})
      },
    })
    // A battle that didn't start costs no attempt.
    if (!begun) return
    fightsOf(player)[kind] -= 1
    player.send('AlliArea.MsgAlliAreaBattleRsp', { type, ...fightsOf(player) })
  },
}
