import type { Node, NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { List, type ListProps, Piece, pressable, Txt } from '../../core/kit'
import { inlaid } from '../../core/kit/inlaid'
import { type PetSkill, skillIcon } from './skills'

const SIZE = 84
const NAME = 52

/** A locked one is pale, with the lock in its corner; an empty place has the lock in its middle. */
export function showLock(lock: Node, picture: Node, { cfg }: PetSkill): void {
  picture.opacity = cfg?.value ? 255 : 150
  lock.active = !cfg?.value
  lock.x = cfg ? 27 : 0
  lock.y = -lock.x
}

/** A talent, a halo or a place for one. Its heir says what a tap does. */
export abstract class PetSkillCell extends BaseComponent {
  /** `named` leaves room for "txtName" below. */
  static layout({ named = false, ...props }: NodeProps & { named?: boolean }): NodeRecord {
    return (
      <node
        width={named ? SIZE + 16 : SIZE}
        height={named ? SIZE + NAME : SIZE}
        {...props}
        use={pressable('didClick')}
      >
        <Piece is="cell-0" width={SIZE} height={SIZE} top={0} centerX={0}>
          <sprite name="spIcon" width={SIZE} height={SIZE} />
          <Piece name="ndLock" is="lock" width={40} height={40} />
        </Piece>
        {named && (
          <Txt
            name="txtName"
            as="badge"
            left={0}
            right={0}
            bottom={0}
            height={NAME - 2}
            align="center"
            overflow="shrink"
          />
        )}
      </node>
    )
  }

  private skill: PetSkill | undefined

  protected abstract tapped(skill: PetSkill): void

  initData(_index: number, skill: PetSkill): void {
    const { type, cfg } = skill
    this.skill = skill
    this.picture('spIcon', cfg && skillIcon(type, cfg.id))
    showLock(this.part('ndLock'), this.part('spIcon'), skill)
  }

  didClick(): void {
    if (this.skill) this.tapped(this.skill)
  }
}

/** A line of cells inside a page or another cell. */
export const CellLine = (props: ListProps): NodeRecord => (
  <List direction="horizontal" gap={6} height={SIZE} enterAnim={false} {...props} use={inlaid} />
)
