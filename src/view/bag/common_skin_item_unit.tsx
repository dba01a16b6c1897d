import { ChoiceCell } from '../../core/component/choice'
import { Figure, Piece, pressable, Stand, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import type { Outfit } from './wardrobe'

export const layout = (
  <Piece is="row" width={152} height={208} use={pressable('didClick')}>
    <Piece name="ndSelect" is="row-on" cover hidden />
    <Stand name="ndRole" y={-30} scale={1.15} />
    <Piece name="ndLock" is="lock" right={10} top={10} scale={0.8} />
    <Piece name="ndDressed" is="tick" right={8} top={8} hidden />
    <Txt
      name="txtName"
      as="note"
      bottom={14}
      centerX={0}
      width={136}
      height={52}
      align="center"
      valign="center"
      overflow="shrink"
    />
  </Piece>
)

/** An outfit in the wardrobe, on a trainer. */
export class common_skin_item_unit extends ChoiceCell<Outfit> {
  protected draw({ id, isWon, dressed }: Outfit): void {
    const row = Config('wardrobe')?.[id]
    this.write('txtName', row && zqx.CodeBase.getConfigRealStr(row, 'name'))
    if (row?.sourse) this.part('ndRole', Figure).showTrainer(row.sourse)
    this.part('ndRole').opacity = isWon ? 255 : 130
    this.shown('ndDressed', dressed)
    this.setLockStatus(isWon)
  }

  setLockStatus(isWon: boolean): void {
    this.shown('ndLock', !isWon)
  }
  getCurData(): Outfit {
    return this.entry
  }
}
