import { type Rows, type Tables, type Words, words } from '../../tables'
import { Align } from './targets'

export type Step = Rows['guidestep']
export type Lesson = Omit<Rows['guide'], 'step'> & { steps: Step[] }

export const Trigger = {
  always: 1,
  taskUnderWay: 2,
  taskComplete: 3,
  afterGuide: 4,
  idle: 7,
  fromLevel: 8,
  belowLevel: 9,
}

interface Speaker {
  npcname: Words
  girlpng: string
  /** 2 stands at the right, and looks left. */
  facing: 1 | 2
}

export const DOCTOR: Speaker = {
  npcname: words('灯芯博士', 'Doctor Wick', '윅 박사'),
  girlpng: 'm3',
  facing: 1,
}
/** Where he would hide the player's creature. */
export const DOCTOR_AT_RIGHT: Speaker = { ...DOCTOR, facing: 2 }
export const RIVAL: Speaker = { npcname: words('尼克', 'Nick', '닉'), girlpng: 'm7', facing: 2 }
export const RANGER: Speaker = {
  npcname: words('巡林员海伦', 'Ranger Helen', '순찰대원 헬렌'),
  girlpng: 'f42',
  facing: 2,
}

/** Where a card stands: its lower edge in the design, and what it keeps to. */
type Place = [y: number, widget: number]
const FOOT: Place = [40, Align.low]

function card(
  { facing, ...who }: Speaker,
  chat: Words,
  [y, widget]: Place,
  height: number,
  scale: number,
): Step {
  return {
    ...who,
    chat,
    dialog: facing,
    dialogpos: [24, y],
    dialogsize: [672, height],
    talkpos: [32, 42],
    dialogwidget: widget,
    girl: facing,
    girlpos: [facing === 1 ? 150 : 570, y + height - 16],
    girlscale: scale,
    girlwidget: widget,
  }
}

/** Words that a tap anywhere ends. */
export const talk = (speaker: Speaker, chat: Words, place = FOOT): Step => ({
  ...card(speaker, chat, place, 220, 50),
  txtclick: 1,
  eventbg: 1,
  event: 1,
  timetouch: 0.3,
})

/** Words beside something that is to be done. */
export const remark = (speaker: Speaker, chat: Words, place = FOOT): Step =>
  card(speaker, chat, place, 146, 38)

/** Nothing but the target takes a tap, and that tap ends the step. */
export const pointAt = (node: number): Step => ({
  node,
  graybg: 1,
  hand: 1,
  pierce: 1,
  movepicrece: 1,
  event: 1,
})

/** The arrow stands at that side of its point, and points at it. */
export function arrow(side: 'left' | 'right' | 'below' | 'above', distance: number): Step {
  const arrows = { left: 1, right: 2, below: 3, above: 4 }[side]
  // The two level arrows stand off on the side to which they point.
  return { arrows, arrowsdist: arrows <= 2 ? -distance : distance }
}

/** The steps of guide 7 are 701, 702 … */
export function tablesOf(lessons: Record<number, Lesson>): Tables {
  const made: Required<Pick<Tables, 'guide' | 'guidestep'>> = { guide: {}, guidestep: {} }
  for (const [id, { steps, ...row }] of Object.entries(lessons)) {
    const stepId = (at: number) => 100 * Number(id) + at + 1
    made.guide[Number(id)] = { ...row, step: steps.map((_, at) => stepId(at)) }
    for (const [at, step] of steps.entries()) made.guidestep[stepId(at)] = step
  }
  return made
}
