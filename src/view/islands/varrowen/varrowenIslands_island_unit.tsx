/*
 * Shows one island of the chart with its picture, name and lock, and passes a tap on to the chart.
 * `setData` brings the island, its lock state and the callback. Afterwards `land_updateSelect`
 * moves the glow: the units hear the same number, so one choice lights its island and darkens the
 * others without new data.
 */
import { Sprite, SpriteState } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Piece, Txt } from '../../../core/kit'
import { tappable } from '../../../core/kit/tappable'
import { refuse, text } from '../../../mgrs/code_base/say'
import type { VarrowenIslandRow } from '../../../tables/rows/varrowenisland'
import { zqx } from '../../../zqx'
import { pictureOfIsland } from './voyage'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The island at this place of the chart was chosen. */
    land_updateSelect: number
  }
}

const NEEDS_LEVEL = 1003415
const WORDS = { width: 212, align: 'center', overflow: 'shrink', dark: true } as const

export const layout = (
  <node width={212} height={186} use={tappable(0, 'didClickItem')}>
    <node name="ndSelect" y={14} hidden>
      <Piece is="glow" width={320} height={260} />
      <Piece is="rays" width={280} height={280} />
    </node>
    <sprite name="spIsland" y={24} width={246} height={164} />
    <Txt name="txtName" as="label" y={-54} {...WORDS} />
    <node name="ndLock">
      <Piece is="lock" y={16} />
      <Txt name="txtLock" as="mapName" role="stressed" y={-81} {...WORDS} />
    </node>
  </node>
)

/**
 * `index` is handed to `click` and compared with the number in `land_updateSelect`, so both have
 * to count places alike.
 */
export interface ChartedIsland {
  item: VarrowenIslandRow
  index: number
  select: boolean
  unlock: boolean
  click(index: number): void
}

/** An island on the chart. */
export class varrowenIslands_island_unit extends BaseComponent {
  private island: ChartedIsland | undefined

  override initWidget(): void {
    this.addStateLister((index) => this.shown('ndSelect', index === this.island?.index), 'land_updateSelect')
  }

  setData(island: ChartedIsland): void {
    const { item, select, unlock } = island
    this.island = island
    this.picture('spIsland', pictureOfIsland(item))
    this.part('spIsland', Sprite).setState(unlock ? SpriteState.normal : SpriteState.grey)
    this.write('txtName', zqx.CodeBase.getConfigRealStr(item, 'name'))
    // Written for an open island as well, where it stays unseen because `ndLock` is hidden.
    this.write('txtLock', text(NEEDS_LEVEL, item.rearing))
    this.shown('ndLock', !unlock)
    this.shown('ndSelect', select)
  }

  didClickItem(): void {
    // A locked island refuses with the same words that stand on its lock; a unit without data
    // ignores the tap.
    if (this.island?.unlock) this.island.click(this.island.index)
    else if (this.island) refuse(NEEDS_LEVEL, this.island.item.rearing)
  }
}
