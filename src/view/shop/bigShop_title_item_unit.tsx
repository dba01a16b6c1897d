import { ChoiceCell } from '../../core/component/choice'
import { Piece, pressable, Txt } from '../../core/kit'
import { isBtnOpen } from '../../mgrs/code_base/buttons'

const caption = { as: 'label', y: 3, width: 184, align: 'center', overflow: 'shrink' } as const

export const layout = (
  <node width={224} height={88} use={pressable('didClick', { clickDelay: 0 })}>
    <Piece name="ndNormal" is="chip-off" width={224} height={60}>
      <Txt name="txtNormal" role="note" dark {...caption} />
    </Piece>
    <Piece name="ndSelect" is="chip-on" width={224} height={60} hidden>
      <Txt name="txtSelect" {...caption} />
    </Piece>
    <Piece name="ndLock" is="lock" width={36} height={36} right={0} top={6} />
  </node>
)

export interface ShopTitle {
  type: number
  name: string
  /** The button that unlocks it; 0 for none. */
  btnId: number
}

/** One of the shops of a tab. */
export class bigShop_title_item_unit extends ChoiceCell<ShopTitle> {
  protected draw({ name, btnId }: ShopTitle): void {
    this.caption(name)
    this.shown('ndLock', !isBtnOpen(btnId))
  }
}
