import { BaseComponent } from '../../core/component/base_component'
import { Grant } from '../../core/component/grant'
import { amountsOf } from '../../core/kit'
import { lang } from '../../global'
import { heldOf } from '../../mgrs/code_base/items'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import type { TravelEventRow } from '../../tables/rows/travelevent'
import { zqx } from '../../zqx'
import { agency, BACK, type Homecoming, type Slot, slotAt, Way } from './agency'

/** The first entry is all that is given. */
export const souvenirOf = ({ itemReward, lossReward }: TravelEventRow) =>
  amountsOf(itemReward?.length ? itemReward : lossReward)[0]

/** Sees each trip through, from the claim over the ambush to the souvenir. */
export class Homecomings extends BaseComponent {
  private readonly claiming = new Grant<Slot>(this, 'MsgTravelAgencyInfoRsp', (slot) => {
    if (slotAt(slot.pos)?.status !== BACK) this.welcome(slot)
  })
  private readonly fighting = new Grant<number>(this, 'MsgTravelAgencyInfoRsp', (held) =>
    this.recallBattle(held),
  )
  private last: Pick<Homecoming, 'cfg' | 'elvelsId' | 'attrRwd' | 'cardRwd'> | undefined
  /** The last claim's, which the answer doesn't repeat. */
  private effort: Slot['attrRwd'] = []

  constructor() {
    super()
    this.addStateLister(({ result }) => {
      if (!result) return
      this.welcome(agency())
      const { isPopView, poolInfo } = agency()
      if (isPopView && poolInfo) zqx.CodeBase.openDesignatedUI(Way.levelUp, { lv: poolInfo.poolLevel })
    }, 'MsgTravelRwdRsp')
    this.addStateLister(({ result }) => this.openPostcard({ isShowReward: result }), 'MsgTravelBattleRsp')
  }

  /** One at a time: only the last claim's effort is known. */
  claim(slot: Slot): void {
    // An open postcard of the last trip would hide the next one, and its ambush.
    if (this.fighting.waiting) return refuse(lang.ClickOver)
    if (this.claiming.ask(slot, Proto_MAP.VelkariTravel.MsgTravelRwdReq, { pos: slot.pos }))
      this.effort = slot.attrRwd
  }

  fight(event: TravelEventRow): void {
    this.fighting.ask(this.souvenirsHeld(event), Proto_MAP.VelkariTravel.MsgTravelBattelReq, {
      eventId: event.id,
    })
  }

  private welcome({ eventId = 0, velkariId = 0, cardRwd }: Partial<Slot>): void {
    const cfg = Config('travelevent')?.[eventId]
    this.last = cfg && { cfg, elvelsId: velkariId, attrRwd: this.effort, cardRwd }
    if (cfg) this.openPostcard({ isHappen: cfg.battle === 1 })
    else console.warn('There is no travel event', eventId)
  }

  /** Whoever has won has the souvenir. Nobody else knows whether there was a battle. */
  private recallBattle(held: number): void {
    if (!this.last) return
    const won = this.souvenirsHeld(this.last.cfg) > held
    this.openPostcard(won ? {} : { isHappen: true, isPatient: true })
  }

  private souvenirsHeld(event: TravelEventRow): number {
    return heldOf(souvenirOf(event)?.id ?? 0)
  }

  private openPostcard(state: Partial<Homecoming>): void {
    if (!this.last) return
    const postcard: Homecoming = { ...this.last, isShowReward: true, isHappen: false, ...state }
    zqx.CodeBase.openDesignatedUI(Way.postcard, { ...postcard })
  }
}
