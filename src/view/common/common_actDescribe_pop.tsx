import { LongText, Pop, Rich, spoken } from '../../core/kit'
import { view_base } from '../view_base'

export const layout = (
  <Pop>
    <Rich name="rtSmallTitle" as="stressed" width={552} />
    <LongText name="rtDescribe" width={552} most={640} />
  </Pop>
)

interface Description {
  txtTitle?: string
  smallTitle?: string
  describe?: string
}

/** Describes an activity. */
export class common_actDescribe_pop extends view_base {
  private data!: Description

  override initData(data: Description): void {
    this.data = data
  }

  override initWidget(): void {
    this.write('txtTitle', spoken(['活动说明', 'About this event', '이벤트 안내']))
    this.setData(this.data)
  }

  /** Also changes the texts while the pop-up is open. */
  setData({ txtTitle, smallTitle = '', describe = '' }: Description): void {
    if (txtTitle) this.write('txtTitle', txtTitle)
    this.write('rtSmallTitle', smallTitle)
    this.shown('rtSmallTitle', smallTitle !== '')
    this.write('rtDescribe', describe)
  }
}
