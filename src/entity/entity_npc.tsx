/*
 * Places a tappable figure on a map from one row of the `npc` table and turns a tap into a walk, a
 * talk and then a view. `initNPC` has to store the row before `onLoad` runs, since the figure,
 * name and touch area are set up from it there. For a row of type 2 with a place to stand, the tap
 * moves the trainer first, and the talk's callback opens the feature on arrival; other rows go to
 * the scene manager. The guild war takes a detour over the server, whose answer comes back through
 * the listener set in `onLoad`.
 */
import { Animation, type Node } from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { pressable, Txt } from '../core/kit'
import type { map_entity } from '../map/map_entity'
import { refuse, text } from '../mgrs/code_base/say'
import { placeBefore } from '../mgrs/code_base/scenes'
import { Proto_MAP } from '../protocol'
import { Config } from '../tables'
import type { NpcRow } from '../tables/rows/npc'
import { zqx } from '../zqx'
import { Talk } from './talk'

/** The gate, which everybody passes in front of. */
const GATE = 32
/** Talks before it opens anything. */
const TALKS = 2
/** The way to the guild war, and the activity that it belongs to. */
const GUILD_WAR = 264
const GUILD_WAR_TIME = 20

export const layout = (
  <node>
    <node name="ndAddAnim" />
    <node name="ndName" y={122}>
      <Txt name="txtName" as="mapName" dark />
    </node>
    <node name="ndBtn" anchor={[0.5, 0]} use={pressable('didClickTestC')} hidden />
    <Talk name="ndTalk" y={138} />
  </node>
)

/** Somebody who stands on a map and leads to a feature, or says something first. */
export class entity_npc extends BaseComponent {
  _mapCp: map_entity | undefined
  private readonly ndAddAnim = this.part('ndAddAnim')
  private readonly talk = this.part('ndTalk', Talk)
  private _npcConfig: NpcRow | undefined

  initNPC(npcId: number): void {
    this._npcConfig = Config('npc')?.[npcId]
    if (!this._npcConfig) console.error('There is no NPC', npcId)
  }

  override onLoad(): void {
    if (this._npcConfig) this._initNpcInfo(this._npcConfig)
    this.follow(this._setName)
    this.addStateLister(({ status }) => this._enterGuildWar(status), 'MsgCheckInFightRsp')
  }

  private _initNpcInfo({ id, scale, hidehead, size, pos }: NpcRow): void {
    this.node.setScale(0.5)
    if (id === GATE) this.node.zIndex = 1
    this._showFigure()
    // In percent, on top of the node's own half size: 150 gives 1.5 here and 0.75 on the map.
    // Without a value, or with 0, the figure keeps its scale.
    if (scale) this.ndAddAnim.setScale(scale / 100)
    const ndName = this.part('ndName')
    ndName.active = !hidehead
    // A shift from the layout's place, not a position: `pos` [10, -20] puts the name at y 102.
    if (pos) ndName.setPosition(ndName.x + pos[0], ndName.y + pos[1])
    const ndBtn = this.part('ndBtn')
    ndBtn.active = !!size
    if (size) ndBtn.setSize(...size)
  }

  private _showFigure(): void {
    const { animpath, pauseanim } = this._npcConfig ?? {}
    // `setShow` may call this repeatedly, so a figure that is already there is kept. Comparing
    // with `false` lets the figure appear when there is no map to ask.
    if (!animpath || this.ndAddAnim.children.length || this._mapCp?.isNear(this.node.position) === false)
      return
    const figure = zqx.ResMgr.createAnimById(animpath)
    this.ndAddAnim.addChild(figure)
    if (pauseanim) this.scheduleOnce(() => figure.getComponent(Animation)?.pause(), 1)
  }

  /** Some names tell the level of the breeding house. */
  private _setName(): void {
    const name = zqx.CodeBase.getConfigRealStr(this._npcConfig, 'name')
    const { lv = 0 } = zqx.NewStore.getData('petHouseInfo').house ?? {}
    this.write('txtName', zqx.CodeBase.formatString(name, lv))
  }

  get nameTag(): Node {
    return this.part('txtName')
  }

  get speech(): Node {
    return this.talk.node
  }

  /** Out of sight it needs no figure. */
  setShow(show: boolean): boolean {
    this.node.active = show
    if (show) this._showFigure()
    else this.ndAddAnim.clear()
    return true
  }

  // Talking

  didClickTestC(): void {
    const row = this._npcConfig
    if (!row || zqx.SceneMgr._stopClickMap) return
    // The place is looked up for talkers alone; when none is found, the tap is handled like that
    // of any other row.
    const place = row.type === TALKS && placeBefore(row)
    if (place) this._mapCp?.moveTo(place, () => this._finishMove())
    else if (this._mapCp === zqx.SceneMgr.getCurMap()) zqx.SceneMgr.selectNPC(row.id)
  }

  /** The trainer has come. Beneath a view nobody would see the talk. */
  _finishMove(): void {
    if (this.talk.node.active || zqx.ViewMgr.coversMap()) return
    const { i18id, buttonsort } = this._npcConfig ?? {}
    this.talk.say(i18id ? text(i18id) : '', () =>
      buttonsort === GUILD_WAR ? this._askGuildWar() : this._openWay(),
    )
  }

  private _openWay(): void {
    const { CodeBase } = zqx
    const { buttonsort, buttonsortid, npcPara } = this._npcConfig ?? {}
    // A row without `buttonsortid` has no condition to meet and opens at once.
    if (buttonsortid && !CodeBase.isBtnOpen(buttonsortid)) return CodeBase.showBtnOpenTips(buttonsortid)
    // The view makes the data its own.
    if (buttonsort) CodeBase.openDesignatedUI(buttonsort, npcPara && CodeBase.deepCopyObj({ ...npcPara }))
  }

  private _askGuildWar(): void {
    if (zqx.CodeBase.getActOpenData(GUILD_WAR_TIME)) zqx.Net.request(Proto_MAP.AlliFight.MsgCheckInFightReq)
    else refuse(1003649)
  }

  private _enterGuildWar(admitted: boolean): void {
    // The answer reaches each NPC that listens, so those that lead elsewhere must ignore it, or
    // they would open their own view.
    if (this._npcConfig?.buttonsort !== GUILD_WAR) return
    if (admitted) this._openWay()
    else refuse(1003650)
  }
}
