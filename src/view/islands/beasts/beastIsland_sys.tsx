/*
 * Draws three island cards over a sea picture and fills them from the island data. On opening it
 * asks the server for that data, and `draw` matches cards to `beastIslands()` by index. The base
 * class's `initWidget` starts the half-second check that calls `modeClosed`, so the override has
 * to call it.
 */
import { component } from '#engine'
import { coverWindow, ToPageEdges } from '../../../core/component/page_edges'
import { FullView, Piece } from '../../../core/kit'
import { globals } from '../../../global'
import { beastIslands } from '../../../mgrs/code_base/islands'
import { Proto_MAP } from '../../../protocol'
import { color } from '../../../skin/look'
import { zqx } from '../../../zqx'
import { openRules } from '../../common/open_rules'
import { BeastView } from './beast_view'
import { beastIsland_item_unit, ISLAND_CARD } from './beastIsland_item_unit'
import { isUnlocked } from './beasts'

const PLACES = [0, 1, 2]
const [TITLE, RULES] = [1003245, 1003014]

export const layout = (
  <FullView toFoot title={TITLE} help="didClickDescribe">
    <node left={-16} right={-16} top={-18} bottom={-16}>
      <mask name="ndSea" cover use={component(ToPageEdges, { only: 'below' })}>
        <sprite name="spBg" width={960} height={1680} />
      </mask>
    </node>
    <column gap={12}>
      {PLACES.map((at) => (
        <node {...ISLAND_CARD}>
          <prefab is="beastIsland_item_unit" name={`island${at}`} hidden />
          <Piece name={`ndMask${at}`} is="card" cover color={color.ink} opacity={80} />
        </node>
      ))}
    </column>
  </FullView>
)

/** The three islands of the beasts, to choose from. */
export class beastIsland_sys extends BeastView {
  override initWidget(): void {
    super.initWidget()
    zqx.Net.request(Proto_MAP.Island.MsgIslandDataReq)
    coverWindow(this.part('spBg'), this.part('ndSea'))
    this.picture('spBg', `${globals.ResNetPath}island/island`)
    this.follow(this.draw)
  }

  didClickDescribe(): void {
    openRules(TITLE, RULES)
  }

  protected override modeClosed(): void {
    // The entrance closes first; the base class then enters the home scene and closes this view.
    zqx.ViewMgr.closeUI('adventure_entrance_sys')
    super.modeClosed()
  }

  private draw(): void {
    for (const at of PLACES) {
      const island = beastIslands()[at]
      // The mask comes after the card in the layout and so covers it. It shows for a place without
      // an island too, and a missing `island` row counts as locked, since its level is taken as
      // Infinity.
      this.shown(`ndMask${at}`, !island || !isUnlocked(island.islandId))
      if (!island) continue
      this.shown(`island${at}`, true)
      this.part(`island${at}`, beastIsland_item_unit).setData(island)
    }
  }
}
