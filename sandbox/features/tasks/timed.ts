import { measure } from '../../deeds'
import { type Activities, isOpen, windowOf } from '../activity/activities'
import { type Prizes, prizes } from '../activity/prizes'
import { AIMS, type Aim, numbered, taskFor } from './aims'
import type { Task, Tasks } from './tasks'

const TIMED = 10369
const [ON_THE_ROAD, IN_TOWN] = [21, 22]

const errand = (type: number, aim: Aim, goal: number, gift: Prizes): Task => ({
  ...taskFor(type, aim, goal, prizes(gift)),
  progress: (player) => measure(player, aim.progress, windowOf(TIMED).start),
  open: () => isOpen(TIMED),
})

export const tasks: Tasks = numbered(1611101, [
  errand(ON_THE_ROAD, AIMS.stage, 50, { diamonds: 60, largeTonic: 3, coins: 20_000 }),
  errand(ON_THE_ROAD, AIMS.battles, 10, { diamonds: 40, whetstone: 30 }),
  errand(ON_THE_ROAD, AIMS.quick, 5, { diamonds: 80, core: 5, chest: 1 }),
  errand(IN_TOWN, AIMS.spending, 200, { stardust: 40, mint: 5, coins: 10_000 }),
  errand(IN_TOWN, AIMS.training, 15, { tonic: 30, blueStandIn: 1 }),
  errand(IN_TOWN, AIMS.shopping, 5, { diamonds: 50, giftBox: 1 }),
])

export const activities: Activities = { [TIMED]: { rows: [{ cond: [0, ON_THE_ROAD, IN_TOWN], reward: [] }] } }
