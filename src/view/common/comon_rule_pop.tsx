import { lang } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { view_base } from '../view_base'

export { layout } from './common_rule_pop'

interface Rules {
  content?: string
  title?: string
  tips?: string
}

/** Rules as finished texts, or by the id of their text. */
export class comon_rule_pop extends view_base {
  private rules: Rules = {}

  override initData(data: number | Rules = {}): void {
    this.rules = typeof data === 'number' ? { content: text(data) } : data
  }

  override initWidget(): void {
    const { content, title, tips } = this.rules
    this.write('rtDetail', content)
    this.write('txtTitle', title || lang.ruleTitle)
    this.write('txtUnder', tips)
    this.shown('txtUnder', !!tips)
  }

  /** What is not given stays. */
  setRuleID(titleId?: number, contentId?: number, title?: string): void {
    if (titleId) this.write('txtTitle', text(titleId) || lang.ruleTitle)
    if (title) this.write('txtTitle', title)
    if (contentId) this.write('rtDetail', text(contentId))
  }
}
