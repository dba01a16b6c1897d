/*
 * Makes the quiz questions and the words they are asked with. A creature or a skill is drawn at
 * random, its right value is set against a pool of wrong ones, and `offer` mixes them into the
 * answers. Nothing is kept here, so the caller must hold on to a question until it is answered.
 */
import { dice } from '../../dice'
import { type Tables, words } from '../../tables'
import { SKILLS } from '../battle/skills'
import { card } from '../elves/species'

/** The kinds of question. */
const [NAME, ELEMENT, EGG_GROUP, POWER] = [1, 2, 3, 5]
/**
 * These match the eight and six names in rows 10357 and 10358 below; change them together.
 */
const [ELEMENTS, EGG_GROUPS] = [8, 6]
const POWER_STEPS = [-30, -20, -10, 10, 20, 30]

export const tables: Tables = {
  exam: {
    [NAME]: { describe: words('这是哪只精灵？', 'Which creature is this?', '이 정령은 누구일까요?') },
    [ELEMENT]: {
      describe: words('这只精灵是什么属性？', 'What type is this creature?', '이 정령의 속성은 무엇일까요?'),
    },
    [EGG_GROUP]: {
      describe: words(
        '这只精灵属于哪个蛋组？',
        'Which egg group is this creature in?',
        '이 정령의 알 그룹은 무엇일까요?',
      ),
    },
    [POWER]: {
      describe: words(
        '这个技能的威力是多少？',
        'How much power does this skill have?',
        '이 스킬의 위력은 얼마일까요?',
      ),
    },
  },
  configvalue: {
    10357: {
      content: words(
        '火|水|叶|电|岩|风|光|夜',
        'Fire|Water|Leaf|Spark|Stone|Wind|Light|Night',
        '불|물|풀|전기|바위|바람|빛|밤',
      ),
    },
    10358: {
      content: words(
        '原野|水域|天空|草木|矿石|幻灵',
        'Field|Water|Sky|Plant|Mineral|Spirit',
        '들판|물가|하늘|초목|광물|환령',
      ),
    },
  },
}

export interface Question {
  questionType: number
  /** The picture or the skill that is shown. */
  rightId: number
  answer: number[]
  /** From 1. */
  rightPos: number
}

/**
 * The inner shuffle chooses which three wrong values are used, the outer one where the right value
 * lands. `wrong` needs at least three values and must not contain `right`.
 */
function offer(questionType: number, rightId: number, right: number, wrong: number[]): Question {
  const answer = dice.shuffled([right, ...dice.shuffled(wrong).slice(0, 3)])
  return { questionType, rightId, answer, rightPos: answer.indexOf(right) + 1 }
}

const upTo = (last: number) => Array.from({ length: last }, (_, at) => at + 1)

export function aboutCreature(): Question {
  const species = Object.keys(card).map(Number)
  const id = dice.pick(species)
  const { attribute = [1], egg = 1 } = card[id]!
  const [questionType, right, all] = dice.pick<[number, number[], number[]]>([
    [NAME, [id], species],
    [ELEMENT, attribute, upTo(ELEMENTS)],
    [EGG_GROUP, [egg], upTo(EGG_GROUPS)],
  ])
  // With the types [2, 5], 2 is the right answer and 5 is not offered at all, since it would be
  // true as well.
  return offer(
    questionType,
    id,
    right[0]!,
    all.filter((value) => !right.includes(value)),
  )
}

export function aboutSkill(): Question {
  // The lowest step is -30, so a power above 30 keeps the wrong answers above zero: 40 gives 10,
  // 20, 30, 50, 60 and 70.
  const [id, { power }] = dice.pick(Object.entries(SKILLS).filter(([, skill]) => skill.power > 30))
  return offer(
    POWER,
    Number(id),
    power,
    POWER_STEPS.map((step) => power + step),
  )
}
