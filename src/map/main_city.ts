import { registerClass } from '#engine'
import { type Dungeons, Proto_MAP } from '../protocol'
import { Config } from '../tables'
import type { Cell } from '../tables/columns'
import { zqx } from '../zqx'
import { normal_city } from './normal_city'

const WORLD_BOSS = 1
const STATUE_CELLS = 10370

/** The city, with the boss of all trainers and the statues of the best of the city below. */
export class main_city extends normal_city {
  private _hasStatues = false

  override _initEvent(): void {
    super._initEvent()
    this.addStateLister((answer) => this._addStatues(answer), 'MsgGetStatueDataRsp')
  }

  override addMainRoleFinish(): void {
    zqx.Net.request(Proto_MAP.Dungeons.MsgGetStatueDataReq)
  }

  override addMainMonster(): void {
    const cell = Config('boss')?.[WORLD_BOSS]?.point
    if (!cell) return
    zqx.EntityMgr.createMainBoss((boss) => this.receive(boss, () => this._put(boss, cell)))
  }

  private _addStatues({ statueData = [] }: Partial<Dungeons.MsgGetStatueDataRsp>): void {
    if (this._hasStatues) return
    this._hasStatues = true
    for (const [index, cell] of statueCells().entries()) {
      zqx.EntityMgr.createUnderCityRole({ index, rankInfo: statueData[index] }, cell, (statue) =>
        this.receive(statue, () => this._put(statue, cell)),
      )
    }
  }

  private _put(thing: Parameters<normal_city['addOtherObject']>[0], [x, y]: Cell): void {
    this.addOtherObject(thing, this.transfromPosByZQXGrid({ x, y }), 0, true)
  }
}

/** The constant's texts are read as numbers. */
function statueCells(): Cell[] {
  try {
    const cells: [unknown, unknown][] = JSON.parse(String(Config('configvalue')?.[STATUE_CELLS]?.content))
    return cells.map(([x, y]) => [Number(x), Number(y)])
  } catch (error) {
    console.error('The statues have no places', error)
    return []
  }
}

registerClass(main_city)
