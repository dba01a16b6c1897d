import { zqx } from '../../zqx'

const GET_MORE = 1001047

/** Offers the way to more diamonds. */
export const offerDiamonds = () => zqx.ViewMgr.showGoldView(GET_MORE)
