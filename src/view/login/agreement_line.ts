import { Component, escapeMarkup, RichText, storage, Toggle } from '#engine'
import { globals } from '../../global'
import type { Agreement, NativeAgreement } from '../../mgrs/sdk_mgr/agreement'
import { textColor } from '../../skin/look'

/** What a link calls, a method of `login_agreement_unit`, and with what. */
interface Link {
  caption?: string | undefined
  handler: 'nativeAgreement' | 'toggleAgreement'
  param: string
}

const STORED = 'agreeAgreement'
const GREEN = textColor.onDark.enough.toString(16)

/** Whether a flag of the agreement is set. */
export const isOn = (flag: string | number | undefined) => !!flag && String(flag) !== '0'

/** "I have read and accept …", with a tick box. Shown, it has to be ticked before the player can enter. */
export class AgreementLine extends Component {
  /** Tells who has not ticked it to do so. */
  tips = ''
  private readonly text = this.part('rtAgreement', RichText)
  private readonly box = this.part('togAgreement', Toggle)

  showNative({ noticeTips, noticeTitle, noticeSplit, notice = [] }: NativeAgreement): void {
    const links = notice
      .filter(({ call }) => call !== 'userCenter')
      .map(({ btn, call }): Link => ({ caption: btn, handler: 'nativeAgreement', param: call }))
    this.show(noticeTips, noticeTitle, noticeSplit, links)
  }

  showWeb({ toggle, toggleTips, toggleTitle, toggleSplit, notice = {} }: Agreement): void {
    if (!isOn(toggle)) return
    const links = Object.entries(notice)
      .filter(([, entry]) => isOn(entry.toggle))
      .map(([key, { button }]): Link => ({ caption: button, handler: 'toggleAgreement', param: key }))
    this.show(toggleTips, toggleTitle, toggleSplit, links)
  }

  /** The player has changed the tick box. */
  tick(): void {
    globals.AgreementChecked = this.box.isChecked
    storage.set(STORED, this.box.isChecked ? '1' : '0')
  }

  private show(tips = '', title = '', split = '', links: readonly Link[]): void {
    const captions = links.map(({ caption = '', handler, param }) => {
      return `<on click="${handler}" param="${escapeMarkup(param)}"><color=${GREEN}>${caption}</color></on>`
    })
    this.text.string = title + captions.join(split)
    this.tips = tips
    this.node.active = true
    globals.AgreementChecked = storage.get(STORED) === '1'
    this.box.isChecked = globals.AgreementChecked
  }
}
