import { component, escapeMarkup, ref, storage, Toggle } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, Rich } from '../../core/kit'
import { globals } from '../../global'
import { spoken, type Translated } from '../../mgrs/code_base/say'
import type { Agreement, NativeAgreement } from '../../mgrs/sdk_mgr/agreement'
import { textColor } from '../../skin/look'
import { login_agreement_unit } from './login_agreement_unit'

export const layout = (
  <row>
    <toggle name="togAgreement" width={88} height={88} checkMark={ref('checkmark')} click="clickTogAgreement">
      <Piece is="check-off">
        <Piece name="checkmark" is="check-on" />
      </Piece>
    </toggle>
    <Rich
      name="rtAgreement"
      as="note"
      dark
      outline={0}
      outlineWidth={2}
      maxWidth={440}
      use={component(login_agreement_unit)}
    />
  </row>
)

/** What a link calls, a method of `login_agreement_unit`, and with what. */
interface Link {
  caption?: string | undefined
  handler: 'nativeAgreement' | 'toggleAgreement'
  param: string
}

const STORED = 'agreeAgreement'
const REMINDER: Translated = [
  '请先阅读并同意协议',
  'Please tick the agreement first',
  '먼저 약관에 동의해 주세요',
]
const GREEN = textColor.onDark.enough.toString(16)

/** Whether a flag of the agreement is set. */
export const isOn = (flag: string | number | undefined) => !!flag && String(flag) !== '0'

/** "I have read …", with links and a tick box. While it is shown, nobody enters without the tick. */
export class login_toggle_unit extends BaseComponent {
  private readonly box = this.part('togAgreement', Toggle)
  /** Reminds who has not ticked it. */
  private tips = ''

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

  private show(tips = '', title = '', split = '', links: readonly Link[]): void {
    const captions = links.map(({ caption = '', handler, param }) => {
      return `<on click="${handler}" param="${escapeMarkup(param)}"><color=${GREEN}>${caption}</color></on>`
    })
    this.write('rtAgreement', title + captions.join(split))
    this.tips = tips
    this.node.active = true
    globals.AgreementChecked = storage.get(STORED) === '1'
    this.box.isChecked = globals.AgreementChecked
  }

  /** What to tell the player who has yet to agree. */
  get reminder(): string | undefined {
    return this.node.active && !globals.AgreementChecked ? this.tips || spoken(REMINDER) : undefined
  }

  clickTogAgreement(): void {
    globals.AgreementChecked = this.box.isChecked
    storage.set(STORED, this.box.isChecked ? '1' : '0')
  }
}
