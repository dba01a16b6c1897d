import { globals } from '../../global'
import { claimable } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { DayStatus } from './calendar'
import { LIFELONG, MONTH, SPEED, WEEK, type WelfareCard } from './cards'

const DAILY_OFFERS_BUTTON = 1067

const paysToday = (...cards: WelfareCard[]) =>
  claimable('ActWealCardData', ({ list }) => list?.filter(({ id }) => cards.some((card) => card.id === id)))

export const redPoints: RedPoints = {
  getWealCardRedPoint: paysToday(MONTH, WEEK),
  getSpeedCardRedPoint: paysToday(SPEED),
  getlifeCardRedPoint: paysToday(LIFELONG),
  getDailyAttendanceRedPoint: claimable('ActDailySign', ({ sign, totalSign }) => [sign, totalSign], {
    status: DayStatus.due,
  }),
  getDayFirPoint: () => !!globals.LoginRedBtnIds[DAILY_OFFERS_BUTTON],
  getGrowthFundRedPoint: claimable('GrowthFundInfo', 'awdStatus'),
  getPassGiftBagRedPoint: claimable('LevelBonus', 'rwdStatus'),
}
