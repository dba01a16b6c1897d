import { RichText } from '#engine'
import { Pop, Rich, Spinner, Txt } from '../../core/kit'
import type { Notice } from '../../mgrs/login_mgr/navigation'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

const WIDTH = 552
/** What is longer scrolls. */
const LONGEST = 640

export const layout = (
  <Pop>
    <Spinner name="waiting" />
    <scroll name="scroll" width={WIDTH} height={200} hidden>
      <Rich name="rtNotice" width={WIDTH} />
    </scroll>
    <Txt name="txtTips" as="note" role="note" />
  </Pop>
)

/** Not shown by itself. */
const SILENT = 4
/** Seconds that the window waits for its text. */
const PATIENCE = 1

/** The notice board. */
export class login_GongG_pop extends view_base {
  private notice: Notice | undefined
  private appeared = false

  override initData(list: readonly Notice[] = []): void {
    this.notice = list.find(({ type }) => type !== SILENT) ?? list.at(-1)
  }

  override initWidget(): void {
    this.write('txtTips', zqx.CodeBase.getErrTxt(37017))
    if (!this.notice) return this.showNotice('')
    this.write('txtTitle', this.notice.title)
    zqx.LoginMgr.requestNotice(this.notice.id, (answer) => {
      if (this.isValid) this.showNotice((answer && [answer].flat()[0]?.notice) || '')
    })
  }

  /** An empty window would only flash up. */
  protected override showPopupAction(): void {
    this.popupNode!.opacity = 0
    this.scheduleOnce(() => this.appear(), PATIENCE)
  }

  private appear(): void {
    if (!this.appeared) super.showPopupAction()
    this.appeared = true
  }

  private showNotice(text: string): void {
    this.shown('waiting', false)
    this.shown('scroll', true)
    const notice = this.part('rtNotice', RichText)
    notice.string = text.replace(/<br *\/?>/g, '\n')
    this.part('scroll').height = Math.min(notice.node.height, LONGEST)
    this.appear()
  }
}
