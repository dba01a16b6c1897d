import type { Node } from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { getPortraitPath } from '../core/component/picture_paths'
import { Piece, Txt } from '../core/kit'
import type { map_entity } from '../map/map_entity'
import { gymRun, holderOf, timeHeld } from '../mgrs/code_base/gyms'
import type { GymRow } from '../tables/rows/pavilion'
import { zqx } from '../zqx'
import { FightMark } from './fight_mark'

const ENTRANCE = 10023

// The building itself is part of the map.
export const layout = (
  <node scale={0.5}>
    <node name="ndAddAnim" />
    <Txt name="txtName" as="rowTitle" dark y={226} />
    <FightMark name="ndFight" x={92} y={70} />
    <Piece name="ndTopOwner" is="tooltip" y={318} width={392} height={108}>
      <sprite name="spHead" left={16} centerY={2} width={72} height={72} />
      <Txt
        name="txtOwenerName"
        as="label"
        dark
        left={98}
        top={16}
        width={276}
        height={32}
        overflow="shrink"
      />
      <row left={96} top={52} gap={4}>
        <Piece name="swords" is="icon-battle" width={28} height={28} />
        <Txt name="txtPower" as="barNumber" role="stressed" dark />
        <Piece name="clock" is="icon-clock" width={26} height={26} />
        <Txt name="txtTimeOwner" as="barNumber" dark />
      </row>
    </Piece>
  </node>
)

/** The entrance of a gym on its street, with its name and who holds it. It takes no taps. */
export class entity_daoguanbuild extends BaseComponent {
  _mapCp: map_entity | undefined
  private gymId: number | undefined

  setData(gym: GymRow, _index: number): void {
    this.gymId = gym.id
    this.write('txtName', zqx.CodeBase.getConfigRealStr(gym, 'name'))
  }

  override initWidget(): void {
    this.part('ndAddAnim').addChild(zqx.ResMgr.createAnimById(ENTRANCE))
    this.follow(() => this.shown('ndFight', gymRun().budokanId === this.gymId))
    this.follow(this.showHolder)
    this.schedule(() => this.showTime(), 1)
  }

  get nameTag(): Node {
    return this.part('ndTopOwner')
  }

  didClickTestC(): void {
    this._mapCp?.moveToByPos(this.node.position)
  }

  setShow(): boolean {
    return true
  }

  private showHolder(): void {
    const holder = holderOf(this.gymId)
    this.shown('ndTopOwner', !!holder)
    this.picture('spHead', holder?.head ? getPortraitPath(holder.head) : undefined)
    this.write('txtOwenerName', holder?.name)
    this.shown('swords', !!holder?.power)
    this.write('txtPower', holder?.power || '')
    this.showTime()
  }

  private showTime(): void {
    const holder = holderOf(this.gymId)
    const time = holder && timeHeld(holder)
    this.shown('clock', !!time)
    this.write('txtTimeOwner', time)
  }
}
