import { type Amount, Gauge, List, Panel } from '../../../core/kit'
import { battleAnswered, isBattleUnderWay } from '../../../entity/ask_battle'
import { explorer, islandRun, PointType } from '../../../mgrs/code_base/islands'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { BuffPanel } from '../../common/buff_panel'
import { common_maptop_unit } from '../../common/common_maptop_unit'
import { litmap_unit } from '../../map'
import { FormationBtn, IslandView, LeaveBtn } from '../trim'
import { varrowenIslands_attr_unit } from './varrowenIslands_attr_unit'
import { STEP, varrowenIslands_copyProgress_unit } from './varrowenIslands_copyProgress_unit'
import { askForIslands, enterRun, goHome, offerChoice } from './voyage'

export const layout = (
  <node cover fields={{ winFull: true }}>
    <node name="ndSide" left={6} top={226} width={290} height={420}>
      <prefab is="litmap_unit" name="corner" left={0} top={0} />
      <BuffPanel name="traits" cell="varrowenIslands_attr_unit" most={4} left={0} top={232} />
    </node>
    <column right={22} top={140} gap={10}>
      <LeaveBtn click="didClickClose" />
      <FormationBtn click="didClickBuZhen" />
    </column>
    <Panel is="tooltip" bottom={80} centerX={0} padding={{ left: 24, right: 24, top: 8, bottom: 20 }}>
      <List
        name="route"
        cell="varrowenIslands_copyProgress_unit"
        direction="horizontal"
        {...STEP}
        gap={0}
        maxLength={620}
        enterAnim={false}
      />
      <Gauge name="progress" width={300} />
    </Panel>
    <prefab is="common_maptop_unit" name="topBar" />
    <prefab is="common_mapchat_unit" bottom={12} centerX={0} />
  </node>
)

const islandOfRun = () => Config('varrowenisland')?.[islandRun()?.islandId ?? 0]
const hasBoss = () => !!islandRun()?.point.some(({ type }) => type === PointType.boss)

/** Lies over one map of an island that is explored: the team's health, its traits, and how far the run has come. */
export class varrowenIslands_map_sys extends IslandView {
  private readonly topBar = this.part('topBar', common_maptop_unit)
  /** Rewards to choose from; they wait for the battle to close, or their time would run out behind it. */
  private prizes: Amount[] | undefined
  private hadBoss = hasBoss()

  override initData(): void {
    const island = islandOfRun()
    const name = island && zqx.CodeBase.getConfigRealStr(island, 'name')
    this.part('corner', litmap_unit).setMapId(zqx.SceneMgr.getCurMapId(), null, name)
    this.topBar._clickBack = (folded) => this.shown('ndSide', folded)
  }

  override initWidget(): void {
    this.follow(this.showHealth, 'map_teamHp_update')
    this.showRoute()
    this.follow(this.showGains)
    this.addStateLister(({ rwdList }) => this.answered(rwdList), 'MsgVarrowenIslandPointRsp')
    this.addStateLister(() => this.hearRun(), 'MsgVarrowenIslandDataRsp')
    for (const name of ['closeGameOver', 'battleCalledOff'] as const)
      this.addStateLister(() => this.offer(), name)
    // The next map opens this view anew.
    this.addStateLister(
      () => !zqx.SceneMgr.isLeaving && enterRun() && this.close(),
      'MsgVarrowenIslandToNextRsp',
    )
  }

  /** It closes with its scene, so a refusal leaves the way out in place. */
  didClickClose(): void {
    zqx.Net.request(Proto_MAP.VarrowenIsland.MsgVarrowenIslandDropOutReq)
    // The answer doesn't tell the store that the run is over.
    askForIslands()
    goHome()
  }

  didClickBuZhen(): void {
    this.showFormation()
  }

  private answered(prizes: Amount[]): void {
    this.hadBoss = hasBoss()
    if (prizes.length) this.prizes = prizes
    battleAnswered()
    if (!isBattleUnderWay()) this.offer()
  }

  /** After a broken line it tells of the boss's end. What the balls hold shows as they open. */
  private hearRun(): void {
    if (this.hadBoss && islandRun() && !hasBoss()) this.prizes = []
    this.hadBoss = hasBoss()
    if (!isBattleUnderWay()) this.offer()
  }

  private offer(): void {
    if (this.prizes) offerChoice(islandOfRun(), this.prizes)
    this.prizes = undefined
  }

  private showHealth(): void {
    if (explorer()) this.topBar.setTeamHp(islandRun()?.blood)
  }

  private showRoute(): void {
    const curMapId = islandRun()?.mapId ?? 0
    const maps = islandOfRun()?.mapID ?? []
    this.list('route', varrowenIslands_copyProgress_unit).showItem(
      maps.map((mapId, index) => ({ curMapId, mapId, index, len: maps.length })),
    )
  }

  private showGains(): void {
    const { addCharacter = [], progress: [done = 0, total = 0] = [] } = islandRun() ?? {}
    this.part('traits', BuffPanel).show(varrowenIslands_attr_unit, addCharacter)
    this.part('progress', Gauge).show(total && done, total || 1, `${done}/${total}`)
  }
}
