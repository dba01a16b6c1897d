import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { SpriteList } from '../../core/component/sprite_list'
import { CELL, CellFrame, CellMark } from '../../core/kit'
import { FightMark } from '../../entity/fight_mark'
import type { GuildAreaRow } from '../../tables/rows/alliancearea'
import { areaIcon, type stateOf } from './wilds'

/** An area's picture in the frame of its quality, with a lock or the sign of a fight. */
export class AreaSign extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={CELL} height={CELL} {...props}>
        <CellFrame name="frame" />
        <sprite name="icon" y={2} width={84} height={84} />
        <CellMark name="lock" is="locked" hidden />
        <FightMark name="fight" x={44} y={40} scale={0.8} hidden />
      </node>
    )
  }

  show(area: GuildAreaRow, state?: ReturnType<typeof stateOf>): void {
    this.part('frame', SpriteList).index = area.quality
    this.picture('icon', areaIcon(area))
    this.shown('lock', state === 'locked')
    this.shown('fight', state === 'open')
  }
}
