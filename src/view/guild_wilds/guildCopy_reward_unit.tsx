import { BaseComponent } from '../../core/component/base_component'
import { amountsOf, Panel, Piece, pressable, Rewards, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import type { GuildAreaRow } from '../../tables/rows/alliancearea'
import { AreaSign } from './area_sign'
import { areaName, NEEDS_LEVEL } from './wilds'

export const layout = (
  <Panel is="row" width={552} padding={{ bottom: 6 }}>
    <node width={552} height={126} use={pressable('didClickOpen', { clickDelay: 0 })}>
      <AreaSign name="sign" left={14} />
      <Txt name="txtName" as="rowTitle" left={134} top={26} />
      <Txt name="txtLevel" as="note" role="note" left={134} top={66} />
      <Piece name="ndArrow" is="arrow-down" right={24} />
    </node>
    <node name="ndRewards" width={552} height={100} hidden>
      <Rewards name="rewards" size={84} left={16} right={16} top={2} />
    </node>
  </Panel>
)

interface Preview {
  item: GuildAreaRow
  /** Kept here, since the cell may come to serve another area. */
  unfolded: boolean
}

/** An area that unfolds to show what it holds. */
export class guildCopy_reward_unit extends BaseComponent {
  private preview!: Preview

  initData(_index: number, preview: Preview): void {
    this.preview = preview
    const { item } = preview
    this.part('sign', AreaSign).show(item)
    this.write('txtName', areaName(item))
    this.write('txtLevel', text(NEEDS_LEVEL, item.unlock ?? 0))
    const known = amountsOf(item.rewardshow).filter(({ id }) => Config('item')?.[id])
    this.part('rewards', Rewards).show(known.map(({ id }) => ({ id })))
    this.showFold()
  }

  private showFold(): void {
    const { unfolded } = this.preview
    this.shown('ndRewards', unfolded)
    this.part('ndArrow').scaleY = unfolded ? -1 : 1
  }

  didClickOpen(): void {
    this.preview.unfolded = !this.preview.unfolded
    this.showFold()
  }
}
