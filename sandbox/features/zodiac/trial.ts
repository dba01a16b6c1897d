/*
 * Runs a daily climb through floors of foes whose wounds, like those of the player's team, last
 * from battle to battle. A battle request builds both teams, lays the noted wounds on them and
 * starts the fight; its end writes the wounds back and, on a win, moves on to the next floor.
 * Boxes of passed floors open for a price that depends on how often they were opened. All of this
 * rests on one record per player and day, from which the client is also told the whole state.
 */
import { Growth, growthOf } from '../../../src/rules/growth'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { daily, type Player } from '../../player'
import { refusal } from '../../refusals'
import { tables } from '../../tables'
import { startBattle } from '../battle/battle'
import { teamOfPower } from '../battle/might'
import { type Fighter, teamFrom } from '../battle/teams'
import type { TeamRules } from '../formation/members'
import { lineupOf, membersOf, recordOf, setMembers, TeamType } from '../formation/teams'
import { charge, giveAll } from '../item/goods'
import { roleOf } from '../role/role'
import { BOX_KINDS, FLOORS, findsOf, holdersOf, LEAST_LEVEL, prizeOf } from './floors'

const BATTLE = 13
const FULL = 10_000
/** As the screen of the trial tells them. */
const RULES = { trueDamage: 0.1, overTime: 0.5, mightyBosses: true }

const NOT_PASSED = refusal('请先通过这一关', 'Win this stage first', '먼저 이 스테이지를 클리어하세요')

/** The day's climb. Health is in parts of ten thousand, and full where it is not noted. */
export const climbOf = daily(() => ({
  floor: 1,
  /** The player's power at the day's first look; the floors are measured by it. */
  might: 0,
  /** By creature. */
  health: new Map<number, number>(),
  /** Of those who hold the current floor, in their order. */
  foeHealth: [] as number[],
  /** By "floor/kind". */
  openings: new Map<string, number>(),
}))

/**
 * Notes the player's power on first use and keeps it for the day, so growing stronger later does
 * not change the foes. The screen and the battle both come through here and so agree on who holds
 * a floor.
 */
function holdersFor(player: Player, floor: number) {
  const climb = climbOf(player)
  climb.might ||= roleOf(player).power
  return holdersOf(floor, climb.might)
}

const trialLineup = (player: Player) => lineupOf(player, TeamType.zodiac)!

/**
 * Puts a player in mid-climb: floors 1 and 2 are passed, the second member has 45% of its health
 * and the fourth has fallen.
 */
export function veteran(player: Player) {
  const members = membersOf(lineupOf(player)!)
  const climb = Object.assign(climbOf(player), { floor: 3 })
  setMembers(player, trialLineup(player), members)
  climb.health.set(members[1]!.uid, 4500).set(members[3]!.uid, 0)
}

export const teamRules: TeamRules = {
  [TeamType.zodiac](player, members) {
    const grown = members.every((member) => !member || growthOf(member, Growth.LEVEL).value >= LEAST_LEVEL)
    if (!grown) player.refuse()
    return grown
  },
}

const boxOf = (player: Player, floor: number, id: number) => ({
  id,
  count: climbOf(player).openings.get(`${floor}/${id}`) ?? 0,
})

function pushTrial(player: Player) {
  const { floor: current, health, foeHealth } = climbOf(player)
  const robot = FLOORS.map((floor) => {
    const { species, level, power, form } = holdersFor(player, floor)
    // Passed floors show 0 and coming ones full health; the noted wounds count on the current
    // floor alone. With `??` a fallen foe's 0 stays 0 instead of turning into full.
    const hpOf = (at: number) => (floor < current ? 0 : floor > current ? FULL : (foeHealth[at] ?? FULL))
    return { power, form, robot: species.map((id, at) => ({ id, lv: level, hp: hpOf(at) })) }
  })
  const stock = [...health].map(([id, hp]) => ({ id, hp }))
  const reward = FLOORS.map((floor) => ({ floor, status: BOX_KINDS.map((id) => boxOf(player, floor, id)) }))
  player.send('Zodiac.MsgZodiacDataRsp', { data: { floor: current, stock, robot, reward } })
}

export const midnight = pushTrial

const wound = (fighter: Fighter, health = FULL) => {
  fighter.hp = Math.ceil((fighter.maxHp * health) / FULL)
}
/**
 * Rounding up keeps a survivor alive: 1 of 30000 hit points is 0.33 parts and is noted as 1, which
 * `wound` turns into 3. Rounding down would note it as fallen.
 */
const healthLeft = ({ hp = 0, maxHp }: Fighter) => Math.ceil((FULL * hp) / maxHp)

export const messages: Handlers = {
  'Zodiac.MsgZodiacDataReq': pushTrial,

  'Zodiac.MsgZodiacBattleReq'(player, { floor }) {
    const climb = climbOf(player)
    if (floor !== climb.floor || !FLOORS.includes(floor)) return player.refuse()
    const { species, level, power, form } = holdersFor(player, floor)
    const [team, foes] = [
      teamFrom(recordOf(player, trialLineup(player))),
      teamOfPower(species, level, power, form),
    ]
    foes.fighters[0]!.boss = true
    for (const fighter of team.fighters) wound(fighter, climb.health.get(fighter.uid!))
    for (const [at, foe] of foes.fighters.entries()) wound(foe, climb.foeHealth[at])
    startBattle(player, {
      type: BATTLE,
      team,
      foes,
      rules: RULES,
      // `climb` is the record of the day on which the battle began. If the day turns meanwhile,
      // wounds and progress go to that old record, and the reply asks `climbOf` again to tell the
      // new day's floor.
      ended({ won, team, foes: [left] }, result) {
        for (const fighter of team.fighters) climb.health.set(fighter.uid!, healthLeft(fighter))
        // A win empties the list so that the next holders start unhurt; otherwise the foes keep
        // their wounds for the next try.
        climb.foeHealth = won ? [] : left!.fighters.map(healthLeft)
        if (won) climb.floor += 1
        result(won ? { reward: prizeOf(floor) } : {})
        player.send('Zodiac.MsgZodiacBattleRsp', { floor: climbOf(player).floor })
      },
    })
  },

  'Zodiac.MsgZodiacRewardBoxReq'(player, { floor, boxId }) {
    const climb = climbOf(player)
    const { count } = boxOf(player, floor, boxId)
    const kind = tables.zodiacbox[boxId]
    // The number of earlier openings picks the price: after two it is `consume[2]`, the third
    // entry. Past the last entry, or for an unknown box, it is undefined and the request is
    // refused.
    const price = kind?.consume[count]
    if (floor >= climb.floor) return player.refuse(NOT_PASSED)
    if (!FLOORS.includes(floor) || !price || roleOf(player).vip < kind.vip) return player.refuse()
    if (!charge(player, price)) return
    const rwdId = dice.pick(findsOf(boxId))
    climb.openings.set(`${floor}/${boxId}`, count + 1)
    giveAll(player, rwdId)
    player.send('Zodiac.MsgZodiacRewardBoxRsp', {
      rwdId,
      reward: { floor, status: [boxOf(player, floor, boxId)] },
    })
  },
}
