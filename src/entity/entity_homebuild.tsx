import { Sprite } from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { getRewardPath } from '../core/component/picture_paths'
import { AnimHolder, Piece, pressable, spoken, Txt } from '../core/kit'
import type { map_entity } from '../map/map_entity'
import { buildingAt, buildingPath, outputOf, storedIn } from '../mgrs/code_base/homeland'
import { tell } from '../mgrs/code_base/say'
import type { HomeBuild } from '../protocol'
import { PlotChange, PRODUCING } from '../rules/homeland'
import { Config } from '../tables'
import type { PlotRow } from '../tables/rows/buildposition'
import { zqx } from '../zqx'

export const layout = (
  <node>
    <node name="ndCreate" width={220} height={190} use={pressable('didClickBuild')} hidden>
      <Piece is="round" y={20}>
        <Piece name="ndCanCreate" is="plus" y={4} />
        <Piece name="ndLock" is="lock" y={4} />
      </Piece>
      <Txt name="txtPlot" as="mapName" dark y={-46} />
    </node>
    <node name="ndHaveCreate" y={56} width={280} height={250} use={pressable('didClickHaveBuild')} hidden>
      <sprite name="spBuild" width={324} height={252} />
      <AnimHolder name="ndStatueAnim" y={10} scale={0.7} />
      <node name="ndGet" x={-104} y={92} scale={0.86}>
        <Piece is="round" />
        <sprite name="spCircle" frame="skin/round-gold" width={96} height={96} fill="radial" />
        <sprite name="spItem" y={4} width={56} height={56} />
      </node>
    </node>
    <AnimHolder name="ndCreateAnim" y={40} scale={1.6} />
  </node>
)

/** By the kind of change. */
const WORKS: Record<number, number> = { [PlotChange.built]: 15002, [PlotChange.demolished]: 15001 }
const LOCKED = 1003483
/** The trainer stands so many rows before it. */
const BEFORE = 4

/** A plot of the homeland, with its building or the offer to build one. */
export class entity_homebuild extends BaseComponent {
  _mapCp: map_entity | undefined
  private plot!: PlotRow
  private readonly works = this.part('ndCreateAnim', AnimHolder)
  private ownAnimation = 0

  setData(plot: PlotRow): void {
    this.plot = plot
    this.node.setScale(0.5)
  }

  override initWidget(): void {
    const { type } = this.plot
    this.write(
      'txtPlot',
      spoken(
        type === PRODUCING
          ? ['工坊用地', 'Workshop plot', '공방 터']
          : ['雕像用地', 'Statue plot', '조각상 터'],
      ),
    )
    this.follow(this.drawLock)
    this.addStateLister((change) => this.hear(change), 'MsgHomeBuildUpdate')
    // The update that may follow begins with the old look.
    this.addStateLister(() => this.scheduleOnce(this.draw, 0.2), 'MsgHomelandInfoRsp')
    this.schedule(this.drawFill, 1)
    this.draw()
  }

  setShow(show: boolean): boolean {
    this.node.active = show
    return true
  }

  private get unlocked(): boolean {
    return (zqx.NewStore.getData('petHouseInfo').house?.lv ?? 0) >= this.plot.limit
  }

  private drawLock(): void {
    this.shown('ndCanCreate', this.unlocked)
    this.shown('ndLock', !this.unlocked)
  }

  private hear({ type, index }: HomeBuild.MsgHomeBuildUpdate): void {
    if (type !== PlotChange.all && index !== this.plot.id) return
    const works = WORKS[type]
    if (!works) return this.draw()
    if (type === PlotChange.built) this.shown('ndCreate', false)
    this.works.play(works, 1, this.draw)
  }

  private readonly draw = (): void => {
    if (this.works.playing) return
    const building = buildingAt(this.plot.id)
    const kind = building && Config('build')?.[building.type ?? 0]
    const output = building && kind?.buildtype === PRODUCING ? outputOf(building) : undefined
    if (building && !kind) console.error(`There is no building ${building.type}.`)
    this.shown('ndCreate', !building)
    this.shown('ndHaveCreate', !!building)
    this.shown('ndGet', !!output)
    this.picture('spBuild', kind && buildingPath(kind))
    this.picture('spItem', output && getRewardPath(output.id))
    this.animate(kind?.animpathid ?? 0)
    this.drawFill()
  }

  private animate(animation: number): void {
    if (animation === this.ownAnimation) return
    const holder = this.part('ndStatueAnim', AnimHolder)
    this.ownAnimation = animation
    if (animation) holder.play(animation, -1)
    else holder.clear()
  }

  private readonly drawFill = (): void => {
    const building = this.part('ndGet').active && buildingAt(this.plot.id)
    const capacity = building && outputOf(building)?.capacity
    if (capacity) this.part('spCircle', Sprite).fillRange = -storedIn(building) / capacity
  }

  didClickBuild(): void {
    this.visit()
  }

  didClickHaveBuild(): void {
    this.visit()
  }

  private visit(): void {
    const [x, y] = this.plot.position
    if (!this.works.playing) this._mapCp?.moveTo({ x, y: y + BEFORE }, () => this.open())
  }

  private open(): void {
    const { id: pos, type, limit } = this.plot
    if (buildingAt(pos))
      zqx.ViewMgr.showUI(type === PRODUCING ? 'home_buildmine_sys' : 'home_buildstatue_sys', null, 0, { pos })
    else if (this.unlocked) zqx.ViewMgr.showUI('home_buildset_sys', null, 0, { pos })
    else tell(LOCKED, limit)
  }
}
