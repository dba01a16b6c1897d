import { amountsOf, Piece, Strip, Txt, type Words, worded } from '../../core/kit'
import { CardPage, EVERY_DAY, SingleCardView } from './card_page'
import { AT_ONCE, DAILY, figuresOf, LIFELONG, rowsOfCard } from './cards'

const pill = { is: 'pill', height: 56, gap: 8, padding: { left: 8, right: 20 } } as const

export const layout = (
  <CardPage
    wash="light"
    hero="turtle"
    things={['crown-6', 1]}
    title={['终身卡', 'Lifetime Card', '평생 카드']}
    line={['只买一次，永远有效。', 'Buy it once. Keep it for good.', '한 번 사면 평생 내 것.']}
  >
    <Strip {...pill} left={22} top={20}>
      <Piece is="cur-diamond" width={44} height={44} />
      <Txt name="txtDaily" as="label" role="stressed" dark />
    </Strip>
    <Strip {...pill} right={22} bottom={24}>
      <Piece is="cur-exp" width={44} height={44} />
      <Txt name="txtBonus" as="label" role="stressed" dark />
    </Strip>
  </CardPage>
)

const A_DAY: Words = ['每天 ${str0}', '${str0} a day', '매일 ${str0}']
const BONUS: Words = ['离线经验 +${str0}%', '+${str0}% EXP while away', '오프라인 경험치 +${str0}%']
const NOW_AND_DAILY: Words = ['立得，此后每天可领', 'Now, then every day', '즉시, 그리고 매일']

/** The card without an end. */
export class lifelongCard_sys extends SingleCardView {
  protected readonly card = LIFELONG
  protected readonly land = 'bg_zsk_bj'
  protected readonly idle: Words = ['永久有效', 'Never expires', '기간 제한 없음']

  protected drawOffer(held: boolean): void {
    const [atOnce = [], daily = []] = [AT_ONCE, DAILY].map(
      (kind) => rowsOfCard(LIFELONG, kind).at(-1)?.reward,
    )
    this.write('txtDaily', worded(A_DAY, amountsOf(daily)[0]?.count ?? 0))
    this.write('txtBonus', worded(BONUS, (figuresOf(LIFELONG)?.exp ?? 0) / 100))
    if (held) this.showRewards(EVERY_DAY, daily)
    else this.showRewards(NOW_AND_DAILY, [...atOnce, ...daily])
  }
}
