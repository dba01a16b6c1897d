import { BaseComponent } from '../../core/component/base_component'
import { Strip, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export const layout = (
  <Strip is="pill" height={46} padding={{ left: 18, right: 18 }}>
    <Txt name="txtName" as="mapName" role="link" dark />
  </Strip>
)

/** The name of a trait that has just worked. */
export class battle_character_unit extends BaseComponent {
  initCharacter(traitId: number): void {
    this.write('txtName', zqx.CodeBase.getConfigRealStr(Config('cardcharacter')?.[traitId], 'des2'))
  }
}
