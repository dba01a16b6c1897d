/*
 * Draws a full view around a tiled map that the player can drag, with a count of the challenges
 * left and two purses that lead to the shop and to recharging. initData only stores the caller's
 * title and initWidget writes it, so the data has to arrive first. The map loads through a
 * callback, and the title and the count don't wait for it.
 */
import { FullView, LAND_RIM, Piece, Purse, painted, Strip, Txt } from '../../core/kit'
import { MapMove } from '../../map/map_move'
import { map_world } from '../../map/map_world'
import { text } from '../../mgrs/code_base/say'
import { openRules } from '../common/open_rules'
import { openRecharge, openShop } from '../common/open_ways'
import { view_base } from '../view_base'
import { challengesLeft, NEST_VENTURE } from './nests'

const [DIAMONDS, COINS] = [1, 2]

export const layout = (
  <FullView help="didClickRules">
    <node left={0} right={0} top={56} bottom={64} use={painted('card')}>
      <mask name="ndMap" {...LAND_RIM} />
      <Piece is="mode-frame" {...LAND_RIM} />
    </node>
    <Strip is="pill" left={0} top={0} height={44} padding={{ left: 20, right: 20 }}>
      <Txt name="txtCount" as="label" dark />
    </Strip>
    <row right={0} top={0} gap={20}>
      <Purse name="coins" is="cur-coin" currency={COINS} click="didClickCoins" />
      <Purse name="diamonds" is="cur-diamond" currency={DIAMONDS} click="didClickDiamonds" />
    </row>
    <prefab is="common_mapchat_unit" bottom={0} centerX={0} />
  </FullView>
)

const MAP = { res: 'mxtz_kydd', pic: 'tiled_db' }
const FIRST_SIGHT = { x: 905, y: 972 }
const [LEFT_TODAY, RULES] = [1002263, 1002261]

/** The map of the nests, to be dragged about. */
export class zelmora_sys extends view_base {
  private title: string | undefined

  override initData({ item }: { item?: { title?: string } } = {}): void {
    this.title = item?.title
  }

  override initWidget(): void {
    // Only a missing title falls back to the venture's name; an empty string from the caller is
    // kept.
    this.write('txtTitle', this.title ?? text(NEST_VENTURE))
    this.follow(this.showCount)
    this.loadMap()
  }

  didClickRules(): void {
    openRules(NEST_VENTURE, RULES)
  }

  didClickCoins(): void {
    openShop()
  }

  didClickDiamonds(): void {
    openRecharge()
  }

  private showCount(): void {
    this.write('txtCount', text(LEFT_TODAY, challengesLeft()))
  }

  private loadMap(): void {
    const area = this.part('ndMap')
    const map = this.createNodeWithComponent(map_world)
    area.addComponent(MapMove).setMapInfo(area, map)
    area.addChild(map.node)
    // The camera, the layers and the holes need the loaded map, so they wait for this callback;
    // after an error none of them is touched.
    map.loadMap(MAP, (error) => {
      if (error) return
      // The map's size is copied from the area, so it must be copied again whenever the area
      // changes. Each such change also puts the camera back on FIRST_SIGHT.
      const look = () => {
        map.newSize = area.size
        map.bindCameraOnPos(FIRST_SIGHT)
      }
      area.on('size', look)
      look()
      map.addLayNd()
      map.addHoles()
    })
  }
}
