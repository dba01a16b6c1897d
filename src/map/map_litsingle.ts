/*
 * Puts a mark for each boss of the scene's plan on the small map, once.
 */
import { registerClass } from '#engine'
import { planOf } from '../mgrs/code_base/instance'
import { zqx } from '../zqx'
import { map_small } from './map_small'

/** The small map of an instance's scene, with a mark for each boss. */
export class map_litsingle extends map_small {
  private hasMarks = false

  override _initEvent(): void {
    this.addStateLister(() => this._mapSize.width > 0 && this.addLitUnit(), 'MsgCurPassDataRsp')
  }

  override addLitUnit(): void {
    if (this.hasMarks) return
    for (const [index, boss] of planOf(this.sceneId).bosses.entries()) {
      const [x, y] = boss.pos
      // Set before the mark is ready, so a second answer meanwhile adds no doubles; a plan without
      // bosses leaves it false, and a later answer tries again.
      this.hasMarks = true
      zqx.EntityMgr.createSingleLit(boss, index, (mark) =>
        this.receive(mark, () => this.addOtherObject(mark, this.transfromPosByZQXGrid({ x, y }))),
      )
    }
  }
}

registerClass(map_litsingle)
