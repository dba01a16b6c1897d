import { ChoiceCell } from '../../core/component/choice'
import { Piece, pressable, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import type { TitleEntry } from './titles'

export const layout = (
  <Piece is="row" width={338} height={76} use={pressable('didClick')}>
    <Piece name="ndSelect" is="row-on" cover hidden />
    <Txt name="txtName" as="rowTitle" left={24} right={72} centerY={2} overflow="shrink" />
    <Piece name="ndLock" is="lock" right={22} centerY={2} scale={0.8} />
    <Piece name="ndNew" is="dot" right={0} top={0} hidden />
  </Piece>
)

/** A title to choose. */
export class common_title_item_unit extends ChoiceCell<TitleEntry> {
  readonly wide = true

  protected draw({ data, isWon, red }: TitleEntry): void {
    this.write('txtName', zqx.CodeBase.getConfigRealStr(data, 'name'))
    this.shown('ndLock', !isWon)
    this.shown('ndNew', red)
  }
}
