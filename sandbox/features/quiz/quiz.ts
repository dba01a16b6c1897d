/*
 * Runs a daily quiz of two papers, the second open only to those who pass the first. All progress
 * lies in the player's `Sitting`: `ask` puts a question into `open`, an answer takes it out,
 * counts it and stores a `result`, and the next `ask` draws another. Paying to remove a wrong
 * answer works on the open question, while changing the score works only on a failed first paper.
 * A request that does not fit the state is refused or answered with what was already sent.
 */
import type { Exam } from '../../../src/protocol'
import { imageRow } from '../../art/figures'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { daily, type Player } from '../../player'
import { COINS, DIAMONDS, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'
import { charge, give } from '../item/goods'
import { aboutCreature, aboutSkill, type Question } from './questions'

const [FIRST_PAPER, COMPETITION] = [1, 2]
const QUESTIONS = 5
/**
 * Three right answers of five make 60, which is just a pass.
 */
const POINTS = 20
const PASS_MARK = 60
export const [REMOVAL_PRICE, BRIBE_PRICE] = [10, 50]
const [OPEN, OVER] = [0, 3]
const BRIBE = 2
const [UNSEEN, CAUGHT] = [1, 2]

const PRIZES = {
  [FIRST_PAPER]: { ItemId: COINS, ItemCount: 2000 },
  [COMPETITION]: { ItemId: DIAMONDS, ItemCount: 10 },
}

export const tables: Tables = {
  examReward: rows(2 * QUESTIONS, (id) => ({ type: id > QUESTIONS ? COMPETITION : FIRST_PAPER })),
  configvalue: {
    10251: { content: `0|${BRIBE_PRICE}` },
    10252: { content: String(PASS_MARK) },
    10253: { content: String(REMOVAL_PRICE) },
  },
  image: { 41007: imageRow('146-2') },
}

interface Sitting {
  paper: number
  answered: number
  scores: number
  /** The question that waits for its answer. */
  open?: (Question & { removed?: number }) | undefined
  /** Told again to whoever has not heard it. */
  result?: Exam.MsgSelectAnswerRsp
  caught?: boolean
}

/**
 * Being daily, it starts again on the first paper with each new day, and an unanswered question or
 * a failed score goes with the old one.
 */
export const sittingOf = daily((): Sitting => ({ paper: FIRST_PAPER, answered: 0, scores: 0 }))

/**
 * A passed first paper is neither failed nor over. It stays at five answers until `ask` turns it
 * into the competition.
 */
const hasFailed = ({ paper, answered, scores }: Sitting) =>
  paper === FIRST_PAPER && answered === QUESTIONS && scores < PASS_MARK
const isOver = (sitting: Sitting) =>
  hasFailed(sitting) || (sitting.paper === COMPETITION && sitting.answered === QUESTIONS)

function pushStatus(player: Player) {
  player.send('Exam.MsgCheckStatusRsp', { status: isOver(sittingOf(player)) ? OVER : OPEN })
}

export const midnight = pushStatus

/** A quiz that was cut off goes on where it stood. */
function ask(player: Player) {
  const sitting = sittingOf(player)
  if (isOver(sitting)) return player.refuse()
  // Reached with five answers only after a pass, because `isOver` has already turned the other
  // cases away.
  if (sitting.answered === QUESTIONS) Object.assign(sitting, { paper: COMPETITION, answered: 0, scores: 0 })
  // A question still open is sent again unchanged, so asking twice cannot swap a hard question for
  // another.
  sitting.open ??= sitting.paper === FIRST_PAPER ? aboutCreature() : aboutSkill()
  const { questionType, rightId, answer } = sitting.open
  player.send('Exam.MsgQuestionRsp', {
    type: sitting.paper,
    questionNum: sitting.answered + 1,
    questionType,
    rightId,
    answer,
  })
}

/** A new day's quiz takes the place of the old one, so what is still asked of that one begins it. */
const isFresh = ({ paper, answered, open }: Sitting) => paper === FIRST_PAPER && !answered && !open

function tellResult(player: Player) {
  const { answered, scores, paper, result } = sittingOf(player)
  if (!result) return player.refuse()
  if (answered === QUESTIONS) {
    pushStatus(player)
    player.send('Exam.MsgScoresRsp', { scores, type: paper })
  }
  player.send('Exam.MsgSelectAnswerRsp', result)
}

export const messages: Handlers = {
  'Exam.MsgCheckStatusReq': pushStatus,
  'Exam.MsgStartExamReq': ask,
  'Exam.MsgNextQuestionReq': ask,

  'Exam.MsgSelectAnswerReq'(player, { pos }) {
    const sitting = sittingOf(player)
    // This must come before the check for an open question: a fresh sitting has neither a question
    // nor a result, and `tellResult` would refuse it.
    if (isFresh(sitting)) return ask(player)
    if (!sitting.open) return tellResult(player)
    const { questionType, answer, rightPos } = sitting.open
    const prize = pos === rightPos ? PRIZES[sitting.paper] : undefined
    // Closing the question before anything is given means that a repeated answer falls through to
    // `tellResult` and earns no second prize.
    sitting.open = undefined
    sitting.answered += 1
    if (prize) {
      sitting.scores += POINTS
      give(player, prize.ItemId, prize.ItemCount)
    }
    // A `pos` of 0 stays 0 and counts as wrong. Any other is reported as the right position, not
    // as the one the player chose.
    const shown = { questionType, answer: answer[rightPos - 1]!, selectedAnswer: pos && rightPos }
    sitting.result = { status: !!prize, ...shown, ...prize }
    tellResult(player)
  },

  'Exam.MsgCheatReq'(player) {
    const { open } = sittingOf(player)
    if (!open) return player.refuse()
    // Only the first removal for a question is charged. Asking again tells the same position for
    // free, and a failed charge leaves the question whole.
    if (!open.removed && !charge(player, rewards([DIAMONDS, REMOVAL_PRICE]))) return
    open.removed ??= dice.pick([1, 2, 3, 4].filter((pos) => pos !== open.rightPos))
    player.send('Exam.MsgCheatRsp', { pos: open.removed })
  },

  'Exam.MsgModifyScoresReq'(player, { modify }) {
    const sitting = sittingOf(player)
    // Each failed paper can be changed once: a success lifts the score to 60, so it no longer
    // counts as failed, and getting caught sets `caught`.
    if (!hasFailed(sitting) || sitting.caught) return player.refuse()
    if (modify === BRIBE && !charge(player, rewards([DIAMONDS, BRIBE_PRICE]))) return
    // A bribe is never caught; changing the score without one is caught half the time and drops it
    // to 0.
    sitting.caught = modify !== BRIBE && dice.chance(0.5)
    sitting.scores = sitting.caught ? 0 : PASS_MARK
    // Sent after the score has changed, so it says OPEN after a success and OVER after being
    // caught.
    pushStatus(player)
    player.send('Exam.MsgModifyScoresRsp', {
      status: sitting.caught ? CAUGHT : UNSEEN,
      scores: sitting.scores,
    })
  },
}
