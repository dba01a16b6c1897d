import { Btn, Pop, Txt } from '../../core/kit'
import { view_base } from '../view_base'

export const layout = (
  <Pop width={576} fields={{ switch: false }}>
    <Txt name="txtStr" width={480} align="center" />
    <Btn name="btnSure" label="txtSure" kind="gold" click="clickSure" />
  </Pop>
)

export interface RealNameData {
  title?: string
  str?: string
  /** Caption of the confirm button. */
  surename?: string
  showsure?: boolean
  showclose?: boolean
  surecall?: () => void
}

/** Tells about the limits that the player's age sets. */
export class login_real_name_pop extends view_base {
  private data: RealNameData = {}

  override initData(data: RealNameData = {}): void {
    this.data = data
  }

  override initWidget(): void {
    const { data } = this
    this.write('txtTitle', data.title)
    this.write('txtStr', data.str)
    this.write('txtSure', data.surename)
    this.shown('btnSure', !!data.showsure)
    this.shown('ndCloseBtn', !!data.showclose)
  }

  clickSure(): void {
    this.close()
    this.data.surecall?.()
  }
}
