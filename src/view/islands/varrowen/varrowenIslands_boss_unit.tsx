import type { Node } from '#engine'
import { MapCreature } from '../../../entity/map_creature'
import { PointType } from '../../../mgrs/code_base/islands'
import { zqx } from '../../../zqx'
import { varrowenIslands_litboss_unit } from './varrowenIslands_litboss_unit'

const BOSS_SCALE = 1.3

export const layout = (
  <node scale={0.5}>
    <MapCreature name="ndMonster" size={180} />
  </node>
)

/** A monster or the boss. It takes no taps: the map starts the battle when the role walks into it. */
export class varrowenIslands_boss_unit extends varrowenIslands_litboss_unit {
  override initWidget(): void {
    super.initWidget()
    const { type, cardId = 0 } = this.point
    const isBoss = type === PointType.boss
    this.part('ndMonster', MapCreature).show(cardId, isBoss ? 'BOSS-' : '')
    this.part('ndMonster').setScale(isBoss ? BOSS_SCALE : 1)
    if (isBoss) zqx.ViewMgr.showUI('secret_boss_sys')
  }

  get nameTag(): Node {
    return this.part('ndMonster', MapCreature).nameTag
  }
}
