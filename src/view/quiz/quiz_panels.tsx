/*
 * Declares the quiz's screens as fixed layouts that keep no state. The sheets lie hidden on the
 * same spot, and the view shows one at a time by its name. Names and click strings are the only
 * tie between the two, so a change to one has to be made on both sides. Texts and prices that vary
 * are left empty here, and the view writes them when it turns to the screen.
 */
import type { Content, NodeRecord } from '#engine'
import { Btn, Buttons, type Caption, Cost, ItemCell, Panel, Piece, Rich, Strip, Txt } from '../../core/kit'
import { ANSWER_WIDTH } from './velkariLibrary_btn_unit'

// What stands under the picture on each screen of the quiz. The handlers are those of `velkariLibrary_sys`.

export const PANEL_HEIGHT = 520
/**
 * Positions count from 1. The cells are named answer1 to answer4 after this list, and the view
 * looks them up by the same list, so a fifth answer would have no cell.
 */
export const ANSWERS = [1, 2, 3, 4]

/**
 * Hidden from the start, so nothing shows before the view picks a screen. The view's picture ends
 * 8 above the sheet, at 520 + 8 = 528 from the bottom.
 */
const Sheet = ({ name, children }: { name: string; children: Content }): NodeRecord => (
  <Piece name={name} is="card" left={0} right={0} bottom={0} height={PANEL_HEIGHT} hidden>
    <column centerX={0} centerY={4} gap={20}>
      {children}
    </column>
  </Piece>
)

/**
 * The width is fixed and the height follows the text, so a longer translation makes the column
 * taller and doesn't run into what stands below.
 */
const Remark = ({ text }: { text: Caption }): NodeRecord => (
  <Txt text={text} width={600} align="center" overflow="resizeHeight" />
)

/**
 * One way a paper can end, with its own buttons. All of them start hidden, and the view uncovers
 * the one that fits the score.
 */
const Outcome = ({
  name,
  text,
  children,
}: {
  /**
   * Has to be listed in the view's OUTCOMES; a block with another name would stay hidden.
   */
  name: string
  text: Caption
  children: Content
}): NodeRecord => (
  <column name={name} gap={28} hidden>
    <Remark text={text} />
    {children}
  </column>
)

/**
 * The 60 seconds are written out in each language and have to agree with QUESTION_SECONDS, which
 * sets the clock.
 */
export const START = (
  <Sheet name="ndStart">
    <Txt
      as="popupTitle"
      text={['你有多了解精灵？', 'How well do you know them?', '정령을 얼마나 아시나요?']}
    />
    <Remark
      text={[
        '看剪影回答问题，每题限时60秒，答对就有奖励。及格后还可以参加竞赛。',
        'Study each silhouette and answer within 60 seconds. Every right answer earns a prize, and a pass takes you on to the competition paper.',
        '실루엣을 보고 60초 안에 답하세요. 맞힐 때마다 보상을 받고, 합격하면 경시 시험을 볼 수 있어요.',
      ]}
    />
    <node height={20} />
    <Btn as="wide" kind="gold" text={['开始考试', 'Start the quiz', '시험 시작']} click="didClickStartBtn" />
  </Sheet>
)

/**
 * Two answers of 320 with a gap of 12 make 652, the width of both the grid and the panel above it.
 * A wider answer button therefore widens both.
 */
export const QUESTION = (
  <Sheet name="ndQuestion">
    <Panel is="tooltip" width={2 * ANSWER_WIDTH + 12} padding={{ top: 22, bottom: 26 }}>
      <Rich name="rtQuestion" as="rowTitle" dark width={600} align="center" />
    </Panel>
    <grid columns={2} gap={[12, 16]} width={2 * ANSWER_WIDTH + 12}>
      {ANSWERS.map((pos) => (
        <prefab is="velkariLibrary_btn_unit" name={`answer${pos}`} />
      ))}
    </grid>
    <row gap={12}>
      <Btn
        as="small"
        width={340}
        text={['去掉一个错误答案', 'Remove a wrong answer', '오답 하나 지우기']}
        click="didClickHelp"
      />
      <Cost name="removalPrice" />
    </row>
  </Sheet>
)

/** Lies on the picture during a question. */
export const PROGRESS = (
  <node name="ndProgress" left={20} right={20} top={20} height={56} hidden>
    <Strip is="pill" left={0} height={56} gap={8} padding={{ left: 8, right: 20 }}>
      <Piece is="icon-quest" width={44} height={44} />
      <Txt name="txtNumber" as="number" dark />
    </Strip>
    <Strip is="pill" right={0} height={56} gap={4} padding={{ left: 8, right: 12 }}>
      <Piece is="icon-clock" width={44} height={44} />
      <Txt
        name="txtSeconds"
        as="number"
        role="stressed"
        dark
        width={56}
        height={40}
        align="center"
        valign="center"
        overflow="shrink"
      />
    </Strip>
  </node>
)

/**
 * The button's label has its own name because the view writes the countdown into it. The view
 * hides the prize cell when nothing was won.
 */
export const RESULT = (
  <Sheet name="ndResult">
    <Txt name="txtVerdict" as="result" />
    <Strip is="inset" height={68} gap={16} padding={{ left: 32, right: 32 }}>
      <Txt text={['答案', 'The answer:', '정답']} as="label" />
      <Txt name="txtSolution" as="number" />
    </Strip>
    <ItemCell name="prize" />
    <Btn name="btnNext" as="wide" kind="gold" width={420} label="txtNext" click="didClickNext" />
  </Sheet>
)

/**
 * Title and points serve all four outcomes. The buttons of ndPassed and ndFinished share one
 * handler, which goes by the paper of the score: after the first paper it asks for the next
 * question, after the competition it closes the view.
 */
export const SCORE = (
  <Sheet name="ndScore">
    <Txt name="txtScoreTitle" as="popupTitle" />
    <Txt name="txtScore" as="result" role="stressed" />
    <Outcome
      name="ndPassed"
      text={[
        '及格了！竞赛试卷正等着你。',
        'You’ve passed! The competition paper awaits.',
        '합격! 경시 시험이 기다리고 있어요.',
      ]}
    >
      <Btn as="wide" kind="gold" text={['参加竞赛', 'Carry on', '계속하기']} click="didClickGetNewBtn" />
    </Outcome>
    <Outcome
      name="ndFailed"
      text={[
        '没有及格。不过，书虫正看着别处……',
        'That’s not a pass. But the Bookworm is looking the other way…',
        '불합격이에요. 그런데 책벌레가 딴 곳을 보고 있네요…',
      ]}
    >
      <Buttons>
        <Btn width={290} text={['偷改分数', 'Change the score', '점수 고치기']} click="didClickXgBtn" />
        <Btn width={290} text={['贿赂', 'Bribe her', '뇌물 주기']} click="didClickHlBtn">
          <Cost name="bribePrice" y={-68} />
        </Btn>
      </Buttons>
    </Outcome>
    <Outcome
      name="ndCaught"
      text={[
        '今天的考试到此为止，明天再来吧。',
        'That’s the end of today’s quiz. Come back tomorrow.',
        '오늘 시험은 여기까지예요. 내일 다시 오세요.',
      ]}
    >
      <Btn as="wide" text={['溜走', 'Slip away', '도망가기']} click="didClickGoGoBtn" />
    </Outcome>
    <Outcome
      name="ndFinished"
      text={[
        '两张试卷都答完了，明天还有新题。',
        'Both papers are done. There’ll be new questions tomorrow.',
        '두 시험을 모두 마쳤어요. 내일 새 문제가 나와요.',
      ]}
    >
      <Btn as="wide" kind="gold" text={['完成', 'Done', '완료']} click="didClickGetNewBtn" />
    </Outcome>
  </Sheet>
)

/**
 * Serves both the marking of a paper and a forged score. ndMarkingAnim is an empty holder; the
 * view adds the animation that belongs to the occasion and writes the words beneath.
 */
export const MARKING = (
  <Sheet name="ndMarking">
    <Piece is="icon-quest" width={160} height={160}>
      <node name="ndMarkingAnim" scale={2} />
    </Piece>
    <Txt name="txtMarking" as="popupTitle" />
  </Sheet>
)
