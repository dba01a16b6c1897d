import type { AllianceSweep } from '../../../src/protocol'
import { campPlaces } from '../../art/world/camp'
import { after, DAY, dayStart, MINUTE, now } from '../../clock'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import { amountsOf, COINS, DIAMONDS, type RewardList, rewards } from '../../rewards'
import { type Rows, type Tables, words } from '../../tables'
import { startBattle } from '../battle/battle'
import { teamOf, wildTeam } from '../battle/teams'
import { giantOf, native } from '../elves/natives'
import { type Counts, hasCount, useCount } from '../item/counts'
import { post } from '../mail/mail'
import { button, LEFT, level } from '../main/button'
import { playerWith, roleOf } from '../role/role'
import { DETECTOR, TREASURE_MAP } from './digging'
import { MERIT } from './donations'
import { FELLED, LUCKY_LETTER, PLACE_LETTER } from './guardian_texts'
import { type Guild, guildOf, membership, tellGuild, whoIs } from './guilds'

const BATTLE = 22
export const [MOLE_FIGHTS, BOSS_FIGHTS] = [49, 50]
export const [IDLE, FOUGHT, GONE] = [0, 1, 2]

/** Species and level, by their points: who has just joined a guild can beat them. */
const MOLES = [
  [native('mole-1'), 8],
  [native('mole-2'), 12],
  [native('mole-3'), 16],
] as const
const BACK_AFTER = 5 * MINUTE
const MOLE_PRIZE = rewards([MERIT, 30], [DETECTOR, 3])

/** Who wakes after so many moles. The members' strollers see to the first every night. */
const GUARDIANS = [1091, 1101, 1121].map(giantOf)
const WAKE_AT = [10, 30, 60]
const HEALTH = 600_000
/** Each of its blows fells a creature, which keeps a fight short. */
const MIGHT = 100_000
const BOSS_PRIZE = rewards([MERIT, 60], [COINS, 5000])
const LUCKY = 1210701

const prize = (diamonds: number, merit: number): RewardList =>
  rewards([DIAMONDS, diamonds], [MERIT, merit], [TREASURE_MAP, 1])

const PRIZES: Rows['alliguardbossrwd'][] = [
  { type: 1, rank: [1, 1], reward: prize(100, 500) },
  { type: 1, rank: [2, 2], reward: prize(80, 400) },
  { type: 1, rank: [3, 3], reward: prize(60, 300) },
  { type: 1, rank: [4, 10], reward: prize(30, 200) },
  { type: 1, reward: rewards([MERIT, 100]) },
]
const LUCKY_PRIZE = rewards([DIAMONDS, 50], [DETECTOR + 2, 3])

export const tables: Tables = {
  boss: {
    2: { cardid: GUARDIANS, condition: WAKE_AT, point: campPlaces.folk.guardian, luckyreward: [LUCKY] },
  },
  alliguardbossrwd: Object.fromEntries(PRIZES.map((row, i) => [i + 1, row])),
  reward: { [LUCKY]: { rewardDefs: LUCKY_PRIZE } },
  buttonsort: {
    1142: button(LEFT, 90, 'helmet-4', ['公会守护者', 'Guardian', '길드 수호자'], level(14), 248),
  },
}

export const counts: Counts = {
  [MOLE_FIGHTS]: { name: words('驱赶鼹鼠', 'mole fights', '두더지 퇴치'), daily: 5, buyable: 0 },
  [BOSS_FIGHTS]: { name: words('守护者挑战', 'guardian fights', '수호자 도전'), daily: 3, buyable: 0 },
}

/** A guild's day at the camp. */
interface Watch {
  day: number
  moles: AllianceSweep.MurnikData[]
  swept: number
  /** By role id. */
  damage: Map<number, number>
  /** Who is fighting the guardian now. */
  fighting: Set<Player>
  /** Until its day is over, or the guardian has fallen. */
  ends: number
  paid: boolean
}

const watches = new WeakMap<Guild, Watch>()

export function watchOf(guild: Guild): Watch {
  const last = watches.get(guild)
  if (last?.day === dayStart()) return last
  if (last) payOut(last)
  const strangers = guild.members.filter(({ roleId }) => !playerWith(roleId)).slice(0, 3)
  const watch = {
    day: dayStart(),
    moles: MOLES.map(([cardId], i) => ({ murnikPoint: i + 1, cardId, murnikStatus: IDLE })),
    swept: WAKE_AT[0]! + 2,
    damage: new Map(strangers.map(({ roleId }, i) => [roleId, 61_400 - 23_150 * i])),
    fighting: new Set<Player>(),
    ends: dayStart() + DAY,
    paid: false,
  }
  watches.set(guild, watch)
  return watch
}

const rankingOf = ({ damage }: Watch) => [...damage].sort(([, a], [, b]) => b - a)
const healthOf = ({ damage }: Watch) => Math.max(0, HEALTH - [...damage.values()].reduce((a, b) => a + b, 0))

/** When the guardian falls, or when its day ends. */
function payOut(watch: Watch) {
  if (watch.paid) return
  watch.paid = true
  watch.ends = Math.min(watch.ends, now())
  const ranked = rankingOf(watch).map(([roleId]) => playerWith(roleId))
  for (const [at, player] of ranked.entries()) {
    const { reward } = PRIZES.find(({ rank }) => !rank || at < rank[1])!
    if (player) post(player, PLACE_LETTER, amountsOf(reward), [String(at + 1)])
  }
  const lucky = healthOf(watch) === 0 && dice.pick(ranked)
  if (lucky) post(lucky, LUCKY_LETTER, amountsOf(LUCKY_PRIZE))
}

/** Whoever else still fights it has won, too. */
function felledBy(player: Player, guild: Guild, watch: Watch) {
  payOut(watch)
  const str = [roleOf(player).name]
  tellGuild(guild, 'Chat.MsgAMSystemUpdate', { txtId: FELLED, str, time: now(), broad: 1 })
  for (const other of watch.fighting) other.send('AllianceSweep.MsgBossDisappear', { status: true })
}

function bossOf(watch: Watch): AllianceSweep.BossData {
  const tier = WAKE_AT.findLastIndex((moles) => watch.swept >= moles)
  const hp = healthOf(watch)
  return {
    bossOpen: hp > 0,
    bossCardId: GUARDIANS[tier]!,
    lv: 50 + 10 * tier,
    type: 1,
    hp,
    maxhp: HEALTH,
    endTime: watch.ends,
    rankData: rankingOf(watch).map(([roleId, damage]) => ({ roleId, damage, name: whoIs(roleId).name })),
    deadBuffList: [],
  }
}

function setMole(guild: Guild, mole: AllianceSweep.MurnikData, status: number) {
  mole.murnikStatus = status
  if (watchOf(guild).moles.includes(mole)) tellGuild(guild, 'AllianceSweep.MsgUpdateOneMurnik', { msg: mole })
}

/** Nothing for a trainer without a guild. */
function watchFor(player: Player): Watch | undefined {
  const guild = guildOf(player)
  return guild && watchOf(guild)
}

export const joinedGuild = (player: Player, guild: Guild) =>
  player.send('AllianceSweep.MsgUpdateBossData', { bossData: bossOf(watchOf(guild)) })

export function midnight(player: Player) {
  const watch = watchFor(player)
  if (!watch) return
  player.send('AllianceSweep.MsgUpdateAllMurnik', { msg: watch.moles })
  player.send('AllianceSweep.MsgUpdateBossData', { bossData: bossOf(watch) })
}

const NOT_THERE = refusal('对手已经不在了', 'Your opponent has gone', '상대가 이미 사라졌습니다')

export const messages: Handlers = {
  'AllianceSweep.MsgGetSweepCountReq': (player) =>
    player.send('AllianceSweep.MsgGetSweepCountRsp', { sweepCount: watchFor(player)?.swept ?? 0 }),

  'AllianceSweep.MsgGetMurnikStatusReq': (player) =>
    player.send('AllianceSweep.MsgGetMurnikStatusRsp', { msg: watchFor(player)?.moles ?? [] }),

  'AllianceSweep.MsgGetBossDataReq'(player) {
    const watch = watchFor(player)
    player.send('AllianceSweep.MsgGetBossDataRsp', { bossData: watch ? bossOf(watch) : { bossOpen: false } })
  },

  'AllianceSweep.MsgGetBossDamageReq': (player) =>
    player.send('AllianceSweep.MsgGetBossDamageRsp', {
      damage: watchFor(player)?.damage.get(roleOf(player).roleId) ?? 0,
    }),

  'AllianceSweep.MsgBattleMurnikReq'(player, { murnikPoint }) {
    const { guild } = membership(player) ?? {}
    if (!guild || !hasCount(player, MOLE_FIGHTS)) return
    const watch = watchOf(guild)
    const mole = watch.moles[murnikPoint - 1]
    if (mole?.murnikStatus !== IDLE) return player.refuse(NOT_THERE)
    const [species, lv] = MOLES[murnikPoint - 1]!
    // Somebody else may have won meanwhile.
    const free = () => mole.murnikStatus === FOUGHT && setMole(guild, mole, IDLE)
    const begun = startBattle(player, {
      type: BATTLE,
      team: teamOf(player),
      foes: wildTeam([species], lv, { boss: true }),
      ended({ won }, result) {
        useCount(player, MOLE_FIGHTS)
        if (!won) free()
        else {
          setMole(guild, mole, GONE)
          watch.swept += 1
          after(BACK_AFTER, () => setMole(guild, mole, IDLE))
        }
        result(won ? { reward: MOLE_PRIZE } : {})
      },
      left: free,
    })
    if (begun) setMole(guild, mole, FOUGHT)
  },

  'AllianceSweep.MsgBattleBossReq'(player) {
    const { guild, member } = membership(player) ?? {}
    if (!guild || !member || !hasCount(player, BOSS_FIGHTS)) return
    const watch = watchOf(guild)
    const { hp = 0, bossCardId = 0, lv = 0 } = bossOf(watch)
    if (hp === 0) return player.refuse(NOT_THERE)
    const foes = wildTeam([bossCardId], lv, { boss: true })
    Object.assign(foes.fighters[0]!, { hp, maxHp: HEALTH, attack: MIGHT, magic: MIGHT })
    const begun = startBattle(player, {
      type: BATTLE,
      team: teamOf(player),
      foes,
      ended({ damage }, result) {
        useCount(player, BOSS_FIGHTS)
        watch.fighting.delete(player)
        const dealt = Math.min(damage, healthOf(watch))
        if (dealt > 0) watch.damage.set(member.roleId, dealt + (watch.damage.get(member.roleId) ?? 0))
        const won = healthOf(watch) === 0
        if (won && !watch.paid) felledBy(player, guild, watch)
        tellGuild(guild, 'AllianceSweep.MsgUpdateBossData', { bossData: bossOf(watchOf(guild)) })
        result(won || dealt > 0 ? { reward: BOSS_PRIZE, won } : {})
      },
    })
    if (begun) watch.fighting.add(player)
  },
}
