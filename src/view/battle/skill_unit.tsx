import { LabelOutline } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export const layout = (
  <node width={232} height={68}>
    <sprite name="kzvBg" width={232} height={68} use={looks('skin/btn-small-blue', 'skin/btn-small-red')} />
    <Txt name="txtName" as="label" dark y={4} width={196} align="center" overflow="shrink" />
  </node>
)

/** A name plate for a skill or a buff, in the colours of its side. */
export class skill_unit extends BaseComponent {
  initSkill(id: number, isEnemy: boolean, isBuff: boolean): void {
    const row = Config(isBuff ? 'buff' : 'skilllevel')?.[id]
    this.write('txtName', zqx.CodeBase.getConfigRealStr(row, 'name'))
    this.part('kzvBg', SpriteList).index = isEnemy
    this.part('txtName', LabelOutline).color = isEnemy ? 0xa40000 : 0x003a83
  }
}
