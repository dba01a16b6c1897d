import { BaseComponent } from '../../../core/component/base_component'
import { type Caption, Piece, pressable, Txt, worded } from '../../../core/kit'
import type { Ability } from './abilities'
import { SkillSign } from './skill_pieces'

export const layout = (
  <node width={96} height={112} use={pressable('didClickSlot')}>
    <SkillSign name="sign" size={92} y={8} />
    <Piece name="ndPlus" is="plus" y={8} scale={0.7} />
    <Piece name="ndLock" is="lock" x={32} y={40} scale={0.75} />
    <Txt name="txtName" as="mapName" dark bottom={0} centerX={0} />
  </node>
)

interface GiantSlot {
  name: Caption
  ability: Ability | undefined
  icon?: string | undefined
  locked?: boolean
  tap(): void
}

/** The slot of a giant form's book or trait. */
export class elves_system_skill_unit_big extends BaseComponent {
  private tap: (() => void) | undefined

  setData({ name, ability, icon, locked = false, tap }: GiantSlot): void {
    const sign = this.part('sign', SkillSign)
    this.tap = tap
    sign.show(ability, icon)
    sign.grey = locked
    this.shown('ndPlus', !ability)
    this.shown('ndLock', locked)
    this.write('txtName', worded(name))
  }

  didClickSlot(): void {
    this.tap?.()
  }
}
