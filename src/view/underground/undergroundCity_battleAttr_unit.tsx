import { BaseComponent } from '../../core/component/base_component'
import { Piece, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export const layout = (
  <Piece is="row" width={608} height={72}>
    <Piece is="stat-magic" left={16} centerY={3} width={40} height={40} />
    <Txt
      name="txtTrait"
      as="note"
      left={68}
      right={18}
      centerY={3}
      height={56}
      valign="center"
      overflow="shrink"
    />
  </Piece>
)

/** A trait that the foes of a floor have. */
export class undergroundCity_battleAttr_unit extends BaseComponent {
  initData(_index: number, trait: number): void {
    this.write('txtTrait', zqx.CodeBase.getConfigRealStr(Config('cardcharacter')?.[trait], 'des'))
  }
}
