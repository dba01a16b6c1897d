import type { Texts } from '../../features'
import type { Activities } from '../activity/activities'

export const activities: Activities = { 10158: { rows: [] } }

export const i18n: Texts = {
  1003005: [
    '活动期间，稀有精灵会出现在活动猎场。使用活动猎场券刷新，遇到心仪的精灵就投出捕捉球吧！',
    'While the event lasts, rare creatures roam a ground of their own. Spend event tickets to track them, and throw a ball when you meet one you like!',
    '이벤트 기간에는 희귀 정령이 전용 사냥터에 나타납니다. 이벤트 사냥권으로 찾아보고, 마음에 드는 정령에게 볼을 던지세요!',
  ],
}
