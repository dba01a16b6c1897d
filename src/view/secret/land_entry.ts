import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import type { map_entity } from '../../map/map_entity'
import { type Translated, tell } from '../../mgrs/code_base/say'
import { type Adventureland, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { enterLand, LandItem, landMap, tellUsed, visit } from './land'

const OPEN: Translated = [
  '秘境已经开启，之后可以直接进入',
  'The secret land is open. You can enter it later',
  '비경이 열렸습니다. 나중에 바로 들어갈 수 있습니다',
]

/** Leads into the land that was asked for, though its windows have closed, or the answer comes with a new login. */
export class LandEntry extends BaseComponent {
  private readonly asking = new Pending(this, (how) => {
    if (how === 'refused') this.wanted = undefined
  })
  /** The land's place in the list, its price in exploration points, and the map on which it was asked for. */
  private wanted: { pos: number; cost: number; map: map_entity | undefined } | undefined

  constructor() {
    super()
    this.addStateLister(({ curLandInfo }) => this.enter(curLandInfo), 'MsgCurLandInfoRsp')
  }

  get waiting(): boolean {
    return this.asking.waiting
  }

  ask(pos: number, cost: number): void {
    if (this.asking.ask(Proto_MAP.Adventureland.MsgCurLandInfoReq, { pos }))
      this.wanted = { pos, cost, map: zqx.SceneMgr.getCurMap() }
  }

  /** Who has gone elsewhere meanwhile can enter it later, for nothing. */
  private enter(land: Adventureland.CurLandData): void {
    const { wanted } = this
    this.wanted = undefined
    if (!landMap()) visit.made = false
    // A new login, before it is answered, also tells of a land that was paid for before.
    const cost = wanted?.pos === land.pos ? wanted.cost : undefined
    if (cost === undefined && !(zqx.Net.online && zqx.ViewMgr.isUIShow('secret_fight_pop'))) return
    const { map = zqx.SceneMgr.getCurMap() } = wanted ?? {}
    if (zqx.SceneMgr.isStillOn(map)) return enterLand(land, cost ?? 0)
    if (!cost) return
    tellUsed(LandItem.point, cost)
    tell(OPEN)
  }
}
