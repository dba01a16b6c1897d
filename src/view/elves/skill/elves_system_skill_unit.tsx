import type { NodeProps, NodeRecord } from '#engine'
import { ChoiceCell } from '../../../core/component/choice'
import { Piece, pressable } from '../../../core/kit'
import { Config } from '../../../tables'
import type { Creature } from '../creature_panel'
import { type Ability, equippedOf, equipType, lessonsOf } from './abilities'
import { SkillSign } from './skill_pieces'

const SIZE = 88

export const layout = (
  <node width={SIZE} height={SIZE} use={pressable('didClick')}>
    <Piece
      name="ndSelect"
      is="row-on"
      y={-2}
      scale={0.7}
      width={(SIZE + 4) / 0.7}
      height={(SIZE + 8) / 0.7}
      hidden
    />
    <SkillSign name="sign" size={SIZE - 10} />
  </node>
)

export const SKILL_SLOTS = [0, 1, 2, 3]

/** The four slots in a square; the parts are "skill0" to "skill3". */
export const SkillSlots = (props: NodeProps): NodeRecord => (
  <grid width={2 * SIZE + 2} columns={2} gap={2} {...props}>
    {SKILL_SLOTS.map((at) => (
      <prefab is="elves_system_skill_unit" name={`skill${at}`} nickName={at + 1} />
    ))}
  </grid>
)

export interface SkillSlot {
  ability?: Ability | undefined
}

/** What a creature has equipped under a heading, in its species' order. */
export function slotsOf(creature: Creature, heading: number): SkillSlot[] {
  const equipped = lessonsOf(Config('card')?.[creature.id], heading).filter((lesson) =>
    equippedOf(creature, equipType(lesson)).includes(lesson.id),
  )
  return SKILL_SLOTS.map((at) => ({ ability: equipped[at] }))
}

/** A slot for an equipped skill or trait. */
export class elves_system_skill_unit extends ChoiceCell<SkillSlot> {
  protected draw({ ability }: SkillSlot): void {
    this.part('sign', SkillSign).show(ability)
  }
}
