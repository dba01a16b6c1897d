/*
 * Puts the controls of a beast island over its scene: corner map, money, fights left, cooldown,
 * formation and the way home. Buying a fight goes through an alert with the price, then a check of
 * the diamonds, and only then a request, with one Pending guarding the whole path. After a
 * reconnection the island data is requested anew.
 */
import { Pending } from '../../../core/component/pending'
import { CountLine, RoundBtn, TimeLeft } from '../../../core/kit'
import { battleAnswered } from '../../../entity/ask_battle'
import { DIAMONDS, HOME_SCENE } from '../../../global'
import { listedPrice } from '../../../mgrs/code_base/counts'
import { text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { affords } from '../../common/afford'
import { litmap_unit } from '../../map'
import { FormationBtn, LeaveBtn, Money } from '../trim'
import { BeastView } from './beast_view'
import { cooldownEnd, FIGHTS } from './beasts'

declare module '../../../layouts/names' {
  interface Called {
    beastIsland_battle_sys: beastIsland_battle_sys
  }
}

const LIST_WAY = 162
const HOUR = 3600
const [FIGHTS_LEFT, COOLDOWN] = [1002939, 1003025]
const [NOTICE, BUY, OK, CANCEL] = [1001017, 1003010, 1001019, 1001020]

export const layout = (
  <node cover fields={{ winFull: true }}>
    <node name="ndCorner" left={12} top={16} width={190} height={226}>
      <prefab is="litmap_unit" name="corner" />
    </node>
    <Money right={16} top={24} />
    <column right={22} top={96} gap={10}>
      <LeaveBtn click="didCloseMap" />
      <FormationBtn click="didClickOpenView" />
      <RoundBtn icon="icon-map" text={['地图', 'Map', '지도']} click="didClickIsShowMap" />
    </column>
    <row bottom={92} centerX={0} gap={20}>
      <TimeLeft name="cooldown" />
      <CountLine name="fights" text={FIGHTS_LEFT} />
    </row>
    <prefab is="common_mapchat_unit" bottom={12} centerX={0} />
  </node>
)

/** Lies over an island of the beasts: the fights that are left, the cooldown and the way back. */
export class beastIsland_battle_sys extends BeastView {
  private readonly buying = new Pending(this)
  private readonly corner = this.part('corner', litmap_unit)

  override initData(): void {
    this.corner.setMapId(zqx.SceneMgr.getCurMapId())
  }

  override initWidget(): void {
    super.initWidget()
    this.part('fights', CountLine).show(FIGHTS, () => this.didClickBuy())
    this.follow(this.showCooldown)
    this.addStateLister(battleAnswered, 'MsgIslandBattleRsp')
    // What was pushed without a connection is lost.
    this.addStateLister(() => zqx.Net.request(Proto_MAP.Island.MsgIslandDataReq), 'NetReconnected')
  }

  /** The view stays when the player goes from one island to another. */
  enterSceneFinish(sceneId: number): void {
    // initData set the corner for the first scene only, so without this call the map would stay on
    // the island left behind.
    this.corner.refreshMap(sceneId)
  }

  didClickBuy(): void {
    // Tested before the alert is built, so a tap during a purchase that is held back opens no
    // second alert.
    if (this.buying.holdsBack()) return
    // The price depends on how many fights were bought before, with no record counting as 0. It is
    // worked out once here, so the figure in the alert is the same one that is later held against
    // the diamonds.
    const bought = zqx.CodeBase.getOneTypeCount(FIGHTS)?.buy ?? 0
    const count = listedPrice(Config('globalcount')?.[FIGHTS]?.buyconsume ?? 0, bought)
    zqx.ViewMgr.showAlert({
      title: text(NOTICE),
      describe: text(BUY, count),
      sureText: text(OK),
      cancelText: text(CANCEL),
      showCloseBtn: false,
      // The two counts differ in meaning: the one given to affords is the price in diamonds, while
      // the request carries 1, the number of purchases.
      sureCallback: () => {
        if (affords({ id: DIAMONDS, count }))
          this.buying.ask(Proto_MAP.Count.MsgCountBuyReq, { groupId: FIGHTS, count: 1 })
      },
    })
  }

  didClickOpenView(): void {
    this.showFormation()
  }

  didClickIsShowMap(): void {
    this.shown('ndCorner', !this.part('ndCorner').active)
  }

  /** It closes with its scene, so a refusal leaves the way out in place. */
  didCloseMap(): void {
    zqx.SceneMgr.enterScene(HOME_SCENE)
    // Runs right after the scene is asked for, without waiting for its arrival.
    zqx.CodeBase.openDesignatedUI(LIST_WAY)
  }

  private showCooldown(): void {
    this.part('cooldown', TimeLeft).until(cooldownEnd(), {
      text: COOLDOWN,
      // The flag turns true within the last hour: 3599 seconds pass true, 3600 pass false.
      format: (seconds) => zqx.CodeBase.getStringBySecond(seconds, seconds < HOUR),
      over: `${text(COOLDOWN)}00: 00`,
    })
  }
}
