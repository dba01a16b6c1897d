import { Component, EditBox, Label, RichText } from '#engine'
import { globals } from '../../global'
import { textIfAny } from '../../mgrs/code_base/texts'
import { tableNamed } from '../../tables'
import { zqx } from '../../zqx'

/** Writes a text of the player's language on its node; on an edit box, what stands there while it is empty. */
export class i18nTxt extends Component {
  /** Row of the table `config`; 0 leaves the text alone. */
  i18nId = 0
  /** Follows the text. */
  addTxt = ''
  /** Row of the table `color`; 0 leaves the colour alone. */
  configvalueColor = 0
  config = 'i18n'
  /** A caption that no table has: Chinese, English, Korean. */
  captions: readonly string[] = []

  override onEnable(): void {
    this._show()
  }

  setColor(style: number): void {
    this.configvalueColor = style
    this._show()
  }

  private get _text(): string | undefined {
    const language = globals.LanguageIndex || 0
    if (this.captions.length) return this.captions[language]
    const row = this.i18nId ? tableNamed(this.config)?.[this.i18nId] : undefined
    return textIfAny(row, 'value') || textIfAny(row, 'content')
  }

  private _show(): void {
    const text = this._text
    const { CodeBase } = zqx
    const style = this.configvalueColor
    const label = this.getComponent(Label)
    if (label) {
      if (text) label.string = text + this.addTxt
      if (style) CodeBase.getColorCfg(label, style)
      return
    }
    const box = this.getComponent(EditBox)
    if (box && text) box.placeholder = text + this.addTxt
    const rich = this.getComponent(RichText)
    if (!rich) return
    if (text) rich.string = CodeBase.setTxtOutLine(text + this.addTxt)
    if (!style) return
    this.node.color = CodeBase.getValueColor(style).color
    CodeBase.setRtColor(rich, rich.string, style)
  }
}
