import { BaseComponent } from '../../core/component/base_component'
import { Avatar, LAND_RIM, Landscape, Piece, pressable, Strip, Txt } from '../../core/kit'
import { globals } from '../../global'
import { roleData } from '../../mgrs/code_base/role'
import { isTooSoon, tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP, type ZuvoMine } from '../../protocol'
import { color } from '../../skin/look'
import { Config } from '../../tables'
import type { MineRow } from '../../tables/rows/mine'
import { zqx } from '../../zqx'

const PILL = { is: 'pill', height: 44, gap: 6, padding: { left: 18, right: 18 } } as const

export const layout = (
  <node width={608} height={220} use={pressable('didClick')}>
    <Landscape name="land" land="dusk" cover />
    <Txt name="txtName" as="popupTitle" dark left={28} top={22} width={340} height={48} overflow="shrink" />
    <Strip {...PILL} left={24} top={76}>
      <Txt name="txtCount" as="mapName" dark />
    </Strip>
    <Strip name="ndHere" {...PILL} padding={{ left: -6, right: 18 }} left={28} bottom={34}>
      <Avatar name="head" size={64} />
      <Txt text={['开采中', 'Mining here', '채굴 중']} as="mapName" role="enough" dark />
    </Strip>
    <Strip name="ndRare" {...PILL} padding={{ left: 4, right: 18 }} right={22} top={20}>
      <Piece is="star-gold" width={38} height={38} />
      <Txt text={['稀有矿脉', 'Rare vein', '희귀 광맥']} as="mapName" role="stressed" dark />
    </Strip>
    <Piece name="ndLock" is="cell-1" {...LAND_RIM} color={color.ink} opacity={130} />
    <column name="ndCondition" centerX={90} centerY={-8} gap={4}>
      <Piece is="round">
        <Piece is="lock" y={3} />
      </Piece>
      <Strip {...PILL}>
        <Txt name="txtCondition" as="mapName" dark />
      </Strip>
    </column>
  </node>
)

const OCCUPIED = 1002903
const OPENS_AT = 1002228

export interface MineEntry {
  item: MineRow
  cfg: ZuvoMine.MineState
}

/** A mine of the list; a tap asks for its veins, and with them the list leads there. */
export class mine_middle_item_unit extends BaseComponent {
  private mine!: MineRow

  private get isLocked(): boolean {
    return (roleData().lv ?? 0) < this.mine.level
  }

  initData(_index: number, { item, cfg }: MineEntry): void {
    this.mine = item
    const picture = Config('map')?.[item.cjid]?.icon
    if (picture) this.part('land', Landscape).showLand(`${globals.ResNetPath}mapicon/${picture}`)
    this.write('txtName', zqx.CodeBase.getConfigRealStr(item, 'name'))
    this.write('txtCount', `${text(OCCUPIED)} ${cfg.count} / ${cfg.total}`)
    this.write('txtCondition', text(OPENS_AT, item.level))
    this.shown('ndRare', cfg.rare && !this.isLocked)
    this.shown('ndHere', zqx.NewStore.getData('MineList').mineId === item.id)
    this.part('head', Avatar).show({ head: roleData().head })
    for (const part of ['ndLock', 'ndCondition']) this.shown(part, this.isLocked)
  }

  didClick(): void {
    const question = Proto_MAP.ZuvoMine.MsgMineGetInfoReq
    const { id, level } = this.mine
    if (this.isLocked) return tell(OPENS_AT, level)
    // The trainer enters the first mine that answers, and would find it without the veins of another.
    const isAnother = zqx.Net.lastAsked(question)?.id !== id
    if (!isAnother || !isTooSoon(question)) zqx.Net.request(question, { id })
  }
}
