import { Label } from '#engine'
import { ChoiceCell } from '../../core/component/choice'
import { CellName, Piece, pressable } from '../../core/kit'
import { zqx } from '../../zqx'
import { hunting_bagItem_unit } from './hunting_bagItem_unit'

export const layout = (
  <node width={144} height={172} use={pressable('didClick', { clickDelay: 0 })}>
    <Piece name="ndSelect" is="row-on" cover />
    <prefab is="hunting_bagItem_unit" name="creature" y={22} />
    <CellName y={-48} width={128} height={32} />
    <Piece name="ndArrow" is="arrow-down" width={44} height={44} right={0} top={0} />
  </node>
)

/** A creature that the automatic search can look for. */
export class hunting_choiceItem_unit extends ChoiceCell<number> {
  protected draw(id: number): void {
    this.part('creature', hunting_bagItem_unit).initData(0, { item: { id }, unLock: true })
    zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), { id })
  }

  override setSelect(chosen: boolean): void {
    super.setSelect(chosen)
    this.shown('ndArrow', chosen)
  }
}
