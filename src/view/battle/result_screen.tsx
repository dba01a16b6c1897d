import { type Content, easeOut, type NodeRecord, scaleTo } from '#engine'
import { Btn, Panel, spoken, type Translated, Txt } from '../../core/kit'
import type { Battle } from '../../protocol'
import { color } from '../../skin/look'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { endBattle } from './battle_end'

const SECONDS = 3
/** Notices begin at the upper edge. */
const AT_THE_TOP = -30
const CLOSE: Translated = ['关闭', 'Close', '닫기']

export const ResultSound = { won: 1302, lost: 1303 } as const

/** The ladder has not moved. */
export const SAME_RANK = 1003244

interface ResultProps {
  word: Translated
  /** Crest and ribbon have no colour. */
  grey?: boolean
  /** Lies behind the crest. */
  behind?: Content
  children?: Content
}

/** A crest over a ribbon with one word, a card, and the button that counts down. */
export const ResultLayout = ({ word, grey = false, behind, children }: ResultProps): NodeRecord => (
  <node cover fields={{ winFull: true, winMask: true, broadCastPosY: AT_THE_TOP }}>
    <column centerX={0} centerY={0}>
      <node width={656} height={360}>
        {behind}
        <sprite name="spCrest" frame="skin/battle-crest" width={540} height={405} y={14} grey={grey} />
      </node>
      <Panel name="ndCard" is="card" width={656} gap={14} padding={{ bottom: 30 }}>
        <node width={656} height={96}>
          <sprite frame="skin/ribbon" width={466} height={84} y={24} scale={1.5} grey={grey} />
          <Txt
            text={word}
            as="result"
            size={68}
            role={grey ? 'normal' : 'stressed'}
            dark
            outline={grey ? color.greyRim : color.redRim}
            outlineWidth={5}
            y={36}
          />
        </node>
        <Txt
          name="txtLadder"
          as="popupTitle"
          width={580}
          height={120}
          align="center"
          valign="center"
          overflow="shrink"
          hidden
        />
        {children}
      </Panel>
      <node height={36} />
      <Btn name="btnClose" label="txtTime" kind="gold" as="wide" click="close" />
    </column>
  </node>
)

/** Tells how a battle has ended. It closes after three seconds, and the battle with it. */
export abstract class ResultScreen extends view_base {
  protected result: Battle.MsgBattleResultRsp = { type: 0, reward: [], damage: [], args: [] }
  protected hasQuit = false
  protected abstract readonly won: boolean
  private _closeTime = SECONDS

  override initData(data?: { resultData: Battle.MsgBattleResultRsp; hasQuit?: boolean }): void {
    this.result = data?.resultData ?? this.result
    this.hasQuit = !!data?.hasQuit
  }

  override initWidget(): void {
    const crest = this.part('spCrest')
    zqx.SoundMgr.playMusicByPath(this.won ? ResultSound.won : ResultSound.lost)
    crest.scale = 1.3
    crest.runAction(scaleTo(0.22, 1, 1, easeOut()))
    this.showTime()
    this.schedule(() => {
      this._closeTime -= 1
      if (this._closeTime > 0) this.showTime()
      else this.close()
    }, 1)
  }

  private showTime(): void {
    this.write('txtTime', `${spoken(CLOSE)} (${this._closeTime}s)`)
  }

  protected showLadder(line: string): void {
    this.shown('txtLadder', true)
    this.write('txtLadder', line)
  }

  override close(): void {
    if (!this.isValid) return
    super.close()
    endBattle(this.result.type, this.won)
  }
}
