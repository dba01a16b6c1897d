import type { NestVenture } from '../../../src/protocol'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { daily, type Player, state } from '../../player'
import { amountsOf, COINS, DIAMONDS, rewards } from '../../rewards'
import { tables, words } from '../../tables'
import { inBattle, startBattle } from '../battle/battle'
import { type Team, teamOf, wildTeam } from '../battle/teams'
import { giantOf } from '../elves/natives'
import { type Counts, useCount } from '../item/counts'
import { charge, give, giveAll, held } from '../item/goods'
import { BUFF_IDS, FIND_IDS, strengthen } from './drops'
import { FEATHER, GRADES, hoardOf, levelIn, NESTS, packOf, powerOf, REFRESH_DIAMONDS } from './nests'

type Cell = NestVenture.NestCell
type Run = NestVenture.NestRun

export const CHALLENGES = 20
export const CellEvent = { buff: 1, item: 2, costly: 3, ambush: 4 } as const
const BATTLE = 9
const [COLUMNS, START, LAST] = [5, 1, 23]
const [ELDER, KEEPER] = [2, 3]
const POWER = 12
const FULL = 10000
const COINS_A_CLASS = 500

export const counts: Counts = {
  [CHALLENGES]: { name: words('巢穴探险', 'nest ventures', '둥지 탐험'), daily: 2 },
}

/** Every grade is there twice. */
function rollNests(): NestVenture.NestPass[] {
  const grades = dice.shuffled([...GRADES, ...GRADES])
  return grades.map((diffLv, at) => ({ passId: at + 1, diffLv, power: powerOf(at + 1, diffLv) }))
}

export const nestsOf = daily(() => ({ allPassInfo: rollNests() }))
export const ventureOf = state((): { run?: Run | undefined } => ({}))

/** What the cells hold besides their creature; it is shuffled over the grid. A drop stands first. */
function events(): Cell['eventList'][] {
  const buff = () => ({ type: CellEvent.buff, id: dice.pick(BUFF_IDS), count: 1 })
  const find = () => ({ type: CellEvent.item, id: dice.pick(FIND_IDS), count: 1 })
  const costly = { type: CellEvent.costly, id: 0, count: 2 }
  const ambush = { type: CellEvent.ambush, id: 0, count: 0 }
  const some = [
    [buff()],
    [buff()],
    [buff()],
    [find()],
    [find()],
    [buff(), costly],
    [find(), costly],
    [find(), ambush],
    [ambush],
  ]
  return dice.shuffled(Array.from({ length: LAST - 2 }, (_, at) => some[at] ?? []))
}

export function newRun(passId: number, diffLv: number): Run {
  const [plain, elder, keeper] = NESTS[passId]!.species
  const cells = [...events(), []].map((eventList, at): Cell => {
    const pos = at + 2
    const classLv = pos === LAST ? KEEPER : pos > 2 * COLUMNS && dice.chance(0.35) ? ELDER : 1
    const cardId = [dice.pick(plain), elder, giantOf(keeper)][classLv - 1]!
    return { pos, cardId, classLv, eventList, isDead: false, dropStatus: 0 }
  })
  const curHp = Array.from({ length: 6 }, () => FULL)
  return {
    passId,
    diffLv,
    pvNum: POWER,
    curPos: START,
    curHp,
    velkariInfo: cells,
    passRwdList: [],
    addCharacter: [],
  }
}

const cellAt = ({ velkariInfo }: Run, pos: number) => velkariInfo[pos - 2]
const eventOf = ({ eventList }: Cell, type: number) => eventList.find((event) => event.type === type)
const dropOf = (cell: Cell) => eventOf(cell, CellEvent.buff) ?? eventOf(cell, CellEvent.item)

function canFightFrom(run: Run, from: number, pos: number): boolean {
  const stand = cellAt(run, from)
  const isOpen = from === START || (!!stand?.isDead && !stand.dropStatus)
  const sameRow = Math.ceil(from / COLUMNS) === Math.ceil(pos / COLUMNS)
  return isOpen && Math.abs(from - pos) === (sameRow ? 1 : COLUMNS)
}

/** With the wounds and the buffs of this pass. */
function teamIn(player: Player, { curHp, addCharacter }: Run): Team {
  const team = teamOf(player)
  for (const fighter of team.fighters)
    fighter.hp = Math.ceil((fighter.maxHp * curHp[fighter.pos - 1]!) / FULL)
  strengthen(team, addCharacter)
  return team
}

function foesIn({ passId, diffLv }: Run, cell: Cell): Team {
  const { cardId, classLv } = cell
  const foes = wildTeam(packOf(passId, cardId, classLv), levelIn(passId, diffLv), {
    boss: classLv === KEEPER,
  })
  if (eventOf(cell, CellEvent.ambush)) for (const foe of foes.fighters) foe.speed *= 3
  return foes
}

function spoilsOf({ passId, diffLv }: Run, { classLv }: Cell) {
  if (classLv === KEEPER) return tables.reward[hoardOf(passId, diffLv)]!.rewardDefs
  return rewards([COINS, COINS_A_CLASS * classLv * diffLv])
}

export const veteran = (player: Player) => give(player, FEATHER, 3)

export const midnight = (player: Player) => player.send('NestVenture.MsgAllPassInfoRsp', nestsOf(player))

export const messages: Handlers = {
  'NestVenture.MsgAllPassInfoReq'(player) {
    const { run } = ventureOf(player)
    // Only the login asks, and it doesn't ask for a pass under way.
    if (run) player.send('NestVenture.MsgCurPassInfoRsp', { curPassInfo: run })
    player.send('NestVenture.MsgAllPassInfoRsp', nestsOf(player))
  },

  'NestVenture.MsgManuallyRefreshReq'(player) {
    if (!charge(player, rewards(held(player, FEATHER) ? [FEATHER, 1] : [DIAMONDS, REFRESH_DIAMONDS]))) return
    nestsOf(player).allPassInfo = rollNests()
    player.send('NestVenture.MsgManuallyRefreshRsp', nestsOf(player))
  },

  /** A pass under way goes on, whichever nest is asked for. */
  'NestVenture.MsgCurPassInfoReq'(player, { passId }) {
    const venture = ventureOf(player)
    const nest = nestsOf(player).allPassInfo.find((one) => one.passId === passId)
    if (!nest) return player.refuse()
    if (!venture.run && !useCount(player, CHALLENGES)) return
    venture.run ??= newRun(passId, nest.diffLv)
    player.send('NestVenture.MsgCurPassInfoRsp', { curPassInfo: venture.run })
  },

  'NestVenture.MsgVelkariBattleReq'(player, { pos, plyPos }) {
    const { run } = ventureOf(player)
    const cell = run && cellAt(run, pos)
    if (!run || !cell || cell.isDead || run.pvNum < 1 || !canFightFrom(run, plyPos, pos))
      return player.refuse()
    startBattle(player, {
      type: BATTLE,
      team: teamIn(player, run),
      foes: foesIn(run, cell),
      ended({ won, team }, result) {
        for (const { pos, maxHp, hp = maxHp } of team.fighters)
          run.curHp[pos - 1] = Math.ceil((FULL * hp) / maxHp)
        run.pvNum = Math.max(0, run.pvNum - (eventOf(cell, CellEvent.costly)?.count ?? 1))
        cell.isDead = won
        cell.dropStatus = Number(won && !!dropOf(cell))
        run.curPos = won && !cell.dropStatus ? pos : plyPos
        const reward = won ? spoilsOf(run, cell) : []
        run.passRwdList.push(...amountsOf(reward))
        player.send('NestVenture.MsgVelkariBattleRsp', { curPassInfo: run, result: won })
        result({ reward })
      },
    })
  },

  'NestVenture.MsgGetEventRwdReq'(player, { pos }) {
    const { run } = ventureOf(player)
    const cell = run && cellAt(run, pos)
    const drop = cell?.dropStatus && dropOf(cell)
    if (!run || !drop) return player.refuse()
    cell.dropStatus = 0
    run.curPos = pos
    if (drop.type === CellEvent.buff) run.addCharacter.push(drop.id)
    else run.passRwdList.push(...giveAll(player, drop.id))
    player.send('NestVenture.MsgGetEventRwdRsp', { curPassInfo: run })
  },

  'NestVenture.MsgExitPassReq'(player) {
    if (inBattle(player)) return player.refuse()
    if (ventureOf(player).run) nestsOf(player).allPassInfo = rollNests()
    ventureOf(player).run = undefined
    player.send('NestVenture.MsgExitPassRsp', nestsOf(player))
  },
}
