import { Label } from '#engine'
import { ChoiceCell } from '../../core/component/choice'
import { getSignPath } from '../../core/component/picture_paths'
import { SpriteList } from '../../core/component/sprite_list'
import { CELL, CellFrame, Piece, pressable, Txt } from '../../core/kit'
import { TextColor } from '../../entity/monster/tint'
import { globals } from '../../global'
import { zqx } from '../../zqx'
import type { SkillOffer } from './skill_offers'

export const layout = (
  <node width={124} height={126} use={pressable('didClick', { clickDelay: 0 })}>
    <Piece name="ndSelect" is="row-on" cover />
    <node y={15}>
      <CellFrame name="kzvBg" scale={82 / CELL} />
      <sprite name="spIcon" width={66} height={66} />
      <sprite name="spType" x={30} y={-27} width={32} height={32} />
    </node>
    <Txt name="txtName" as="barNumber" y={-39} width={118} align="center" overflow="shrink" />
  </node>
)

/** The quality of the frame, by skill type. */
const FRAMES = [3, 4, 5]

/** A skill that the unit on turn has; its name is red when the SP don't suffice. */
export class battle_skill_unit extends ChoiceCell<SkillOffer> {
  protected draw({ skillCfg, cantUse }: SkillOffer): void {
    const { icon, attribute, skilltype } = skillCfg
    this.write('txtName', zqx.CodeBase.getConfigRealStr(skillCfg, 'name'))
    zqx.CodeBase.getColorCfg(this.part('txtName', Label), cantUse ? TextColor.red : TextColor.plain)
    this.part('kzvBg', SpriteList).index = FRAMES[skilltype]
    this.picture('spIcon', icon && `${globals.ResNetPath}skill/skillicon/${icon}`)
    this.picture('spType', attribute ? getSignPath(attribute) : undefined)
  }
}
