import { limitedShop } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { hasRewardReady, SHOP } from './bounty'

const canBuy = limitedShop(SHOP)

export const redPoints: RedPoints = { getOfferBossRedPoint: () => hasRewardReady() || canBuy() }
