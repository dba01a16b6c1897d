import { Label, RichText } from '#engine'
import { LongText, Pop } from '../../core/kit'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export const layout = (
  <Pop>
    <LongText name="rtRule" width={552} most={310} />
  </Pop>
)

/** Rules by their text ids. */
export class common_rolu_pop_1 extends view_base {
  override initData({ i18Id, titleId }: { i18Id: number; titleId: number }): void {
    this.part('rtRule', RichText).string = zqx.CodeBase.getI18nValue(i18Id)
    this.part('txtTitle', Label).string = zqx.CodeBase.getI18nValue(titleId)
  }
}
