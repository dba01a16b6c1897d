import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { levelText, pressable, Txt } from '../../core/kit'
import type { GuildAreaRow } from '../../tables/rows/alliancearea'
import { AreaSign } from './area_sign'
import { areaName, OPEN, stateOf, walkToArea } from './wilds'

export const layout = (
  <sprite width={158} height={216} use={[looks('skin/row', 'skin/row-on'), pressable('didClickItem')]}>
    <AreaSign name="sign" top={20} />
    <Txt name="txtName" as="label" top={130} width={144} height={32} align="center" overflow="shrink" />
    <row top={164} centerX={0} gap={6}>
      <Txt name="txtLevel" as="mapName" role="note" />
      <Txt name="txtLocked" text={['未解锁', 'Locked', '잠김']} as="mapName" role="short" />
      <Txt name="txtOpen" text={OPEN} as="mapName" role="enough" />
    </row>
  </sprite>
)

/** An area in the list; a tap sends the trainer to its entrance. */
export class guildCopy_land_unit extends BaseComponent {
  private area!: GuildAreaRow

  initData(_index: number, area: GuildAreaRow): void {
    this.area = area
    const state = stateOf(area)
    this.getComponent(SpriteList)!.index = state === 'open'
    this.part('sign', AreaSign).show(area, state)
    this.write('txtName', areaName(area))
    this.write('txtLevel', levelText(area.unlock))
    this.shown('txtLocked', state === 'locked')
    this.shown('txtOpen', state === 'open')
  }

  didClickItem(): void {
    walkToArea(this.area)
  }
}
