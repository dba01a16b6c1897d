import { isToday } from '../../../mgrs/code_base/dates'
import { roleData } from '../../../mgrs/code_base/role'
import { getStorageInfo, setStorageInfo } from '../../../mgrs/code_base/storage'
import { configList, configNumber, configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'

declare module '../../../newReducer' {
  interface States {
    BuyBuffInfo: { list: unknown[] }
  }
}

const FIRST_RECHARGE_ON = 11154
const FIRST_RECHARGE_LEVELS = 11155
const PICTURES = 11217
const BUFF_SHOWN = 'showBuyBuff'

/** A picture under a function button that leads to something to buy. */
export interface Offer {
  button: number
  way: number
  picture: string | undefined
  /** It has come on the screen. */
  shown?(): void
}

export function firstRechargeOffer(): Offer | undefined {
  const { lv = 0, isrecharge } = roleData()
  const levels = configNumbers(FIRST_RECHARGE_LEVELS)
  const due = configNumber(FIRST_RECHARGE_ON) && !isrecharge && lv >= levels[0]! && lv <= levels.at(-1)!
  return due ? { button: 1048, way: 43, picture: configList(PICTURES)[0] } : undefined
}

/** Once for each trainer. */
export function buffOffer(): Offer | undefined {
  const shown = () => setStorageInfo(BUFF_SHOWN, zqx.CodeBase.getServTime())
  const last = getStorageInfo<number>(BUFF_SHOWN)
  if (last && !isToday(last)) shown()
  if (last || zqx.NewStore.getData('BuyBuffInfo').list) return undefined
  return { button: 1135, way: 122, picture: configList(PICTURES)[3], shown }
}
