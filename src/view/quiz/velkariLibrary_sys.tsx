/*
 * Leads the player through the quiz, from screen to screen, as server messages arrive and
 * countdowns end. A question ends with a tap or when its time is up; its result leads to the next
 * question or, after the last one, to the marking and the score. From the score the player goes on
 * to the competition paper, tries to change a failed score, or leaves. Every change of screen goes
 * through turnTo, which also stops the running countdown. `question`, `score` and `bribed` outlive
 * the screen on which they were set, and later screens read them.
 */
import { call, over, type Running, sequence } from '#engine'
import { type Ending, Pending } from '../../core/component/pending'
import {
  type Amount,
  BtnFace,
  Cost,
  FullView,
  Landscape,
  Plinth,
  spoken,
  type Translated,
  worded,
} from '../../core/kit'
import { DIAMONDS, globals } from '../../global'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, text } from '../../mgrs/code_base/say'
import { type Exam, Proto_MAP } from '../../protocol'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { view_base } from '../view_base'
import {
  answerLine,
  bribePrice,
  COMPETITION,
  FIRST_PAPER,
  nameOfPaper,
  passMark,
  questionsIn,
  removalPrice,
} from './exam'
import { ANSWERS, MARKING, PANEL_HEIGHT, PROGRESS, QUESTION, RESULT, SCORE, START } from './quiz_panels'
import { QuizSkillCard } from './quiz_skill_card'
import { velkariLibrary_btn_unit } from './velkariLibrary_btn_unit'

/**
 * The plinth and the skill card share the middle of the picture; showSubject lets only one of them
 * be seen.
 */
export const layout = (
  <FullView help="didClickRule">
    <node left={0} right={0} top={0} bottom={PANEL_HEIGHT + 8}>
      <Landscape name="library" land="dusk" cover />
      <Plinth name="plinth" size={400} centerX={0} bottom={110} />
      <QuizSkillCard name="skill" centerX={0} centerY={-20} hidden />
      {PROGRESS}
    </node>
    {[START, QUESTION, RESULT, MARKING, SCORE]}
  </FullView>
)

const SCREENS = ['ndStart', 'ndQuestion', 'ndResult', 'ndMarking', 'ndScore'] as const
const OUTCOMES = ['ndPassed', 'ndFailed', 'ndCaught', 'ndFinished'] as const

const MASCOT = 41007
const [RULES_HEADING, RULES] = [1003299, 1003322]
/**
 * The marking can last 2.5 seconds because its countdown isn't written out; a visible one would
 * begin with the fraction.
 */
const [QUESTION_SECONDS, RESULT_SECONDS, MARKING_SECONDS] = [60, 10, 2.5]
/**
 * Positions count from 1, which leaves 0 free to say that the time ran out.
 */
const NO_ANSWER = 0
const [SELF_CHANGE, BRIBE] = [1, 2]
const CAUGHT = 2
const MAY_START = 0

const [RIGHT, WRONG, NEXT_IN, SCORE_IN] = [1003292, 1003294, 1003295, 1003296]
const [SCORE_OF, CAUGHT_TITLE] = [1003297, 1003305]
const [REALLY_REMOVE, REALLY_BRIBE, ONE_REMOVAL, TOO_DEAR] = [1003291, 1003349, 1003307, 1001469]
const POINTS: Translated = ['${str0}分', '${str0} points', '${str0}점']
const NEXT: Translated = ['继续', 'Next', '다음']

/** What is seen before a score. */
interface Suspense {
  animation: number
  words: Translated
}
const MARKED: Suspense = { animation: 13001, words: ['阅卷中……', 'Marking your paper…', '채점 중…'] }
const FORGED: Suspense = {
  animation: 13003,
  words: ['悄悄改分中……', 'Reaching for the pen…', '몰래 고치는 중…'],
}

/** The Bookworm's quiz: two timed papers. The server asks, judges and pays. */
export class velkariLibrary_sys extends view_base {
  private readonly asking = new Pending(this, (how) => this.offerExit(how))
  private readonly choosing = new Pending(this, (how) => this.offerExit(how))
  private readonly removing = new Pending(this)
  /**
   * `bribed` is set as soon as the request goes out, so any ending but an answer takes it back.
   * After a broken line it is unclear whether the change went through, and the next
   * MsgCheckStatusRsp settles it.
   */
  private readonly changing = new Pending(this, (how) => {
    if (how !== 'answered') this.bribed = false
    this.inDoubt = how === 'reconnected'
  })
  private readonly answers = ANSWERS.map((pos) => this.part(`answer${pos}`, velkariLibrary_btn_unit))
  /**
   * Kept so that a late "yes" in a dialog can be checked against what is on show.
   */
  private screen: (typeof SCREENS)[number] = 'ndStart'
  private question: Exam.MsgQuestionRsp | undefined
  private score: Exam.MsgScoresRsp = { scores: 0, type: FIRST_PAPER }
  private prize: Amount | undefined
  private caught = false
  /**
   * One removal for each question: set by the server's answer, cleared by the next question.
   */
  private removed = false
  /**
   * Once the bribe is answered this stays true: later scores show without suspense, and the help
   * button is gone during questions.
   */
  private bribed = false
  /** The line broke over a change of the score. */
  private inDoubt = false
  private suspense = MARKED
  private countdown: Running | undefined

  override initWidget(): void {
    this.addStateLister((question) => this.showQuestion(question), 'MsgQuestionRsp')
    this.addStateLister((result) => this.showResult(result), 'MsgSelectAnswerRsp')
    this.addStateLister(({ pos }) => this.strikeOut(pos), 'MsgCheatRsp')
    // Only stored here; the score shows when the player leaves the last result.
    this.addStateLister((score) => {
      this.score = score
    }, 'MsgScoresRsp')
    // `caught` and `score` have to be set before markPaper, which after a bribe shows the score
    // straight away. The message brings only the points, so the paper's type is kept from the old
    // score.
    this.addStateLister(({ status, scores }) => {
      this.caught = status === CAUGHT
      this.score = { ...this.score, scores }
      this.markPaper()
    }, 'MsgModifyScoresRsp')
    this.addStateLister(({ status }) => {
      if (this.inDoubt && status === MAY_START) this.turnTo('ndStart')
      this.inDoubt = false
    }, 'MsgCheckStatusRsp')
    this.part('library', Landscape).showLand(`${globals.ResNetPath}quiz/library`)
    this.write('txtTitle', text(nameOfPaper(FIRST_PAPER)))
    this.part('plinth', Plinth).showSilhouette(MASCOT)
    this.turnTo('ndStart')
  }

  didClickStartBtn(): void {
    this.asking.ask(Proto_MAP.Exam.MsgStartExamReq, {})
  }

  didClickRule(): void {
    openRules(RULES_HEADING, RULES)
  }

  // A question

  private showQuestion(question: Exam.MsgQuestionRsp): void {
    const { type: paper, questionNum, questionType, rightId, answer } = question
    const { getConfigRealStr, setTxtOutLine } = zqx.CodeBase
    this.question = question
    this.removed = false
    // Also stops the countdown of the screen before, ahead of the new one below.
    this.turnTo('ndQuestion')
    this.write('txtTitle', text(nameOfPaper(paper)))
    this.showSubject(paper === COMPETITION)
    // The power is what the competition paper asks for, so it stays masked until the result.
    if (paper === COMPETITION) this.part('skill', QuizSkillCard).show(rightId, '???')
    else this.part('plinth', Plinth).showSilhouette(rightId)
    this.write('txtNumber', `${questionNum}/${questionsIn(paper)}`)
    this.write('rtQuestion', setTxtOutLine(getConfigRealStr(Config('exam')?.[questionType], 'describe')))
    this.part('removalPrice', Cost).show({ id: DIAMONDS, count: removalPrice() })
    for (const [at, cell] of this.answers.entries()) {
      // With three answers the cells at 0 to 2 are active and the fourth is switched off.
      cell.node.active = at < answer.length
      cell.initData(at, {
        line: answerLine(paper, questionType, answer[at] ?? 0, at + 1),
        choose: () => this.choose(at + 1),
      })
    }
    this.countDown(
      QUESTION_SECONDS,
      (left) => this.write('txtSeconds', left),
      () => {
        this.write('txtSeconds', '')
        this.choose(NO_ANSWER)
      },
    )
  }

  /** Not guarded: after an answer that never comes back the player may choose again. */
  private choose(pos: number): void {
    // Without this the clock could run out after a tap and send NO_ANSWER on top of the choice.
    this.stopCountdown()
    this.choosing.send(Proto_MAP.Exam.MsgSelectAnswerReq, { pos })
  }

  didClickHelp(): void {
    const { question } = this
    this.confirm(REALLY_REMOVE, removalPrice(), () => {
      // The dialog may be confirmed after the time ran out or another question came; the player
      // must not pay for a question that is gone.
      if (this.screen !== 'ndQuestion' || this.question !== question) return
      if (this.removed) refuse(ONE_REMOVAL)
      else if (this.canPay(removalPrice())) this.removing.ask(Proto_MAP.Exam.MsgCheatReq, {})
    })
  }

  private strikeOut(pos: number): void {
    this.removed = true
    this.answers[pos - 1]?.strikeOut()
  }

  // Its result

  private showResult({
    status,
    questionType,
    answer,
    selectedAnswer,
    ItemId,
    ItemCount = 0,
  }: Exam.MsgSelectAnswerRsp): void {
    if (!this.question) return
    const { type: paper, rightId } = this.question
    this.turnTo('ndResult')
    if (paper === COMPETITION) this.part('skill', QuizSkillCard).show(rightId, answer)
    else this.part('plinth', Plinth).showImage(rightId)
    this.write('txtVerdict', text(status ? RIGHT : WRONG))
    this.part('txtVerdict').color = textColor.onPage[status ? 'enough' : 'short']
    this.write('txtSolution', answerLine(paper, questionType, answer, selectedAnswer))
    // Only a right answer that brings an item has a prize. Otherwise the cell is hidden, as it
    // could still hold the prize of an earlier question.
    this.prize = status && ItemId ? { id: ItemId, count: ItemCount } : undefined
    this.shown('prize', !!this.prize)
    if (this.prize) {
      const click = () => this.didClickLookDes()
      this.part('prize', common_itemicon_unit).setData({ ...this.prize, isShowSymbol: true, click })
    }
    const caption = this.isLastQuestion ? SCORE_IN : NEXT_IN
    this.countDown(
      RESULT_SECONDS,
      (left) => this.write('txtNext', text(caption, left)),
      () => this.didClickNext(),
    )
  }

  didClickLookDes(): void {
    if (this.prize) zqx.CodeBase.openItemView(this.prize)
  }

  private get isLastQuestion(): boolean {
    // The length of a paper is its number of reward rows: with 10 rows, question 10 is the last.
    return !!this.question && this.question.questionNum >= questionsIn(this.question.type)
  }

  didClickNext(): void {
    // This runs on a tap and at the end of the countdown; stopping the clock keeps a tap from
    // being followed by a second step.
    this.stopCountdown()
    // Replaces the countdown's caption, which would otherwise stand still at its last number while
    // the next question is on its way.
    this.part('btnNext', BtnFace).show('gold', NEXT)
    if (this.isLastQuestion) this.markPaper()
    else this.asking.ask(Proto_MAP.Exam.MsgNextQuestionReq, {})
  }

  // The score

  private markPaper(): void {
    // Called after the last question and after each change of the score. The skill card may still
    // be up from a competition question, so the mascot's plinth has to be brought back.
    this.showSubject(false)
    this.part('plinth', Plinth).showImage(MASCOT)
    if (this.bribed) return this.showScore()
    this.turnTo('ndMarking')
    this.write('txtMarking', spoken(this.suspense.words))
    const animation = zqx.ResMgr.createAnimById(this.suspense.animation, 1, () => animation.destroy())
    this.part('ndMarkingAnim').addChild(animation)
    this.countDown(
      MARKING_SECONDS,
      () => {},
      () => this.showScore(),
    )
  }

  /**
   * The order matters: being caught outweighs everything, and the competition paper has no pass
   * mark. In the first paper a score equal to the pass mark passes.
   */
  private get outcome(): (typeof OUTCOMES)[number] {
    if (this.caught) return 'ndCaught'
    if (this.score.type === COMPETITION) return 'ndFinished'
    return this.score.scores >= passMark() ? 'ndPassed' : 'ndFailed'
  }

  private showScore(): void {
    const { scores, type } = this.score
    this.turnTo('ndScore')
    this.write('txtScoreTitle', this.caught ? text(CAUGHT_TITLE) : text(SCORE_OF, text(nameOfPaper(type))))
    this.write('txtScore', worded(POINTS, scores))
    this.part('bribePrice', Cost).show({ id: DIAMONDS, count: bribePrice() })
    for (const outcome of OUTCOMES) this.shown(outcome, outcome === this.outcome)
  }

  didClickGetNewBtn(): void {
    if (this.score.type === COMPETITION) return this.close()
    // A forged first paper must not leave its words and animation for the marking of the
    // competition paper.
    this.suspense = MARKED
    this.asking.ask(Proto_MAP.Exam.MsgNextQuestionReq, {})
  }

  didClickGoGoBtn(): void {
    this.close()
  }

  didClickXgBtn(): void {
    // The forging scene is set only if the request went out; markPaper plays it when the answer
    // comes.
    if (this.changing.ask(Proto_MAP.Exam.MsgModifyScoresReq, { modify: SELF_CHANGE })) this.suspense = FORGED
  }

  didClickHlBtn(): void {
    this.confirm(REALLY_BRIBE, bribePrice(), () => {
      // Checked again after the dialog, since the score may have changed while it was open.
      if (this.outcome !== 'ndFailed' || !this.canPay(bribePrice())) return
      if (this.changing.ask(Proto_MAP.Exam.MsgModifyScoresReq, { modify: BRIBE })) this.bribed = true
    })
  }

  // For all screens

  /** A paper that has begun can't be left. */
  private turnTo(screen: (typeof SCREENS)[number]): void {
    this.screen = screen
    this.stopCountdown()
    for (const each of SCREENS) this.shown(each, each === screen)
    this.shown('ndProgress', screen === 'ndQuestion')
    this.shown('btnHelp', screen === 'ndStart' || (screen === 'ndQuestion' && !this.bribed))
    // On the other screens the way back appears only when offerExit brings it up after a refusal.
    this.shown('btnBack', screen === 'ndStart' || (screen === 'ndScore' && this.outcome === 'ndFailed'))
  }

  /** What the server refuses now it may always refuse. */
  private offerExit(how: Ending): void {
    if (how === 'refused') this.shown('btnBack', true)
  }

  private showSubject(isSkill: boolean): void {
    this.shown('skill', isSkill)
    this.shown('plinth', !isSkill)
  }

  /** On the frame clock; `show` gets the whole seconds that are left. */
  private countDown(seconds: number, show: (left: number) => void, end: () => void): void {
    // Shows the full number first, because rounding down drops it almost at once: a hundredth into
    // 60 seconds, 59.4 becomes 59.
    show(seconds)
    const running = over(seconds, () => (share) => show(Math.floor(seconds * (1 - share))))
    // Ticking and ending are one action, so stopping it also calls off `end`.
    this.countdown = this.node.runAction(sequence(running, call(end)))
  }

  private stopCountdown(): void {
    if (this.countdown) this.node.stopAction(this.countdown)
    this.countdown = undefined
  }

  private confirm(question: number, price: number, yes: () => void): void {
    zqx.ViewMgr.showAlert({
      title: text(1002412),
      describe: text(question, price),
      sureText: text(1002425),
      cancelText: text(1002426),
      showCloseBtn: false,
      // The dialog can outlast this view, and a "yes" after it has closed must do nothing.
      sureCallback: () => this.isValid && yes(),
    })
  }

  /**
   * Tells the player itself when the money falls short, so callers just stop. The prices are in
   * diamonds and are compared with the role's `gold` field; a missing amount counts as 0.
   */
  private canPay(price: number): boolean {
    const enough = (roleData().gold ?? 0) >= price
    if (!enough) refuse(TOO_DEAR)
    return enough
  }
}
