import { BaseComponent } from '../../../core/component/base_component'
import { Piece, Txt } from '../../../core/kit'
import { globals } from '../../../global'
import { text } from '../../../mgrs/code_base/say'
import type { Step } from './packs'

export const layout = (
  <node>
    <Txt
      name="txtUp"
      as="label"
      y={36}
      width={86}
      height={30}
      align="center"
      valign="center"
      overflow="shrink"
    />
    <Piece is="radio-off" width={40} height={40} />
    <Piece name="ndReached" is="slider-knob" width={44} height={44} />
    <Txt name="txtDown" as="label" y={-34} />
  </node>
)

const DISCOUNT = 1004066

/** A discount on the bar, over the purchases that unlock it. */
export class limitActivities_superGroupPurchase_pro_unit extends BaseComponent {
  initData(_index: number, { upValue, downValue, reached }: Step & { reached?: boolean }): void {
    // Chinese names the tenths that are paid; the others, the percent taken off.
    this.write('txtUp', text(DISCOUNT, globals.LanguageIndex ? (10_000 - upValue) / 100 : upValue / 1000))
    this.write('txtDown', downValue)
    this.shown('ndReached', reached)
  }
}
