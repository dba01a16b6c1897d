import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { watched } from '../../watched'
import { type Prizes, prizes } from '../activity/prizes'
import { claims } from '../item/claims'
import { AIMS, type Aim, numbered, taskFor } from './aims'
import { isDone, markDone, pushTasks, type Task, type Tasks, taskProgress } from './tasks'

const CHAPTER = 11
const FIRST_TASK = 1610611

const { creatures, meadows, stage, level, training, shopping, battles, gifts, quick, spending } = AIMS
const CHAPTERS: { aims: [Aim, goal: number][]; chest: Prizes }[] = [
  {
    aims: [
      [creatures, 1],
      [meadows, 1],
      [stage, 3],
      [training, 1],
      [level, 5],
    ],
    chest: { diamonds: 100, tonic: 20, coins: 10_000 },
  },
  {
    aims: [
      [level, 15],
      [stage, 20],
      [creatures, 5],
      [spending, 100],
      [gifts, 1],
    ],
    chest: { diamonds: 150, glimmoth: 1, stardust: 30, coins: 30_000 },
  },
  {
    aims: [
      [level, 30],
      [stage, 65],
      [training, 10],
      [shopping, 3],
      [gifts, 3],
    ],
    chest: { diamonds: 200, core: 10, purpleStandIn: 1, coins: 50_000 },
  },
  {
    aims: [
      [level, 45],
      [stage, 80],
      [creatures, 20],
      [quick, 5],
      [battles, 30],
    ],
    chest: { diamonds: 300, lamp: 3, giftBox: 1, coins: 80_000 },
  },
  {
    aims: [
      [level, 55],
      [stage, 100],
      [creatures, 30],
      [training, 50],
      [spending, 3000],
    ],
    chest: { diamonds: 500, umbrelle: 1, goldStandIn: 1, coins: 120_000 },
  },
]

const storyOf = state(() => ({ chapter: 1 }))

/** A chapter's first task names the reward of its chest. */
export const tasks: Tasks = numbered(
  FIRST_TASK,
  CHAPTERS.flatMap(({ aims, chest }, at) =>
    aims.map(
      ([aim, goal], i): Task => ({
        ...taskFor(CHAPTER, aim, goal, prizes(i === 0 ? chest : {}), { chapter: at + 1 }),
        open: (player) => storyOf(player).chapter === at + 1,
      }),
    ),
  ),
)

const idsOf = (chapter: number) =>
  Object.entries(tasks).flatMap(([id, { row }]) => (row?.chapter === chapter ? Number(id) : []))

const chests = claims({
  reached: (player, chapter) => idsOf(chapter).every((id) => isDone(player, id)),
  reward: (chapter) => idsOf(chapter)[0],
})

/** These tasks need no claim. */
function complete(player: Player) {
  for (const id of idsOf(storyOf(player).chapter))
    if (taskProgress(player, id) >= tasks[id]!.goal) markDone(player, id)
}

const story = watched(
  (player) => {
    const { chapter } = storyOf(player)
    return { curChapter: chapter, curStatus: chests.status(player, chapter) }
  },
  (player, record) => player.send('TaskDaily.MsgChapterTaskStatusUpdate', record),
)

export function settled(player: Player) {
  complete(player)
  pushTasks(player)
  story.settled(player)
}

export function veteran(player: Player) {
  for (const id of idsOf(1)) markDone(player, id)
  chests.takenOf(player).add(1)
  storyOf(player).chapter = 2
}

export const messages: Handlers = {
  'TaskDaily.MsgGetChapterTaskInfoReq': (player) =>
    player.send('TaskDaily.MsgChapterTaskStatusUpdate', story.asked(player)),
  'TaskDaily.MsgGetChapterTaskRwdReq'(player, { chapter }) {
    if (chests.claim(player, chapter)) storyOf(player).chapter = Math.min(chapter + 1, CHAPTERS.length)
  },
}
