import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'

/** A question that only its two buttons answer. */
export function confirm(title: number, question: number | string, sureCallback: () => void): void {
  zqx.ViewMgr.showAlert({
    title: text(title),
    describe: typeof question === 'string' ? question : text(question),
    sureText: text(1002425),
    cancelText: text(1002426),
    showCloseBtn: false,
    sureCallback,
  })
}
