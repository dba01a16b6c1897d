import { Label, type Node } from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { Pending } from '../core/component/pending'
import { Figure, Piece, pressable, Stand, Txt } from '../core/kit'
import { globals } from '../global'
import type { map_entity } from '../map/map_entity'
import { tell } from '../mgrs/code_base/say'
import { Proto_MAP, type Scene } from '../protocol'
import { nameColor } from '../skin/look'
import { Config } from '../tables'
import type { EventRow } from '../tables/rows/maprefresh'
import { zqx } from '../zqx'
import { askBattle } from './ask_battle'

const BOX = 1
const FOUGHT = 1
const OVER = 2
/** The daily count of kind 1. */
const FIRST_COUNT = 40
/** Activities that count in their own way. */
const ACT_OF_KIND_2 = 10378
const ACT_WITH_ONE_LIMIT = 10375
/** Seconds in which no other event can be tapped, and until the trainer does something on arrival. */
const LOCK = 1.5
const WAIT = 0.5
/** The side of a creature's touch area, in window units. */
const TOUCH = 88
/** Where the trainer stops, below the event. */
const ROOM = 50

export const layout = (
  <node>
    <node name="ndAll" width={60} height={60} anchor={[0.5, 0]} use={pressable('didClickTestC')}>
      <node name="ndMon" hidden>
        <Stand name="figure" />
        <Txt name="txtName" as="mapName" dark y={112} />
      </node>
      <node name="ndBox" hidden>
        <sprite name="spBox" width={36} height={36} y={18} />
      </node>
      <Piece name="ndFight" is="icon-battle" y={70} hidden />
    </node>
  </node>
)

/** Something that the server has put on a map for everybody: a creature to fight or a box to open. */
export class entity_mapevent extends BaseComponent {
  _mapCp: map_entity | undefined
  isMapEvent = true
  private _eventData: Scene.MapEvent | undefined
  /** Who was here first brings the same news as the answer, but takes nothing of the player's count. */
  private readonly asking = new Pending(this).untilDiffers(() => this.left)

  setData(event: Scene.MapEvent): void {
    this._eventData = event
  }

  get key(): number | undefined {
    return this._eventData?.key
  }

  get wildCreature(): Node | undefined {
    const { row, _eventData: { status } = {} } = this
    const waits = row && row.eventtype !== BOX && status !== FOUGHT && status !== OVER
    return waits ? this.part('ndAll') : undefined
  }

  private get row(): EventRow | undefined {
    return Config('maprefresh')?.[this._eventData?.eventId ?? 0]
  }

  override onLoad(): void {
    this.addStateLister(({ event }) => this._update(event), 'MsgMapOneEventUpdate')
    const { row } = this
    if (!row) console.error('There is no map event', this._eventData?.eventId)
    if (!row || this._eventData?.status === OVER) {
      this.node.active = false
      return
    }
    this.shown('ndFight', this._eventData?.status === FOUGHT)
    if (row.eventtype === BOX) this._showBox(row)
    else this._showCreature(row)
  }

  private _showBox({ image }: EventRow): void {
    this.shown('ndBox', true)
    this.picture('spBox', `${globals.ResNetPath}itemicon/${image}`)
  }

  private _showCreature({ image }: EventRow): void {
    const creature = Config('card')?.[image]
    if (!creature) return console.warn('There is no creature for the map event', image)
    this.shown('ndMon', true)
    // The map is shown at twice its size.
    this.node.setScale(0.5)
    this.part('ndAll').setSize(TOUCH, TOUCH)
    const txtName = this.part('txtName', Label)
    txtName.string = zqx.CodeBase.getConfigRealStr(creature, 'name')
    txtName.node.color = nameColor('onDark', creature.quality)
    this.part('figure', Figure).showCreature(creature.image)
  }

  private _update(event: Scene.MapEvent): void {
    if (event.key !== this.key) return
    this._eventData = event
    // Then no count tells.
    if (this.left < 0) this.asking.end()
    this.shown('ndFight', event.status === FOUGHT)
    if (event.status !== OVER) return
    const hide = () => {
      if (this.isValid) this.node.active = false
    }
    const animation = this.row?.animation
    if (!animation) return hide()
    this.shown('ndBox', false)
    this.node.addChild(zqx.ResMgr.createAnimById(animation, 1, hide, undefined, 1))
  }

  get nameTag(): Node {
    return this.part('txtName')
  }

  setShow(show: boolean): boolean {
    this.shown('ndAll', show)
    return true
  }

  // A tap

  didClickTestC(): void {
    if (this._eventData?.status === FOUGHT) return tell(1002601)
    if (!this._hasCount()) return
    if (this._mapCp !== zqx.SceneMgr.getCurMap() || globals.CilckBox) return
    globals.CilckBox = LOCK
    const { x, y } = this.node
    this._mapCp?.moveToByPos({ x, y: y - ROOM }, () => this.delayFunction(() => this._ask(), WAIT))
  }

  private _hasCount(): boolean {
    const { left, row } = this
    if (!left) tell(row?.actId ? 1003969 : 1002721)
    return !!left
  }

  /** How often the player may still do this, today or in the activity; below 0 there is no limit. */
  private get left(): number {
    const { actId, type } = this.row ?? {}
    if (actId) return this.getCount(actId, actId === ACT_OF_KIND_2 ? 2 : undefined)
    return zqx.CodeBase.getOneTypeCount(FIRST_COUNT + (type ?? 1) - 1)?.today ?? 0
  }

  getCount(actId: number, type?: number): number {
    const counts = zqx.NewStore.getData('ActCount').list ?? []
    return counts.find((count) => count.actId === actId && (!type || count.type === type))?.count ?? 0
  }

  private _ask(): void {
    const { row, left, _eventData, _mapCp } = this
    if (!row || !_eventData || !_mapCp?.isValid) return
    const { MsgMapEventReq } = Proto_MAP.Scene
    const request = { sceneId: _mapCp.sceneId, key: _eventData.key }
    // Meanwhile the player may have chosen the stage's fight.
    const fights = () =>
      !zqx.ViewMgr.isUIShow('main_checkpoint_sys') &&
      askBattle(() => this.asking.send(MsgMapEventReq, request))
    const isAsked = row.eventtype === BOX ? this.asking.ask(MsgMapEventReq, request) : fights()
    if (isAsked && row.actId && left > 0) tell(1003968, left - 1, limitOf(row.actId))
  }
}

/** How often the activity allows it. */
function limitOf(actId: number) {
  const rows = zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(actId).data ?? []
  const row = actId === ACT_WITH_ONE_LIMIT ? rows[0] : rows.find(({ cond }) => Number(cond[0]) === 5)
  return row?.cond[1] ?? 0
}
