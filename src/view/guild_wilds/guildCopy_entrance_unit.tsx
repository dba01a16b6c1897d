import { BaseComponent } from '../../core/component/base_component'
import { Panel, Piece, pressable, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { textColor } from '../../skin/look'
import type { GuildAreaRow } from '../../tables/rows/alliancearea'
import { areaIcon, areaName, NEEDS_LEVEL, OPEN, stateOf, walkToArea } from './wilds'

export const layout = (
  <node scale={0.5}>
    <node name="ndEntrance" width={200} height={280} anchor={[0.5, 0.4]} use={pressable('didClickOpen')}>
      <Piece is="stage-plinth" y={10} width={220} height={82} />
      <Piece name="ndLight" is="rays" y={90} width={280} height={280} hidden />
      <sprite name="spIcon" y={90} width={124} height={124} />
      <Piece name="ndLock" is="lock" x={46} y={56} hidden />
      <Panel is="tooltip" y={-66} padding={{ left: 20, right: 20, top: 10, bottom: 12 }}>
        <Txt name="txtName" as="label" dark />
        <Txt name="txtState" as="mapName" dark />
      </Panel>
    </node>
  </node>
)

const CAPTIONS = {
  locked: [NEEDS_LEVEL, 'short'],
  unlocked: [1003255, 'note'],
  open: [OPEN, 'enough'],
} as const

/** Where an area begins, on the map of the wilds. */
export class guildCopy_entrance_unit extends BaseComponent {
  private area!: GuildAreaRow

  setData(area: GuildAreaRow): void {
    this.area = area
  }

  override initWidget(): void {
    this.write('txtName', areaName(this.area))
    this.picture('spIcon', areaIcon(this.area))
    this.follow(this.draw)
  }

  private draw(): void {
    const state = stateOf(this.area)
    const [words, role] = CAPTIONS[state]
    this.write('txtState', text(words, this.area.unlock ?? 0))
    this.part('txtState').color = textColor.onDark[role]
    this.shown('ndLock', state === 'locked')
    this.shown('ndLight', state === 'open')
  }

  didClickOpen(): void {
    walkToArea(this.area)
  }
}
