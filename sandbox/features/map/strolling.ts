import type { Scene } from '../../../src/protocol'
import { Dice } from '../../art/dice'
import { city } from '../../art/world/city'
import { after } from '../../clock'
import { allPlayers } from '../../player'
import { tables } from '../../tables'
import { roleOf } from '../role/role'
import { ENTER, LEAVE, MOVE } from './presence'
import { CITY, type Stroller, strollers } from './strollers'
import { type Cell, wayBetween } from './way'

/** Seconds between two reports of a walker, and the cells that it has walked since. */
const INTERVAL = 0.5
const CELLS = 4

const dice = new Dice(7)
const citizens = strollers.filter(({ sceneId }) => sceneId === CITY)
const { gate, born } = city.places
const places = Object.values(city.places.folk).map(([x, y]): Cell => [x, y + 2])
const goals: Cell[] = [gate, ...places]

/** Where players arrive or talk to somebody, and before that, nobody stands about, or names would lie on names. */
const isKeptFree = ([x, y]: Cell) =>
  (Math.abs(x - born[0]) < 5 && Math.abs(y - born[1]) < 5) ||
  Object.values(tables.npc).some(
    ({ mapID, location: [at, behind] = born, fakepoint: [from] = [at] }) =>
      mapID === CITY &&
      x > Math.min(at, from) - 4 &&
      x < Math.max(at, from) + 4 &&
      y >= behind &&
      y < behind + 9,
  )

/** A free cell beside the goal or another place, so that few stand in each other's place. The gate is met exactly. */
function near(goal: Cell): Cell {
  if (goal === gate) return goal
  let [x, y] = goal
  for (let tries = 0; tries < 40; tries++) {
    const cell: Cell = [x + dice.below(17) - 8, y + dice.below(7) - 2]
    if (!city.isBlocked(...cell) && !isKeptFree(cell)) return cell
    ;[x, y] = dice.pick(places)
  }
  return goal
}

/** One step of a trainer through the city; gives what the others see of it. */
function step(stroller: Stroller): number | undefined {
  if (stroller.way.length > 0) {
    stroller.cell = stroller.way.splice(0, CELLS).at(-1)!
    if (stroller.way.length === 0) stroller.rest = 4 + dice.below(24)
    return MOVE
  }
  if (stroller.rest-- > 0) return undefined
  if (stroller.away) {
    stroller.away = false
    stroller.way = wayBetween(city, gate, near(dice.pick(places)))
    return ENTER
  }
  if (stroller.cell[0] === gate[0] && stroller.cell[1] === gate[1]) {
    stroller.away = true
    stroller.rest = 20 + dice.below(40)
    return LEAVE
  }
  stroller.way = wayBetween(city, stroller.cell, near(dice.pick(goals)))
  return undefined
}

/** The city stands still while nobody looks. */
let awake = false

function stroll() {
  const watching = allPlayers().filter((player) => player.online && roleOf(player).scene?.id === CITY)
  awake = watching.length > 0
  if (!awake) return
  after(INTERVAL, stroll)
  const list = citizens.flatMap((stroller): Scene.RoleState[] => {
    const opt = step(stroller)
    return opt ? [{ opt, sceneId: CITY, role: roleIn(stroller) }] : []
  })
  if (list.length > 0) for (const player of watching) player.send('Scene.MsgRoleStateUpdate', { list })
}

export function wakeCity() {
  if (!awake) after(INTERVAL, stroll)
  awake = true
}

const roleIn = ({ look, cell: [x, y] }: Stroller): Scene.SceneRole => ({
  roleId: look.roleId,
  x,
  y,
  follow: [],
})

export const strollersIn = (sceneId: number) =>
  strollers.filter((stroller) => stroller.sceneId === sceneId && !stroller.away).map(roleIn)
