import type { Dungeons } from '../../../src/protocol'
import { ConditionKind, kindsMet, NO_LIMIT, PARTY, TaskStatus } from '../../../src/rules/treasure_hunt'
import { after, MINUTE, now } from '../../clock'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { amountsOf, COINS, DIAMONDS, rewards, rows } from '../../rewards'
import { type Tables, tables as table, words } from '../../tables'
import { creatureOf, creaturesOf } from '../elves/roster'
import { POLISH, SCRAP } from '../gear/equipment_kinds'
import { addCount, type Counts, countOf } from '../item/counts'
import { charge, reward } from '../item/goods'
import { changeRole, roleOf } from '../role/role'
import { descentOf, isSeasonOn } from './season'

export const REFRESHES = 35
const PRICES = [10, 20, 40]
const TASKS = 5
const ELEMENTS = 8

/** By difficulty, from 1. */
const NAMES = [
  words('废弃的地窖', 'The old cellar', '버려진 지하실'),
  words('荧菇小巷', 'Glowcap alley', '빛버섯 골목'),
  words('沉没的集市', 'The sunken market', '가라앉은 시장'),
  words('国王的宝库', 'The king’s vault', '왕의 보물고'),
]

export const counts: Counts = {
  [REFRESHES]: {
    name: words('寻宝刷新', 'task refreshes', '임무 새로고침'),
    daily: 1,
    prices: PRICES,
    pricesIn: ['consume', 44],
  },
}

export const tables: Tables = { dungeontask: rows(NAMES.length, (id) => ({ taskname: NAMES[id - 1]! })) }

const prizeOf = (hard: number) =>
  rewards([COINS, 6000 * hard], [hard % 2 ? SCRAP : POLISH, 3 * hard], [DIAMONDS, 10 * hard])

export const huntOf = state(() => ({ lastId: 0, tasks: [] as Dungeons.HuntTask[] }))

/** Each difficulty above the first adds a condition of another kind. */
function addTask(player: Player, hard: number, element = 1 + dice.below(ELEMENTS)): Dungeons.HuntTask {
  const hunt = huntOf(player)
  const attribute = 1 + (hunt.lastId % 6)
  const task = {
    id: ++hunt.lastId,
    status: TaskStatus.open,
    hardStatus: hard,
    spend: 20 * hard,
    time: 30 * hard,
    reward: amountsOf(prizeOf(hard)),
    attr: [{ id: attribute, count: hard * (attribute === 1 ? 10 : 2) }],
    condition: [
      { id: ConditionKind.element, low: element, high: element },
      { id: ConditionKind.talent, low: 48 + 3 * hard, high: NO_LIMIT },
      { id: ConditionKind.stars, low: hard, high: NO_LIMIT },
    ].slice(0, hard),
    uidList: [],
  }
  hunt.tasks.push(task)
  return task
}

/** New open tasks in place of the old; the others stay. */
function renew(player: Player) {
  const hunt = huntOf(player)
  hunt.tasks = hunt.tasks.filter(({ status }) => status !== TaskStatus.open)
  while (hunt.tasks.length < TASKS) addTask(player, 1 + dice.below(NAMES.length))
}

const pushTasks = (player: Player) =>
  player.send('Dungeons.MsgGetTasksInfoRsp', { task: huntOf(player).tasks })

/** What the player's floor yields, up to what can be held there. */
export function stockUp(player: Player, times = 1) {
  const { treasure, maxtre } = table.dungeonpass[descentOf(player).floor]!
  const held = roleOf(player).treasurehunt
  if (held < maxtre) changeRole(player, { treasurehunt: Math.min(maxtre, held + times * treasure) })
}

export function veteran(player: Player) {
  roleOf(player).treasurehunt = 260
  const uidList = [creaturesOf(player).at(-1)!.uid]
  Object.assign(addTask(player, 1, 8), { status: TaskStatus.finished, endTime: now(), uidList })
  for (const [hard, element] of [
    [1, 2],
    [3, 6],
    [2, 1],
    [4, 3],
  ] as const)
    addTask(player, hard, element)
}

export function midnight(player: Player) {
  stockUp(player, 3)
  if (!huntOf(player).lastId) return
  renew(player)
  pushTasks(player)
}

function canGo(player: Player, { condition }: Dungeons.HuntTask, uids: readonly number[]): boolean {
  const busy = huntOf(player).tasks.flatMap(({ uidList }) => uidList)
  const party = [...new Set(uids)].flatMap((uid) =>
    busy.includes(uid) ? [] : (creatureOf(player, uid) ?? []),
  )
  const met = new Set(party.flatMap((one) => kindsMet(condition, one, table.card[one.id]?.attribute)))
  return (
    party.length === uids.length && party.length > 0 && party.length <= PARTY && met.size === condition.length
  )
}

export const messages: Handlers = {
  'Dungeons.MsgGetTasksInfoReq'(player) {
    if (!huntOf(player).lastId) renew(player)
    pushTasks(player)
  },

  'Dungeons.MsgRefreshTaskReq'(player) {
    if (!isSeasonOn(player)) return
    const count = countOf(player, REFRESHES)
    const free = count.today > 0
    if (!free && !charge(player, rewards([DIAMONDS, PRICES[count.buy] ?? PRICES.at(-1)!]))) return
    if (!free) count.buy += 1
    addCount(player, REFRESHES, free ? -1 : 0)
    renew(player)
    pushTasks(player)
  },

  'Dungeons.MsgAcceptTaskReq'(player, { id, uid }) {
    const task = huntOf(player).tasks.find((task) => task.id === id && task.status === TaskStatus.open)
    const { treasurehunt } = roleOf(player)
    if (!task || treasurehunt < task.spend || !canGo(player, task, uid)) return player.refuse()
    if (!isSeasonOn(player)) return
    const begun = { id, status: TaskStatus.underWay, endTime: now() + task.time * MINUTE, uidList: uid }
    Object.assign(task, begun)
    after(task.time * MINUTE, () => {
      task.status = TaskStatus.finished
      pushTasks(player)
    })
    changeRole(player, { treasurehunt: treasurehunt - task.spend })
    player.send('Dungeons.MsgAcceptTaskRsp', begun)
  },

  'Dungeons.MsgGetTaskRewardReq'(player, { id }) {
    const hunt = huntOf(player)
    const task = hunt.tasks.find((task) => task.id === id && task.status === TaskStatus.finished)
    if (!task) return player.refuse()
    hunt.tasks = hunt.tasks.filter((other) => other !== task)
    const { earned } = descentOf(player)
    for (const { id, count } of task.attr) earned[id] = (earned[id] ?? 0) + count
    reward(player, prizeOf(task.hardStatus))
    pushTasks(player)
  },
}
