import { settings } from '../../config'
import { globals } from '../../global'
import type { OpenData } from '../../mgrs/code_base/navigation'
import { roleData } from '../../mgrs/code_base/role'
import { Config } from '../../tables'
import { configList } from '../../tables/config_value'
import { zqx } from '../../zqx'

interface PopUp {
  /** Its way. */
  id: number
  param?: OpenData
  index?: number
  /** What it offers has been taken meanwhile, perhaps in another pop-up. */
  isOver?(): boolean
}

/** A pop-up that comes once its button is open and it has something to offer; a flag keeps it from coming again. */
interface Offer {
  btnId: number
  way: number
  flag: 'openRewardPop' | 'openFlowerPop' | 'openDiscountPop'
  waits(): boolean
}

export const SIGN_IN_WAY = 185
const OFFLINE_WAY = 33
const NEST_WAY = 104
const LUCKY_BAG = { btnId: 1201, way: 321 }
const DISCOUNT_SHOPS = 10437
const SILENT_SHOP = 1229
const FIRST_GUIDE = 1

const isOpen = (btnId: number) => zqx.DataMgr.getDataInst('Role').getButtonOpenOrClose(btnId)

export const canSignIn = () => !!zqx.NewStore.getData('ActDailySign').sign?.some(({ status }) => status === 2)

function offers() {
  const gift = () => zqx.NewStore.getData('YXLoginInfo').rwdStatus === 1
  const shops = configList(DISCOUNT_SHOPS).map((pair) => pair.split(':').map(Number))
  const [btnId = 0, way = 0] = shops.find(([id]) => id && isOpen(id)) ?? []
  const inStock = () => !!zqx.NewStore.getData('ActRechargeItemShopInfo').list?.some(({ count }) => count > 0)
  return {
    login: { btnId: 1190, way: 311, flag: 'openRewardPop', waits: gift },
    festival: { btnId: 1228, way: 349, flag: 'openFlowerPop', waits: gift },
    shop: { btnId, way, flag: 'openDiscountPop', waits: () => !!btnId && btnId !== SILENT_SHOP && inStock() },
  } satisfies Record<string, Offer>
}

/** The pop-ups that open by themselves: one at a time, whenever nothing else is open or goes on by itself. */
export class PopUpQueue {
  waiting: PopUp[] = []

  get isEmpty(): boolean {
    return !this.waiting.length
  }

  /** With what waits at the login. */
  fill(): void {
    const { NewStore, GuideMgr } = zqx
    const run = NewStore.getData('nestInfo').curPassInfo
    const guided = settings.OpenGuide && !GuideMgr.isGuideFinish(FIRST_GUIDE)
    this.waiting = []
    if ((NewStore.getData('offLineInfo').lastlogout ?? 0) > 0)
      this.waiting.push({ id: OFFLINE_WAY, index: 2 })
    if (!guided && canSignIn()) this.waiting.push({ id: SIGN_IN_WAY })
    if (run) this.waiting.push({ id: NEST_WAY, param: { item: run, cfg: Config('nest')?.[run.passId] } })
    if (isOpen(LUCKY_BAG.btnId)) this.waiting.push({ id: LUCKY_BAG.way })
    const { login, festival, shop } = offers()
    for (const offer of [login, festival, shop]) this.add(offer)
  }

  /** Adds what the trainer has unlocked since. */
  addLate(): void {
    const { login, festival, shop } = offers()
    for (const offer of [login, shop, festival]) {
      const level = Number(Config('buttonsort')?.[offer.btnId]?.key?.[0])
      if (!globals[offer.flag] && (roleData().lv ?? 0) >= level) this.add(offer)
    }
  }

  private add({ btnId, way, flag, waits }: Offer): void {
    if (!waits() || !isOpen(btnId)) return
    this.waiting.push({ id: way, isOver: () => !waits() })
    globals[flag] = true
  }

  openNext(): void {
    if (!zqx.Game._loadFinish || globals.SHOWMASK || globals.isAutomatic || zqx.ViewMgr.getShowUINum()) return
    this.waiting = this.waiting.filter(({ isOver }) => !isOver?.())
    const next = this.waiting.shift()
    if (next) zqx.CodeBase.openDesignatedUI(next.id, next.param, next.index)
  }
}
