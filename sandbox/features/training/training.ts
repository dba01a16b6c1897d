import type { Training } from '../../../src/protocol'
import { effortCap, numbersOf } from '../../../src/rules/growth'
import { MINUTE, now } from '../../clock'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import { type Rows, tables } from '../../tables'
import type { Creature } from '../elves/creature'
import { creatureOf, creaturesOf, grow } from '../elves/roster'
import { servedTables } from '../elves/stats'
import { addCount, countOf, useCount } from '../item/counts'
import { charge } from '../item/goods'
import { roleOf } from '../role/role'
import { ADVANCED, ADVANCED_ROLLS, GOLDEN_ROLLS, MISHAP, NORMAL, PRICES, ROLLS } from './cells'

type Route = Training.GridData[]

const COLUMNS = 7
const HEALING = 30 * MINUTE
const LOG_LENGTH = 50
/** How far the cap can rise, by quality. */
const TOP_RISE = 10323

function cellFor(type: number): { id?: number } {
  if (dice.chance(0.1)) return {}
  const cells = Object.entries(tables.training).filter(([, cell]) => cell.type === type)
  const [id] = dice.weighted(cells, ([, { attribuType, quality = 0 }]) =>
    attribuType === MISHAP ? 4 : quality > 3 ? 1 : 3,
  )
  return { id: Number(id) }
}

/** Lays a route on to the last column; in each new column it may go up or down. */
function extended(route: Route, type: number): Route {
  let [column = 1, row = 2] = route.at(-1)!.pos
  const laid = [...route]
  while (column < COLUMNS) {
    laid.push({ pos: [++column, row], ...cellFor(type) })
    const goal = 1 + dice.below(3)
    while (row !== goal) {
      row += Math.sign(goal - row)
      laid.push({ pos: [column, row], ...cellFor(type) })
    }
  }
  return laid
}

/** The route from a landing on, moved back to the first column. The cell underfoot is used up. */
function after(route: Route, steps: number, type: number): Route {
  const back = route[steps]!.pos[0]! - 1
  const rest = route
    .slice(steps)
    .map(({ pos: [column, row], id }, at) => ({ pos: [column! - back, row!], ...(at && id ? { id } : {}) }))
  return extended(rest, type)
}

export const centreOf = state(() => ({
  routes: Object.fromEntries([NORMAL, ADVANCED].map((type) => [type, extended([{ pos: [1, 2] }], type)])),
  logList: [] as Training.DiceLog[],
  injuredList: [] as Training.Injured[],
}))

/** Some rolls lie behind her, one creature each. */
export function veteran(player: Player) {
  centreOf(player).logList = creaturesOf(player)
    .slice(0, 3)
    .map(({ uid }, at) => ({ uid, diceNum: at + 2, hit: false, id: at + 1 }))
}

function payForRoll(player: Player, type: number, chosen: boolean): boolean {
  if (type === NORMAL) return useCount(player, ROLLS, chosen ? PRICES.chosen : [])
  if (chosen) return useCount(player, GOLDEN_ROLLS, PRICES.chosenAdvanced)
  const count = countOf(player, ADVANCED_ROLLS)
  if (count.today > 0) return useCount(player, ADVANCED_ROLLS)
  if (!charge(player, rewards([DIAMONDS, PRICES.extra[count.buy] ?? PRICES.extra.at(-1)!]))) return false
  count.buy += 1
  addCount(player, ADVANCED_ROLLS, 0)
  return true
}

/** Adds to an effort value, as far as its cap. */
export function addEffort(creature: Creature, type: number, amount: number) {
  const effort = creature.effortAttr.find((each) => each.type === type)
  const value = effort?.value ?? 0
  if (effort)
    effort.value = Math.max(value, Math.min(value + amount, effortCap(servedTables, creature, type)))
}

function train(creature: Creature, { type, attribu: [attribute = 0, amount = 0] }: Rows['training']) {
  if (type === NORMAL) return addEffort(creature, attribute, amount)
  const effort = creature.effortAttr.find((each) => each.type === attribute)
  const top = numbersOf(servedTables, TOP_RISE)[tables.card[creature.id]!.quality - 1] ?? 0
  if (effort) effort.limitAdd = Math.min(top, (effort.limitAdd ?? 0) + amount)
}

export const messages: Handlers = {
  'Training.MsgTrainingDataReq'(player) {
    const { routes, logList, injuredList } = centreOf(player)
    player.send('Training.MsgTrainingDataRsp', {
      ...{ type: NORMAL, diceNum: logList.at(-1)?.diceNum ?? 0, logList, injuredList },
      ...{ lowGridList: routes[NORMAL], highGridList: routes[ADVANCED] },
    })
  },

  'Training.MsgTrainingDiceReq'(player, { uid, type, diceNum: chosen }) {
    const centre = centreOf(player)
    const [creature, route] = [creatureOf(player, uid), centre.routes[type]]
    const isOpen = type === NORMAL || roleOf(player).trainerlv > 1
    if (!creature || !route || !isOpen || centre.injuredList.some((each) => each.uid === uid))
      return player.refuse()
    if (chosen !== undefined && (chosen < 1 || chosen > 6)) return player.refuse()
    if (!payForRoll(player, type, !!chosen)) return
    const diceNum = chosen ?? 1 + dice.below(6)
    const { id } = route[diceNum]!
    const cell = tables.training[id ?? 0]
    const hit = cell?.attribuType === MISHAP && dice.chance(0.7)
    if (cell && cell.attribuType !== MISHAP) grow(player, creature, () => train(creature, cell))
    const log = { uid, diceNum, hit, ...(id && { id }) }
    const injured = hit ? { uid, recover: now() + HEALING, delay: HEALING } : undefined
    if (injured) centre.injuredList.push(injured)
    centre.logList = [...centre.logList, log].slice(-LOG_LENGTH)
    centre.routes[type] = after(route, diceNum, type)
    player.send('Training.MsgTrainingDiceRsp', { type, gridList: centre.routes[type], log, injured })
  },

  // Whoever has healed meanwhile goes for free.
  'Training.MsgTrainingTreatReq'(player, { uidList }) {
    const centre = centreOf(player)
    const treated = centre.injuredList.filter(({ uid }) => uidList.includes(uid))
    const paying = treated.filter(({ recover }) => recover > now()).length
    if (paying && !charge(player, PRICES.treatment, paying)) return
    centre.injuredList = centre.injuredList.filter((each) => !treated.includes(each))
    player.send('Training.MsgTrainingTreatRsp', { injuredList: centre.injuredList })
  },
}
