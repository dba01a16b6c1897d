import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'

const TRIAL = 1
/** Trial, gym, zodiac, assist, arena, masters, casino. */
const MODES = ['icon-map', 'icon-battle', 'star-gold', 'icon-assist', 'cur-arena', 'crown', 'icon-event']

export const layout = (
  <node width={36} height={36}>
    <sprite name="ndLayoutUnit" cover use={looks(...MODES.map((piece) => `skin/${piece}`))} />
    <sprite name="spIcon" cover use={looks('skin/medal-1', 'skin/medal-2', 'skin/medal-3')} />
  </node>
)

/** Marks a pet that sits in the team of a mode; that of the trial by the team's number. */
export class pet_system_type_unit extends BaseComponent {
  initData(_index: number, { type, value }: { type: number; value: number }): void {
    this.shown('ndLayoutUnit', type !== TRIAL)
    this.shown('spIcon', type === TRIAL)
    if (type === TRIAL) this.part('spIcon', SpriteList).index = value - 1
    else this.part('ndLayoutUnit', SpriteList).index = type - 1
  }
}
