/*
 * Puts a trait or a box on an island map, walks the role to it on a tap, and asks the server for
 * it on arrival. When it is taken, a box plays its sparks and a trait tells what it does; the node
 * then shows or hides by whether the point still stands. `setData` has to run before `initWidget`,
 * since the methods that follow read `point`. `_mapCp` has to be set from outside, or a tap does
 * nothing.
 */
import type { Node } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Pending } from '../../../core/component/pending'
import { AnimHolder, Piece, pressable, Txt } from '../../../core/kit'
import { globals } from '../../../global'
import type { map_entity } from '../../../map/map_entity'
import { type PlacedPoint, PointType, stillStands } from '../../../mgrs/code_base/islands'
import { tell } from '../../../mgrs/code_base/say'
import { Proto_MAP, type VarrowenIsland } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { traitIcon } from './voyage'

const SPARKS = 10061
const GOOD_NEWS = 1
/** From the trainer's feet to a trait's effect. */
const CHEST_HEIGHT = 46

export const layout = (
  <node scale={0.5}>
    <node name="ndFind" y={36} width={120} height={120} use={pressable('didClickGet')}>
      <Piece is="shadow" y={-46} width={104} height={36} />
      <Piece is="glow" width={190} height={190} />
      <sprite name="spIcon" width={92} height={92} />
      <Txt name="txtName" as="mapName" dark y={66} />
    </node>
    <AnimHolder name="sparks" y={36} />
  </node>
)

/** A trait or a box that lies on an island until the trainer has walked to it. */
export class varrowenIslands_box_unit extends BaseComponent {
  _mapCp: map_entity | undefined
  private readonly taking = new Pending(this)
  private readonly sparks = this.part('sparks', AnimHolder)
  private point!: VarrowenIsland.PointData

  setData({ point }: PlacedPoint): void {
    this.point = point
    const { trait } = this
    // The type decides in which table `id` is looked up: `cardcharacter` for a trait, `maprefresh`
    // for a box. A box gets a picture but no name.
    const box = point.type === PointType.box ? Config('maprefresh')?.[point.id ?? 0] : undefined
    const icon = trait ? traitIcon(trait.icon) : box && `itemicon/${box.image}`
    this.picture('spIcon', icon && globals.ResNetPath + icon)
    this.write('txtName', trait && zqx.CodeBase.getConfigRealStr(trait, 'name'))
  }

  override initWidget(): void {
    this.addStateLister((answer) => this.answered(answer), 'MsgVarrowenIslandPointRsp')
    this.nowAndAt(this.showUntilTaken, 'MsgVarrowenIslandDataRsp')
  }

  get nameTag(): Node {
    return this.part('txtName')
  }

  didClickGet(): void {
    const map = this._mapCp
    map?.moveToByPos(this.node.position, () => {
      // The walk takes time, and the point may be gone when the role arrives.
      if (!stillStands(this.point)) return
      const request = { pos: this.point.pos, teamIdx: map._selectTeam ?? 1 }
      this.taking.ask(Proto_MAP.VarrowenIsland.MsgVarrowenIslandPointReq, request)
    })
  }

  private get trait() {
    const { type, id = 0 } = this.point
    return type === PointType.trait ? Config('cardcharacter')?.[id] : undefined
  }

  private answered({ pos, result }: VarrowenIsland.MsgVarrowenIslandPointRsp): void {
    // Other units on the map hear the same answer, so `pos` picks out the one it is for.
    if (pos !== this.point.pos) return
    const taken = result && !!zqx.Net.requests.answered
    // The box hides after the sparks, because they are part of its node and would vanish with it.
    if (taken && this.point.type === PointType.box)
      return this.sparks.play(SPARKS, 1, () => this.showUntilTaken())
    if (taken) this.bless()
    this.showUntilTaken()
  }

  private bless(): void {
    const { trait } = this
    if (!trait) return
    // Both functions are called without their object here, so neither may rely on `this`.
    const { setRtColor, getConfigRealStr } = zqx.CodeBase
    tell(setRtColor(null, getConfigRealStr(trait, 'des'), GOOD_NEWS))
    if (!trait.effect) return
    const effect = zqx.ResMgr.createAnimById(trait.effect, 1, () => effect.destroy())
    effect.y = CHEST_HEIGHT
    // The effect hangs on the role and not on this node, which may hide right afterwards.
    this._mapCp?.mainRole?.node.addChild(effect)
  }

  private showUntilTaken(): void {
    this.node.active = stillStands(this.point)
  }
}
