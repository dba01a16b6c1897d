/*
 * Shows one package with its picture, gain, price and bonus tag. All of it is set in `initData`
 * from what the list hands over, and `open` chooses between an arrangement with a recharge button
 * and a larger one without.
 */
import { BaseComponent } from '../../core/component/base_component'
import { folder } from '../../core/component/picture_paths'
import { Btn, Piece, SaleTag, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { RechargeRow } from '../../tables/rows/recharge'
import { openRecharge } from '../common/open_ways'
import { priceText } from '../recharge'

/**
 * The list in `newFirstCharge_sys` and the parts above it are measured from this size.
 */
export const TIER = { width: 166, height: 260 }

export const layout = (
  <Piece is="row" {...TIER}>
    <sprite name="spPackage" width={124} height={124} />
    <Txt name="txtGain" as="label" size={22} width={150} align="center" overflow="shrink" />
    <Btn name="btnRecharge" label="txtPrice" as="small" width={142} y={-82} click="didClickRecharge" />
    <SaleTag name="tagTimes" left={0} top={8} />
  </Piece>
)

export interface Tier {
  id: number
  row: RechargeRow
  /** The first charge is still to be made. */
  open: boolean
}

const GAIN = 1003067

/** A package that counts as the first charge. */
export class newFirstCharge_unit extends BaseComponent {
  initData(_index: number, { id, row: { diamonds, newtimes, icon }, open }: Tier): void {
    this.picture('spPackage', icon && folder('mall') + icon)
    // Takes the number of the first pair: `1:60|2:5` gives 60. Without such an entry it is 0.
    this.write('txtGain', text(GAIN, diamonds?.split('|')[0]?.split(':')[1] ?? 0))
    this.write('txtPrice', priceText(id))
    this.part('tagTimes', SaleTag).show(newtimes ? `×${newtimes}` : undefined)
    this.shown('btnRecharge', open)
    // Without the button the package takes its room, too.
    const { y, scale, gain } = open ? { y: 56, scale: 1, gain: -24 } : { y: 22, scale: 1.2, gain: -82 }
    this.part('spPackage').setScale(scale)
    this.part('spPackage').y = y
    // Without the button this is -82, the height at which the button stood, so the gain moves into
    // its place.
    this.part('txtGain').y = gain
  }

  didClickRecharge(): void {
    openRecharge()
  }
}
