import { expect, test } from 'vitest'
import { DAY } from '../../sandbox/clock'
import { dice } from '../../sandbox/dice'
import { held } from '../../sandbox/features/item/goods'
import { BRIBE_PRICE, REMOVAL_PRICE, sittingOf } from '../../sandbox/features/quiz/quiz'
import { changeRole } from '../../sandbox/features/role/role'
import { COINS, DIAMONDS } from '../../sandbox/rewards'
import { answerLine } from '../../src/view/quiz/exam'
import {
  asked,
  heard,
  inClient,
  inside,
  npc,
  onlyAsked,
  open,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  textOf,
  told,
  until,
  views,
  walkTo,
} from '../play'

const QUIZ = 219
const EVE = npc(3)
const REMOVE = 'Remove a wrong answer'
const chosen = () => asked('Exam.MsgSelectAnswerReq').map(({ pos }) => pos)

async function reply(rightly: boolean) {
  await sees(REMOVE)
  const { rightPos } = sittingOf(player).open!
  await tap(inside(`answer${rightly ? rightPos : (rightPos % 4) + 1}`, 'btnAnswer'))
  await sees(rightly ? 'Correct!' : 'Not quite')
}

async function replyTo(questions: number, rightly: boolean) {
  for (let left = questions; left > 0; left--) {
    await reply(rightly)
    await tap('btnNext')
  }
}

async function failPaper() {
  await open(QUIZ)
  await tap('Start the quiz')
  await replyTo(5, false)
  await sees('0 points', 'btnBack')
}

async function askEve() {
  await walkTo(EVE)
  await tap(EVE)
}

test('the pass mark leads into the second paper; afterwards Eve refuses until the next day', async () => {
  await play('veteran')
  await askEve()
  await sees('Start the quiz', 'btnBack')
  await picture('start')
  const [diamonds, coins] = [held(player, DIAMONDS), held(player, COINS)]
  await tap('Start the quiz')
  await sees('1/5')
  await seesNo('btnBack')
  await tap(REMOVE)
  await tap('OK')
  await sees('ndStrike')
  await picture('one answer removed')
  await tap(REMOVE)
  await tap('OK')
  await told('You can only remove one answer per question')
  await tap(inside(`answer${heard('Exam.MsgCheatRsp')[0]!.pos}`, 'btnAnswer'))
  await sees('Not quite')
  await until('2/5', 11)
  await seesNo('ndCross')

  // The question runs out under the alert.
  await tap(REMOVE)
  await until(() => chosen().length > 1, 61)
  await tap('OK')
  expect(chosen()[1]).toBe(0)
  expect(textOf('txtSolution')).not.toMatch(/^[A-D]\./)
  expect(asked('Exam.MsgCheatReq')).toHaveLength(1)
  await tap('btnNext')
  await replyTo(2, true)
  await reply(true)
  await sees(/See your score/)
  await picture('right')
  await until('Marking your paper…', 11)
  await picture('marking', 0.3)
  await sees('60 points')
  await picture('passed')
  expect([held(player, DIAMONDS), held(player, COINS)]).toEqual([diamonds - REMOVAL_PRICE, coins + 6000])

  await tap('Carry on')
  await sees('Competition paper', '???')
  await picture('a skill')
  await reply(true)
  await seesNo('???')
  await tap('btnNext')
  await replyTo(4, true)
  await sees('100 points')
  await tap('Done')
  await tap(EVE)
  await told('The quiz is over')
  await skip(DAY)
  await tap(EVE)
  await sees('Start the quiz')
})

test.each([
  [0, 'Caught red-handed!', 'Slip away'],
  [0.99, '60 points', 'Carry on'],
])('a changed score, with the roll %d: %s', async (roll, verdict, onward) => {
  await play('veteran')
  await failPaper()
  await picture('failed')
  dice.load(roll)
  await tap('Change the score')
  await sees('Reaching for the pen…')
  await sees(verdict)
  await seesNo('btnBack')
  await tap(onward)
  await seconds(1)
  expect(views().includes('velkariLibrary_sys')).toBe(roll > 0)
})

test('a bribe needs the diamonds, survives a refusal, and is paid once', async () => {
  await play('veteran', { prepare: (player) => changeRole(player, { gold: BRIBE_PRICE - 1 }) })
  const bribe = async () => {
    await tap('Bribe her')
    await tap('OK')
  }
  await failPaper()
  await bribe()
  await told('Not enough diamonds')
  expect(asked('Exam.MsgModifyScoresReq')).toEqual([])
  changeRole(player, { gold: 2 * BRIBE_PRICE })
  spoil('Exam.MsgModifyScoresReq', 'refused')
  await bribe()
  await bribe()
  await seconds(0.5)
  expect(textOf('txtScore')).toBe('60 points')
  expect(held(player, DIAMONDS)).toBe(BRIBE_PRICE)
  await tap('Carry on')
  await sees('???')
  await seesNo('btnHelp')
})

test('a refused answer stops the clock, and the player may leave or choose again', async () => {
  await play('veteran')
  await open(QUIZ)
  await tap('Start the quiz')
  spoil('Exam.MsgSelectAnswerReq', 'refused')
  await tap(inside('answer1', 'btnAnswer'))
  const left = textOf('txtSeconds')
  await seconds(3)
  expect(textOf('txtSeconds')).toBe(left)
  await picture('a question')
  await tap('btnBack')
  await open(QUIZ)
  await tap('Start the quiz')
  await seesNo('btnBack')
  await reply(true)
  const lines = [
    answerLine(1, 1, 1011, 1),
    answerLine(1, 2, 2, 2),
    answerLine(1, 3, 3, 0),
    answerLine(1, 4, 7, 4),
    answerLine(2, 2, 2, 5),
  ]
  expect(lines).toEqual(['A. Wickit', 'B. Water', 'Sky', 'D. 7', '2'])
})

test.each([
  ['unanswered', 'Start the quiz', 'Competition paper'],
  ['lost', 'Bribe her', '60 points'],
] as const)('a bribe is %s with the line: "%s" leads on, and one is paid', async (mishap, button, next) => {
  await play('veteran')
  const diamonds = held(player, DIAMONDS)
  await failPaper()
  spoil('Exam.MsgModifyScoresReq', mishap)
  await tap('Bribe her')
  await tap('OK')
  await reconnect()
  await tap(button)
  if (mishap === 'lost') await tap('OK')
  await sees(next)
  expect(diamonds - held(player, DIAMONDS)).toBe(BRIBE_PRICE)
})

test.skipIf(process.env.NO_BACK)(
  'a paper goes on after lost answers, and nothing is paid twice',
  async () => {
    await play('veteran')
    await open(QUIZ)
    await tap('Start the quiz')
    const [diamonds, coins] = [held(player, DIAMONDS), held(player, COINS)]
    spoil('Exam.MsgCheatReq', 'unanswered')
    const remove = async () => {
      await tap(REMOVE)
      await tap('OK')
    }
    await remove()
    await reconnect()
    expect(asked('Exam.MsgCheatReq')).toHaveLength(1)
    await remove()
    await sees('ndStrike')
    spoil('Exam.MsgSelectAnswerReq', 'unanswered')
    await tap(inside(`answer${sittingOf(player).open!.rightPos}`, 'btnAnswer'))
    await reconnect()
    await sees('Correct!', inside('prize', 'x2000'))
    await tap('btnNext')
    await sees('2/5')
    expect([held(player, DIAMONDS), held(player, COINS)]).toEqual([diamonds - REMOVAL_PRICE, coins + 2000])
  },
)

test('Eve knows that a new day has come, though the world tells it only when asked', async () => {
  await play('veteran', { prepare: (trainer) => Object.assign(sittingOf(trainer), { answered: 5 }) })
  await askEve()
  await told(/quiz is over/)
  onlyAsked('Exam.MsgCheckStatusRsp')
  await skip(DAY)
  await walkTo({ x: 42, y: 58 })
  await inClient((zqx) => zqx.SceneMgr.selectNPC(3))
  await sees('Start the quiz')
})
