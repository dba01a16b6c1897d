import { Btn, Buttons, Pop, Rich } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

/** What the opener asks. An exchange adds its goods, and gets them back with the yes. */
export interface Question {
  /** Id of a text. */
  desc: number
  /** At the card table: 1 to start, 2 to leave. */
  type?: number
  id?: number
  costId?: number
  cost?: number
  /** The player has too little. */
  show?: boolean
}

declare module '../../newStore' {
  interface DesignEvents {
    /** A game of the ruins is to end; without data the ruins open again. */
    ancientRunis_out: { type: number } | undefined
    bicycleRace_out: undefined
    mysteriousExchange_btnBuy: Question
    casino_startGame: undefined
    casino_out: undefined
  }
}

export const layout = (
  <Pop width={576} gap={36} title={1001017}>
    <column padding={{ top: 16 }}>
      <Rich name="rtQuestion" width={496} align="center" />
    </column>
    <Buttons>
      <Btn text={1001020} width={232} click="close" />
      <Btn text={['确定', 'OK', '확인']} kind="gold" pays width={232} click="clickYes" />
    </Buttons>
  </Pop>
)

const [START_GAME, LEAVE_TABLE] = [1, 2]

/** A question that several modes share: a yes goes out to all of them, and the one that is open acts on it. */
export class ancientRuins_out_pop extends view_base {
  private question: Question = { desc: 0 }

  override initData(question: Question): void {
    this.question = question
  }

  override initWidget(): void {
    this.write('rtQuestion', text(this.question.desc))
    this.addStateLister(() => this.close(), 'ancientRunis_out')
  }

  clickYes(): void {
    const { question } = this
    const store = zqx.NewStore
    store.triggerDesignListener('ancientRunis_out', { type: 1 })
    store.triggerDesignListener('bicycleRace_out')
    store.triggerDesignListener('mysteriousExchange_btnBuy', question)
    if (question.type === START_GAME) store.triggerDesignListener('casino_startGame')
    if (question.type === LEAVE_TABLE) store.triggerDesignListener('casino_out')
  }
}
