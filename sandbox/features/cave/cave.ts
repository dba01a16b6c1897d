import type { Spelunk } from '../../../src/protocol'
import { now } from '../../clock'
import type { Handlers } from '../../game'
import { daily, type Player, state } from '../../player'
import { tables, words } from '../../tables'
import { CHALLENGE, type Modes } from '../adventure/modes'
import { startBattle } from '../battle/battle'
import { teamOf } from '../battle/teams'
import { type Counts, countOf, hasCount, useCount } from '../item/counts'
import { charge, reward } from '../item/goods'
import { strollers } from '../map/strollers'
import type { Rankings } from '../rank/ranks'
import { roleOf, trainers } from '../role/role'
import { type Buff, buffed, OURS, rollBuff, THEIRS } from './buffs'
import { FLOORS, foesOn, prizeFor, REROLL_PRICE } from './floors'

const BATTLE = 7
export const CHALLENGES = 1_410_501
export const [NO_BOX, BOX_WAITS, BOX_TAKEN] = [0, 1, 2]
/** No stranger has cleared this floor; one more has each floor below. */
const UNTRODDEN = 12

export const counts: Counts = {
  [CHALLENGES]: { name: words('洞窟挑战', 'cave fights', '동굴 도전'), daily: 5 },
}

export const modes: Modes = {
  12: {
    tab: CHALLENGE,
    button: 1082,
    name: ['回声洞窟', 'Echo cave', '메아리 동굴'],
    line: [
      '逐层攀登，赢取星砂和强化石。',
      'Climb floor by floor for stardust and more.',
      '한 층씩 올라 별모래와 보상을 얻으세요.',
    ],
    rules: [
      '击败每层的守卫即可前往下一层，每场战斗消耗一次次数。洞窟的效果每两小时变化一次，也可以手动刷新。越早通过一层，名次奖励越高。',
      'Beat a floor’s guardian to open the way up. Each fight takes one attempt. The cave’s effect changes every two hours, or when you reroll it. The sooner you clear a floor, the bigger your prize.',
      '층의 수호자를 이기면 다음 층으로 갑니다. 전투마다 횟수를 1 사용합니다. 동굴 효과는 2시간마다 바뀌며 직접 변경할 수도 있습니다. 먼저 클리어할수록 보상이 큽니다.',
    ],
    picture: 'cave_none_rock',
    count: CHALLENGES,
  },
}

interface Climb {
  floor: number
  pass: boolean
  getex: number
  buff?: Buff
  /** When each floor was cleared. */
  times: Map<number, number>
}

export const climbOf = state((): Climb => ({ floor: 1, pass: false, getex: NO_BOX, times: new Map() }))
const rerollsOf = daily(() => ({ free: 2 }))

export const rankings: Rankings = {
  123: { merit: (player) => [climbOf(player).floor], stranger: ({ lv }) => [Math.floor(lv / 4)] },
}

export function veteran(player: Player) {
  climbOf(player).floor = 6
}

/** Who has cleared a floor, in their order. */
function clearersOf(floor: number): Spelunk.FirstRole[] {
  const strangers = Array.from({ length: Math.max(0, UNTRODDEN - floor) }, (_, i) => {
    const { look, lv, vip } = strollers[(floor + i) % strollers.length]!
    return { ...look, lv, vip }
  })
  const timeOf = (player: Player) => climbOf(player).times.get(floor) ?? 0
  const players = trainers()
    .filter(timeOf)
    .sort((a, b) => timeOf(a) - timeOf(b))
  return [...strangers, ...players.map(roleOf)].map(({ roleId, head, name, lv, vip }) => ({
    roleId,
    head,
    name,
    lv,
    vip,
  }))
}

function raceOn(floor: number) {
  const clearers = clearersOf(floor)
  return { passNum: clearers.length, ...(clearers[0] && { first: clearers[0] }) }
}

function buffOf(player: Player): Spelunk.FloorBuff {
  const climb = climbOf(player)
  if (!climb.buff || climb.buff.time <= now()) climb.buff = rollBuff(climb.buff)
  return { ...climb.buff, num: rerollsOf(player).free }
}

function dataOf(player: Player): Spelunk.CaveData {
  const { floor, pass, getex } = climbOf(player)
  return {
    floor,
    pass,
    getex,
    count: countOf(player, CHALLENGES).today,
    buff: buffOf(player),
    ...raceOn(floor),
  }
}

function clear(player: Player) {
  const climb = climbOf(player)
  const { floor } = climb
  climb.pass = true
  climb.getex = tables.spelunk[floor]!.orderreward ? BOX_WAITS : NO_BOX
  climb.times.set(floor, now())
  for (const other of trainers())
    if (other !== player && climbOf(other).floor === floor)
      other.send('Spelunk.MsgSpelunkPassNumUpdate', raceOn(floor))
  return [...tables.spelunk[floor]!.reward, prizeFor(raceOn(floor).passNum)].flatMap(
    (id) => tables.reward[id]!.rewardDefs,
  )
}

export const midnight = (player: Player) => player.send('Spelunk.MsgSpelunkDataRsp', { data: dataOf(player) })

export const messages: Handlers = {
  'Spelunk.MsgSpelunkDataReq': midnight,

  'Spelunk.MsgSpelunkBattleReq'(player, { teamIdx }) {
    const { floor, pass } = climbOf(player)
    if (pass) return player.refuse()
    if (!hasCount(player, CHALLENGES)) return
    const buff = buffOf(player)
    startBattle(player, {
      type: BATTLE,
      team: buffed(teamOf(player, teamIdx), OURS, buff),
      foes: buffed(foesOn(floor), THEIRS, buff),
      ended({ won }, result) {
        useCount(player, CHALLENGES)
        const prize = won ? clear(player) : []
        player.send('Spelunk.MsgSpelunkBattleRsp', { data: dataOf(player) })
        result({ reward: prize })
      },
    })
  },

  'Spelunk.MsgSpelunkGetExtraRewardReq'(player) {
    const climb = climbOf(player)
    if (climb.getex !== BOX_WAITS) return player.refuse()
    climb.getex = BOX_TAKEN
    reward(player, tables.spelunk[climb.floor]!.orderreward ?? [])
    player.send('Spelunk.MsgSpelunkGetExtraRewardRsp', { getex: BOX_TAKEN })
  },

  'Spelunk.MsgSpelunkNextFloorReq'(player) {
    const climb = climbOf(player)
    if (!climb.pass || climb.getex === BOX_WAITS || climb.floor >= FLOORS) return player.refuse()
    Object.assign(climb, { floor: climb.floor + 1, pass: false, getex: NO_BOX })
    player.send('Spelunk.MsgSpelunkNextFloorRsp', { data: dataOf(player) })
  },

  'Spelunk.MsgSpelunkRefreshBuffReq'(player) {
    const rerolls = rerollsOf(player)
    if (rerolls.free > 0) rerolls.free -= 1
    else if (!charge(player, REROLL_PRICE)) return
    climbOf(player).buff = rollBuff(climbOf(player).buff)
    player.send('Spelunk.MsgSpelunkRefreshBuffRsp', { buff: buffOf(player) })
  },

  'Spelunk.MsgSpelunkBuffOutReq': (player) =>
    player.send('Spelunk.MsgSpelunkBuffOutRsp', { buff: buffOf(player) }),
}
