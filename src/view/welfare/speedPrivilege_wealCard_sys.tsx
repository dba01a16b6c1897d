import { CardPage, EVERY_DAY, SingleCardView } from './card_page'
import { DAILY, rowsOfCard, SPEED } from './cards'

export const layout = (
  <CardPage
    wash="spark"
    hero="hare"
    things={['boots-0', 'tonic-2']}
    title={['加速卡', 'Speed Card', '가속 카드']}
    line={[
      '每天一份补给，队伍成长更快。',
      'Daily supplies to make your team grow faster.',
      '매일 받는 보급으로 팀이 더 빨리 자라요.',
    ]}
  />
)

const NOT_ACTIVE = 1003056

/** The card that brings what creatures need to grow. */
export class speedPrivilege_wealCard_sys extends SingleCardView {
  protected readonly card = SPEED
  protected readonly land = 'bg_jstqk_bj'
  protected readonly idle = NOT_ACTIVE

  protected drawOffer(): void {
    this.showRewards(EVERY_DAY, rowsOfCard(SPEED, DAILY)[0]?.reward)
  }
}
