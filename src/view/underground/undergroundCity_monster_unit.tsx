import { BaseComponent } from '../../core/component/base_component'
import { MapCreature } from '../../entity/map_creature'
import { undergroundCity } from '../../map/undergroundCity'
import { cityData } from '../../mgrs/code_base/underground'
import type { DungeonFloorRow } from '../../tables/rows/dungeonpass'
import { zqx } from '../../zqx'

export const layout = (
  <node scale={0.5}>
    <MapCreature name="ndMonster" />
  </node>
)

/** The monster of a floor. It takes no taps: the trainer walks into it. */
export class undergroundCity_monster_unit extends BaseComponent {
  override initWidget(): void {
    // Beneath a battle it waits for its place, and may be beaten by then.
    this.nowAndAt(this.draw, 'MsgBattleResRsp')
  }

  createMonster({ scale }: DungeonFloorRow): void {
    this.part('ndMonster').setScale((scale || 100) / 100)
    this.draw()
  }

  private draw(): void {
    const { passAll, isNext, robotPoolId = 0 } = cityData()
    this.node.active = !passAll && !isNext
    if (passAll) return
    // It is set up before it has a map of its own.
    const map = zqx.SceneMgr.getCurMap()
    if (!isNext) this.part('ndMonster', MapCreature).show(robotPoolId)
    else if (map instanceof undergroundCity) map.addCityPortalAni()
  }
}
