import { Label, RichText } from '#engine'
import { Pop, Rich, Txt } from '../../core/kit'
import type { Notice } from '../../mgrs/login_mgr/navigation'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

const WIDTH = 552

export const layout = (
  <Pop beside={<Txt name="txtTips" as="note" role="note" dark centerX={0} bottom={60} />}>
    <scroll width={WIDTH} height={560}>
      <Rich name="rtNotice" width={WIDTH} />
    </scroll>
  </Pop>
)

/** Not shown by itself. */
const SILENT = 4

/** The notice board. */
export class login_GongG_pop extends view_base {
  private notice: Notice | undefined

  override initData(list: readonly Notice[] = []): void {
    this.notice = list.find(({ type }) => type !== SILENT) ?? list.at(-1)
  }

  override initWidget(): void {
    this.part('txtTips', Label).string = zqx.CodeBase.getErrTxt(37017)
    if (!this.notice) return
    this.part('txtTitle', Label).string = this.notice.title
    zqx.LoginMgr.requestNotice(this.notice.id, (answer) => {
      const text = (answer && [answer].flat()[0]?.notice) || ''
      if (this.isValid) this.part('rtNotice', RichText).string = text.replace(/<br *\/?>/g, '\n')
    })
  }
}
