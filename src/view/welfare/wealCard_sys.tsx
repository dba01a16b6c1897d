import { Banner, ClaimStatus } from '../../core/kit'
import { view_base } from '../view_base'
import { MONTH, WEEK } from './cards'
import { shareWidth } from './halves'
import { TimedCard } from './timed_card'

export const layout = (
  <node cover>
    <Banner
      wash="water"
      hero="toadstool"
      things={['cards-6', 1]}
      title={['周卡月卡', 'Week & Month', '주간·월간 카드']}
      line={[
        '买一次，天天领钻石。',
        'Buy a card once, and collect diamonds every day.',
        '한 번 사면 매일 다이아를 받아요.',
      ]}
      top={0}
    />
    <TimedCard name="week" wash="wind" title={['周卡', 'Weekly card', '주간 카드']} left={0} />
    <TimedCard name="month" wash="light" title={['月卡', 'Monthly card', '월간 카드']} right={0} />
  </node>
)

/** The week card and the month card. */
export class wealCard_sys extends view_base {
  private readonly week = this.part('week', TimedCard)
  private readonly month = this.part('month', TimedCard)

  override initWidget(): void {
    shareWidth(this.node, this.week.node, this.month.node)
    this.follow(this.draw)
  }

  private draw(): void {
    this.week.show(WEEK)
    this.month.show(MONTH, this.week.button.status !== ClaimStatus.ready)
  }
}
