import { Label, loop, RichText, ref, Toggle } from '#engine'
import { Button } from '../../core/component/button'
import { Btn, BtnFace, Piece, Pop, Rich, Txt } from '../../core/kit'
import { lang } from '../../global'
import { plain } from '../../mgrs/code_base/players_words'
import { noteYes } from '../../mgrs/code_base/refusal'
import { type AlertOptions, replacing } from '../../mgrs/view_mgr/alerts'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

declare module '../../newStore' {
  interface DesignEvents {
    /** The player has agreed to an alert. */
    bigShop_showTipsTxt: { type: number }
  }
}

const WIDTH = 576
/** A text higher than this leaves no room for the buttons on a low screen, so it scrolls. */
const HIGHEST_TEXT = 560

export const layout = (
  <Pop width={WIDTH} close="onBtnCloseClick" gap={28}>
    <column name="ndBgDes" width={WIDTH - 80} gap={16}>
      <Rich name="rtDescribe" width={WIDTH - 80} />
      <scroll name="scroll" width={WIDTH - 80} height={420} hidden>
        <Rich name="rtDesScroll" width={WIDTH - 80} />
      </scroll>
    </column>
    <toggle
      name="btnToggle"
      width={360}
      height={88}
      checkMark={ref('checkmark')}
      click="onBtnToggleClick"
      hidden
    >
      <row gap={12}>
        <Piece is="check-off">
          <Piece name="checkmark" is="check-on" />
        </Piece>
        <Txt as="label" text={['今天不再提示', 'Don’t ask again today', '오늘 하루 보지 않기']} />
      </row>
    </toggle>
    <row gap={24}>
      <Btn name="btnCancelLeft" label="txtCancel" text={1001020} width={232} click="onBtnCancelClick" />
      <Btn
        name="btnSureRight"
        label="txtSure"
        text={['确定', 'OK', '확인']}
        width={232}
        kind="gold"
        pays
        click="onBtnSureClick"
      />
    </row>
    <Txt name="txtCloseTime" as="note" role="note" hidden />
  </Pop>
)

/** Tells or asks the player something, by the options that the opener gives. Each button works once. */
export class common_alert6_pop extends view_base {
  private readonly txtTitle = this.part('txtTitle', Label)
  private readonly rtDescribe = this.part('rtDescribe', RichText)
  private readonly rtDesScroll = this.part('rtDesScroll', RichText)
  private readonly btnToggle = this.part('btnToggle', Toggle)
  private readonly txtCloseTime = this.part('txtCloseTime', Label)

  private options: AlertOptions = { describe: '' }
  private askedAt = 0
  private secondsLeft = 0
  private readonly pressed = new Set<string>()

  /** Also for an alert that is open. */
  setOptions(options: AlertOptions): void {
    this.options = replacing(this.options, options)
    this.pressed.clear()
    this.askedAt = loop.time
    const { oneButton, showCloseBtn, sureText, cancelText, togCallback, togState, closeTime } = options
    if (oneButton) this.setShowOneButton()
    this.part('btnSureRight', BtnFace).show(options.final ? 'red' : 'gold')
    if (showCloseBtn === false) this.setHideCloseButton()
    if (sureText) this.setSureBtnName(sureText)
    if (cancelText) this.setCancelBtnName(cancelText)
    if (options.describeCenter !== false) this.setDescribeCenter()
    this.setToggleBtnCallfunc(togState, togCallback)
    this.setCloseTime(closeTime)
    this.setData(options.title, options.describe, options.sureCallback, options.scroll)
  }

  setData(title: string | undefined, describe: string, sureCallback?: () => void, scroll = false): void {
    this.txtTitle.string = title || lang.TipsTitle
    this.rtDescribe.string = describe ?? ''
    const scrolls = scroll || this.rtDescribe.node.height > HIGHEST_TEXT
    if (scrolls) this.rtDesScroll.string = describe ?? ''
    this.shown('scroll', scrolls)
    this.rtDescribe.node.active = !scrolls
    this.setSureBtnCallfunc(sureCallback)
  }

  setShowOneButton(): void {
    this.part('btnSureRight', Button).pays = false
    this.shown('btnCancelLeft', false)
  }

  setDescribeCenter(): void {
    this.rtDescribe.horizontalAlign = 1
  }

  setDesSting(words: string): void {
    this.rtDescribe.string = plain(words)
  }
  setSureBtnName(words: string): void {
    this.write('txtSure', words)
  }
  setCancelBtnName(words: string): void {
    this.write('txtCancel', words)
  }
  setHideCloseButton(): void {
    this.shown('ndCloseBtn', false)
  }
  hideCloseBtn(): void {
    this.setHideCloseButton()
  }

  setSureBtnCallfunc(callback?: () => void): void {
    this.options.sureCallback = callback
  }
  setCancelBtnCallfunc(callback?: () => void): void {
    this.options.cancelCallback = callback
  }
  setOnDestroyCallfunc(callback?: () => void): void {
    this.options.destroyCallback = callback
  }
  /** Without a callback there is no check box. */
  setToggleBtnCallfunc(state?: boolean, callback?: () => void): void {
    this.options.togCallback = callback
    this.btnToggle.node.active = !!callback
    this.btnToggle.isChecked = state === true
  }
  setSureCantClose(): void {
    this.options.sureNotClose = true
  }
  setBgBlockTouch(blocks: boolean): void {
    this.options.bgBlockTouch = blocks
  }
  hideClose(): void {
    this.options.hideClose = true
  }

  override touchMask(): void {
    if (!this.options.bgBlockTouch && !this.options.hideClose) this.close()
  }

  /** Tells the guide whether this is the alert that it waits for. */
  _guideCheckKey(key: string | number): boolean {
    return key === this.options.guideKey
  }

  onBtnCloseClick(): void {
    if (this.first('close')) this.close()
  }

  onBtnCancelClick(): void {
    if (!this.first('cancel')) return
    this.close()
    this.options.cancelCallback?.()
  }

  onBtnSureClick(): void {
    if (!this.first('sure')) return
    if (!this.options.sureNotClose) {
      zqx.NewStore.triggerDesignListener('bigShop_showTipsTxt', { type: 1 })
      this.close()
    }
    noteYes(this.askedAt)
    this.options.sureCallback?.()
  }

  /** For described layouts that name it. */
  onBtnFightClick(): void {}

  onBtnToggleClick(): void {
    this.options.togCallback?.()
  }

  override onDestroy(): void {
    super.onDestroy()
    this.options.destroyCallback?.()
  }

  private first(button: string): boolean {
    const first = !this.pressed.has(button)
    this.pressed.add(button)
    return first
  }

  setCloseTime(seconds = 0): void {
    this.secondsLeft = seconds
    this.txtCloseTime.node.active = seconds > 0
    this.showTimeLeft()
    if (seconds > 0) this.schedule(this.tick, 1)
    else this.unschedule(this.tick)
  }

  private readonly tick = (): void => {
    this.secondsLeft -= 1
    this.showTimeLeft()
    if (this.secondsLeft <= 0) this.close()
  }

  private showTimeLeft(): void {
    this.txtCloseTime.string = `(${Math.ceil(this.secondsLeft)}s)`
  }
}
