import { Component, RichText } from '#engine'
import { Rich } from '../../core/kit'
import { globals } from '../../global'
import { zqx } from '../../zqx'

export const layout = <Rich width={552} height={38} />

/** A line of the agreement; also answers the links in any text about it. */
export class login_agreement_unit extends Component {
  initData(_index: number, text: string): void {
    this.setData(text)
  }

  setData(text = ''): void {
    this.getComponent(RichText)!.string = text
  }

  openUrl(_event: unknown, url?: string): void {
    if (url) zqx.SdkMgr.openUrl({ url, isText: true })
  }

  nativeAgreement(_event: unknown, page?: string): void {
    if (page) zqx.SdkMgr.openNativePage(page)
  }

  toggleAgreement(_event: unknown, key = ''): void {
    const { notice } = globals.AgreementJson ?? {}
    const entry = notice && !Array.isArray(notice) && notice[key]
    if (!entry) return
    const text = { ...entry, isClose: true, isBotBtn: false, isContentBtn: false }
    zqx.ViewMgr.showUI('login_agreement_sys', (view) => view.setContent(text))
  }
}
