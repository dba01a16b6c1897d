/*
 * Lets the player choose a field map in the lower list and shows its picture, drops and reward in
 * the upper pane. The Choice holds the chosen entry, and the `row` getter reads it from there, so
 * the window keeps no second copy. A choice runs showMap, which fills the pane and ends with
 * showBox. showBox is also run by `follow`, so that the box can change while the map stays the
 * same. From the pane the player travels to the map or opens its reward window.
 */
import { component, Sprite } from '#engine'
import { Choice } from '../../core/component/choice'
import { Banner, Btn, CELL, FullView, List, Piece, painted, pressable, Txt } from '../../core/kit'
import { swort_fight } from '../../entity/swort_fight'
import { refuse } from '../../mgrs/code_base/say'
import type { RewardList } from '../../tables/columns'
import type { MapRow } from '../../tables/rows/map'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { turnLight } from '../item/turning_light'
import { view_base } from '../view_base'
import { map_change_unit, mapPicture } from './map_change_unit'
import type { MapReward } from './map_reward_sys'
import { canTakeReward, fieldMaps, isRewardTaken } from './map_rewards'

/**
 * Height of the upper pane. The list starts at DETAIL + 12 = 436, which leaves a gap of 12 between
 * the two.
 */
const DETAIL = 424
const DROPS = {
  cell: 'common_itemicon_unit',
  direction: 'horizontal',
  gap: 6,
  width: 324,
  height: CELL,
} as const

export const layout = (
  <FullView title={['地图', 'Maps', '지도']}>
    <node left={0} right={0} top={0} height={DETAIL} use={painted('card')}>
      <Banner
        name="txtChoose"
        top={0}
        bottom={0}
        wash="water"
        hero="stag"
        things={['map', 'compass-0']}
        title={['去哪儿？', 'Where to?', '어디로 갈까요?']}
        line={['选择一张地图', 'Choose a map below', '지도를 선택하세요']}
      />
      <node name="ndMap" width={648} height={DETAIL} hidden>
        <sprite name="spMap" left={0} top={24} width={300} height={200} />
        <node name="ndFight" x={-174} y={100} scale={0.8} use={component(swort_fight)} hidden />
        <Txt name="txtName" as="rowTitle" left={0} top={236} width={300} align="center" overflow="shrink" />
        <column right={0} top={20} gap={8} align="start">
          <Txt text={['可能掉落', 'Possible drops', '획득 가능']} as="label" role="note" />
          <List name="svDrops" {...DROPS} />
          <List name="svDrops2" {...DROPS} />
        </column>
        <node name="ndBox" left={0} bottom={26} width={300} height={100} use={pressable('didClickBox')}>
          <node x={-90} width={84} height={84}>
            <node name="ndLight" scale={0.8} hidden />
            <Piece is="icon-gift" width={84} height={84} />
            <Piece name="ndTaken" is="tick" x={28} y={-26} hidden />
            <Piece name="ndRed" is="dot" right={-6} top={-4} hidden />
          </node>
          <Txt
            text={['地图奖励', 'Map reward', '지도 보상']}
            as="label"
            left={124}
            centerY={0}
            width={170}
            overflow="shrink"
          />
        </node>
        <Btn
          name="btnEnter"
          text={['前往', 'Travel', '이동']}
          as="wide"
          kind="gold"
          width={324}
          right={0}
          bottom={28}
          click="didClickEnter"
        />
      </node>
    </node>
    <node left={0} right={0} top={DETAIL + 12} bottom={0} use={painted('card')}>
      <List name="svMaps" cell="map_change_unit" columns={0} grow left={16} right={16} top={20} bottom={24} />
    </node>
  </FullView>
)

const TAKEN = 1002590

/** The field maps: where the player can travel, what is found there, and the reward of each. */
export class map_change_sys extends view_base {
  /**
   * showMap ends in showBox, which reads the chosen entry back from here, so the entry has to be
   * in place by the time `chosen` is called.
   */
  private readonly maps = new Choice(this.list('svMaps', map_change_unit), {
    chosen: (map) => this.showMap(map),
  })

  override initWidget(): void {
    turnLight(this.part('ndLight'))
    this.follow(this.showBox)
    const maps = fieldMaps()
    // This is -1 when the player is on none of the listed maps. Math.max then makes the list begin
    // at its first entry, while choose still gets the -1.
    const current = maps.findIndex(({ id }) => id === zqx.SceneMgr.getCurMapId())
    this.maps.show(maps, Math.max(0, current))
    this.maps.choose(current)
  }

  /**
   * The banner is hidden and the details are shown only here, so the banner stays until a first
   * map is chosen. Both switches are simply repeated on later choices.
   */
  private showMap(mapCfg: MapRow): void {
    this.shown('txtChoose', false)
    this.shown('ndMap', true)
    this.shown('ndFight', mapCfg.id === zqx.SceneMgr.getCurMapId())
    this.write('txtName', zqx.CodeBase.getConfigRealStr(mapCfg, 'name'))
    this.autoSetSprite(this.part('spMap', Sprite), mapPicture(mapCfg), undefined, false, true)
    this.list('svDrops', common_itemicon_unit).showItem(drops(mapCfg.rewardshow), 0)
    this.list('svDrops2', common_itemicon_unit).showItem(drops(mapCfg.rewardshow2), 0)
    this.showBox()
  }

  /**
   * Returns early while no map is chosen, since `follow` can run it without a choice. The light
   * and the red dot share one answer and so appear together; a reward that is neither taken nor
   * ready leaves the gift plain.
   */
  private showBox(): void {
    const row = this.row
    if (!row) return
    const waits = canTakeReward(row)
    this.shown('ndTaken', isRewardTaken(row))
    this.shown('ndLight', waits)
    this.shown('ndRed', waits)
  }

  private get row(): MapRow | undefined {
    return this.maps.entry
  }

  didClickEnter(): void {
    if (!this.row) return
    zqx.SceneMgr.enterScene(this.row.id)
    this.close()
  }

  /**
   * A taken reward is refused at once. One that is not ready yet still opens the window, so that
   * the player can see what it holds; canGet tells the window which case it is and is not renewed
   * while it is open.
   */
  didClickBox(): void {
    const { row } = this
    if (!row) return
    if (isRewardTaken(row)) return refuse(TAKEN)
    const reward: MapReward = { canGet: canTakeReward(row), mapCfg: row }
    zqx.ViewMgr.showUI('map_reward_sys', null, 0, reward)
  }
}

/**
 * Keeps just the id of each item, so the cells receive nothing else about a possible drop, such as
 * an amount.
 */
const drops = (list: RewardList | undefined) => zqx.CodeBase.getItemDataAtStr(list).map(({ id }) => ({ id }))
