/*
 * Sets up two skill cells and keeps a fighter and its damage texts moving on a timer. One counter
 * drives both: it sets the number shown and the direction in which the fighter faces.
 */
import { component, Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, Txt } from '../../core/kit'
import { battle_monster_unit } from '../../entity/battle_monster_unit'
import { combat_str, skill_unit } from '../battle'
import { Shelf, Specimens } from './shelf'

export const layout = (
  <Shelf>
    <Specimens of="skill_unit: an own skill, a foe’s buff">
      <row gap={16}>
        <prefab name="own" is="skill_unit" />
        <prefab name="foe" is="skill_unit" />
      </row>
    </Specimens>
    <Specimens of="combat_str, battle_monster_unit">
      <node width={600} height={380}>
        <Txt name="template" as="number" role="stressed" dark hidden />
        <node name="texts" x={-140} y={-160} use={component(combat_str)} />
        <node name="fighter" x={140} y={-80} use={component(battle_monster_unit, { _pathMid: 'card' })}>
          <Piece name="icon_ty" is="shadow" scale={0.75} />
        </node>
      </node>
    </Specimens>
  </Shelf>
)

/** The pieces for battles that no battle uses. */
export class battle_shelf extends BaseComponent {
  override initWidget(): void {
    const texts = this.part('texts', combat_str<[damage: number]>)
    const fighter = this.part('fighter', battle_monster_unit)
    let blows = 0
    this.part('own', skill_unit).initSkill(1, false, false)
    this.part('foe', skill_unit).initSkill(1, true, true)
    fighter.setImage(1013)
    // Must come before the first show: it gives the hidden template and the way to write a damage
    // into its label.
    texts.init(this.part('template'), (text, damage) => {
      text.getComponent(Label)!.string = `-${damage}`
    })
    // Every 0.3 seconds the damage grows by 12: 12, 24, 36.
    this.schedule(() => {
      blows += 1
      texts.show(blows * 12)
      // The direction stays within 1 to 5 and changes every fourth blow: blows 1 to 3 give 1, blow
      // 4 gives 2, blow 16 gives 5, and blow 20 starts again at 1.
      fighter.setDirection(1 + (Math.floor(blows / 4) % 5))
    }, 0.3)
  }
}
