import { copyNode, Label } from '#engine'
import { Button } from '../../core/component/button'
import { Btn, List, Pop } from '../../core/kit'
import type { Agreement, AgreementEntry } from '../../mgrs/sdk_mgr/agreement'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { login_agreement_unit } from './login_agreement_unit'
import { isOn } from './login_toggle_unit'

declare module '../../layouts/names' {
  interface Called {
    login_agreement_sys: login_agreement_sys
  }
}

export const layout = (
  <Pop fields={{ switch: false }}>
    <List name="list" cell="login_agreement_unit" width={552} gap={0} maxLength={600} enterAnim={false} />
    <grid name="ndContentBtns" width={552} columns={2} gap={24}>
      <Btn name="btnContent" as="small" label="txtContent" width={264} />
    </grid>
    <Btn name="btnBack" as="small" text={['返回', 'Back', '뒤로']} click="onClickBack" hidden />
    <row name="ndBotBtns" gap={24}>
      <Btn label="txtCancel" width={264} click="onClickCancel" />
      <Btn label="txtSure" width={264} kind="gold" click="onClickSure" />
    </row>
  </Pop>
)

/** One text, and which buttons go with it. */
interface AgreementText extends Pick<AgreementEntry, 'title' | 'content'> {
  isClose?: boolean
  isBotBtn?: boolean
  isContentBtn?: boolean
}

/** Shows the agreement to be accepted, the age rating, or one of the texts. */
export class login_agreement_sys extends view_base {
  private readonly ndContentBtns = this.part('ndContentBtns')
  private readonly btnContent = this.part('btnContent')
  private readonly btnBack = this.part('btnBack')
  private data: Agreement = {}

  override initData(data: Agreement = {}): void {
    this.setData(data)
  }

  /** Counts until the view is shown. */
  setData(data: Agreement): void {
    this.data = data
  }

  override initWidget(): void {
    const { getErrTxt } = zqx.CodeBase
    this.write('txtSure', getErrTxt(37060))
    this.write('txtCancel', getErrTxt(37061))
    const { type, notice = {} } = this.data
    if (type === 2) return this.setContent({ ...notice.age, isClose: true })
    if (type !== 1) return
    this.setContent({ isBotBtn: true })
    this.addPages(Object.values(notice).filter(({ button, show }) => button && isOn(show)))
    this.onClickBack()
  }

  setContent({ title, content, isClose, isBotBtn, isContentBtn }: AgreementText): void {
    this.shown('ndCloseBtn', !!isClose)
    this.shown('ndBotBtns', !!isBotBtn)
    this.ndContentBtns.active = !!isContentBtn
    this.showText(title, content)
  }

  /** A button for each page; the first one is there already. */
  private addPages(pages: readonly AgreementEntry[]): void {
    this.btnContent.active = pages.length > 0
    for (const [i, page] of pages.entries()) {
      const button = i ? copyNode(this.btnContent) : this.btnContent
      button.getComponent(Button)!.setBtnCallfunc(() => (page.click ?? (() => this.onClickExplain(page)))())
      button.children[0]!.getComponent(Label)!.string = page.button!
      if (i) this.ndContentBtns.addChild(button)
    }
  }

  onClickExplain({ title, content }: AgreementEntry): void {
    this.ndContentBtns.active = false
    this.btnBack.active = true
    this.showText(title, content)
  }

  onClickBack(): void {
    this.ndContentBtns.active = this.btnContent.active
    this.btnBack.active = false
    const { title, content } = this.data.notice?.explain ?? {}
    this.showText(title, content)
  }

  onClickSure(): void {
    this.close()
    this.data.sureCall?.()
  }

  onClickCancel(): void {
    this.close()
    this.data.cancelCall?.()
    zqx.SdkMgr.callNativeMethod({ funcName: 'end' })
  }

  private showText(title = '', content = ''): void {
    this.write('txtTitle', title)
    this.list('list', login_agreement_unit).showItem(content.split(/\r\n|\n|\r/), 0)
  }
}
