import { dice } from '../../dice'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { type Activities, admit, isOpen } from '../activity/activities'
import { charge, type Goods, giveAll, reward } from '../item/goods'
import { about, item } from '../item/items'
import { changeRole, roleOf } from '../role/role'
import { AIMS, type Aim, numbered, taskFor } from '../tasks/aims'
import { isDone, markDone, pushTasks, type Tasks, taskProgress } from '../tasks/tasks'
import { FESTIVAL } from './goods'

const BLESS_BAG = 10379
const [TASK, THRESHOLD, PRIZE] = [1, 2, 3]
const BLESSING = 1811801
const FIRST_TASK = 1811811
/** No page of tasks lists this type. */
const TASK_TYPE = 118
const NEEDED = 200
const PRIZES = [88, 88, 88, 128, 128, 188, 288, 888]

const LANTERNS: Aim = {
  name: words('巧手', 'Nimble Fingers', '손재주'),
  text: words('在嘉年华制作${str0}次', 'Make ${str0} carnival lanterns', '카니발에서 ${str0}회 제작'),
  icon: 'lantern-7',
  progress: 'Activity.MsgMakepActYXCrazePropReq',
  from: 16,
}
const CHORES: [Aim, goal: number, blessing: number][] = [
  [LANTERNS, 3, 60],
  [AIMS.battles, 5, 50],
  [AIMS.training, 5, 30],
  [AIMS.quick, 1, 30],
  [AIMS.shopping, 3, 30],
]

const blessingOf = (player: Player) => roleOf(player).yuanxiaoblesspoint
const bless = (player: Player, by: number) =>
  changeRole(player, { yuanxiaoblesspoint: blessingOf(player) + by })

export const goods: Goods = {
  blessing: {
    is: (id) => id === BLESSING,
    held: blessingOf,
    give: (player, _id, count) => bless(player, count),
    take: (player, _id, count) => bless(player, -count),
  },
}

export const tables: Tables = {
  item: {
    [BLESSING]: item(
      'SMALLITEM',
      4,
      'star-7',
      ['祝福', 'Blessings', '축복'],
      about(
        '集满即可打开福袋。',
        'Enough of them open the lucky bag.',
        '가득 모으면 복주머니를 열 수 있어요.',
      ),
    ),
  },
}

export const tasks: Tasks = numbered(
  FIRST_TASK,
  CHORES.map(([aim, goal, blessing]) => ({
    ...taskFor(TASK_TYPE, aim, goal, rewards([BLESSING, blessing])),
    daily: true,
  })),
)

const push = (player: Player) =>
  player.send('Activity.MsgGetActYXBlessBagInfoRsp', { point: Math.max(0, NEEDED - blessingOf(player)) })

export const activities: Activities = {
  [BLESS_BAG]: {
    ...FESTIVAL,
    rows: [
      ...Object.entries(tasks).map(([id, { reward }]) => ({ cond: [TASK, 0, Number(id)], reward })),
      { cond: [THRESHOLD, NEEDED], reward: [] },
      { cond: [PRIZE, Math.max(...PRIZES)], reward: [] },
    ],
  },
}

export function newcomer(player: Player) {
  roleOf(player).yuanxiaoblesspoint = NEEDED
}

/** These tasks have no button: they pay as soon as they are done. */
export function settled(player: Player) {
  if (!isOpen(BLESS_BAG)) return
  for (const [key, { goal, reward }] of Object.entries(tasks)) {
    const id = Number(key)
    if (isDone(player, id) || taskProgress(player, id) < goal) continue
    markDone(player, id)
    giveAll(player, reward)
    pushTasks(player)
    push(player)
  }
}

export const messages: Handlers = {
  'Activity.MsgGetActYXBlessBagInfoReq': push,
  'Activity.MsgGetActYXBlessBagRwdReq'(player) {
    if (!admit(player, BLESS_BAG) || !charge(player, rewards([BLESSING, NEEDED]))) return
    reward(player, rewards([DIAMONDS, dice.pick(PRIZES)]))
    push(player)
  },
}

export const i18n: Texts = {
  1003997: [
    '集满${str0}祝福即可打开福袋',
    'The bag opens at ${str0} blessings',
    '축복 ${str0}개를 모으면 열려요',
  ],
  1003998: ['还差${str0}', '${str0} more to go', '${str0}개 남음'],
  1003999: [
    '完成每日任务收集祝福，每${str0}点可打开一次福袋，最多可得${str1}钻石。',
    'Gather blessings with the daily tasks. Every ${str0} open a bag with up to ${str1} diamonds inside.',
    '일일 임무로 축복을 모으세요. ${str0}개마다 최대 ${str1} 다이아가 든 복주머니를 엽니다.',
  ],
}
