import { Pending } from '../../core/component/pending'
import { getRewardPath } from '../../core/component/picture_paths'
import { CostBtn, Piece, Purse, TimeLeft } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { heldOf, refuseWithout } from '../../mgrs/code_base/items'
import { inStock } from '../../mgrs/code_base/limits'
import { isTooSoon, refuse } from '../../mgrs/code_base/say'
import type { Sent } from '../../mgrs/requests'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { windowOf } from '../activity'
import { Standee } from '../common/standee'
import { cellsIn } from '../common/turning_card'
import { DrawDoor, DrawLayout } from '../draws'
import { view_base } from '../view_base'
import { board, FLOP_GIFT, isFresh, terms } from './flop_gift'
import { CARD, isDoubled, limitActivities_flopGetGift_unit } from './limitActivities_flopGetGift_unit'

const SLOTS = Array.from({ length: 8 }, (_, at) => ({
  x: ((at % 4) - 1.5) * (CARD.width + 8),
  y: (at < 4 ? 0.5 : -0.5) * (CARD.height + 12),
}))

export const layout = (
  <node cover needs={['limitActivities_flopGetGift_unit']}>
    <DrawLayout
      wash="water"
      title={['翻牌有礼', 'Card flip', '카드 뒤집기']}
      line={['每轮第一张免费', 'The first card is on the house', '첫 카드는 무료예요']}
      doors={[
        <DrawDoor to="prizes" click="didClickReward" />,
        <DrawDoor to="ranking" click="didClickRank" />,
      ]}
      stage={[
        <Standee mascot="chest" centerX={-130} width={200} top={160} bottom={60} />,
        <Standee mascot="hare" centerX={130} width={400} top={22} bottom={10} />,
      ]}
      between={640}
      buttons={false}
    >
      <Piece is="card" left={0} right={0} top={0} height={534}>
        <TimeLeft name="refreshTime" bare="page" centerX={0} bottom={12} />
        <node name="slots" y={24}>
          {SLOTS.map((place) => (
            <node {...place} />
          ))}
        </node>
      </Piece>
      <Purse
        name="flipItems"
        label="txtFlipItems"
        click="didClickAdd"
        left={28}
        bottom={28}
        width={200}
        hidden
      >
        <sprite name="spFlipItem" left={-14} y={2} width={60} height={60} />
      </Purse>
      <CostBtn name="btnRefresh" as="wide" right={0} bottom={0} hidden>
        <Piece name="ndRefreshDot" is="dot" right={-2} top={-8} />
      </CostBtn>
    </DrawLayout>
  </node>
)

const request = () => Proto_MAP.Activity.MsgActFlipPokerReq
const [INFO, BUY, TURN, REFRESH] = [1, 2, 3, 4]
const BUY_WAY = 197
/** Seconds between two questions about a board that stays overdue. */
const ASK_AGAIN = 10

const [TIME_LEFT, ENDED, REFRESHES_IN] = [1002075, 1002067, 1004078]
const REFRESH_NAME = 1001103
const [LIMIT_REACHED, TOO_FEW_DIAMONDS] = [1002437, 1001469]

/** Eight cards with a prize behind each. */
export class limitActivities_flopGetGift_sys extends view_base {
  private readonly turning = new Pending(this)
  private readonly refreshing = new Pending(this, (how) => {
    if (how === 'refused') this.wantsNewBoard = false
  })
  private cards: limitActivities_flopGetGift_unit[] = []
  /** The next state is a new board. */
  private wantsNewBoard = false
  /** The deal has ended. */
  private isSendCard = false
  /** The refresh time that has passed, and when the server was last asked about it. */
  private overdue: { refreshTime: number; askedAt: number; sent: Sent | undefined } | undefined

  override initWidget(): void {
    this.part('time', TimeLeft).until(windowOf(FLOP_GIFT, 'Open')[1], {
      text: TIME_LEFT,
      format: zqx.CodeBase.getSecondToByTimeString,
      over: ENDED,
    })
    this.nowAndAt(this.draw, 'MsgActFlipPokerRsp')
    this.follow(this.drawFlipItems)
    this.schedule(() => this.askIfOverdue(), 0.5)
  }

  /** No card is being turned, and no new board is on its way. */
  private get isOpenCard(): boolean {
    return !this.turning.waiting && !this.refreshing.waiting && !this.cards.some(({ turning }) => turning)
  }

  private draw(): void {
    const { pokerList = [], refreshTime } = board()
    const { itemId, refreshPrice } = terms() ?? {}
    if (!pokerList.length || itemId === undefined) return
    this.drawRefresh(refreshPrice)
    const renewed = this.overdue && this.overdue.refreshTime !== refreshTime
    const laidDown = this.cards.some(({ key }, at) => key && !pokerList[at]?.key)
    if (renewed) this.overdue = undefined
    else if (this.overdue) this.overdue.sent = undefined
    if (this.wantsNewBoard || renewed || laidDown || !this.cards.length) this.build(itemId)
    else this.showChange()
  }

  private drawRefresh(price = 0): void {
    const { freeRefresh, refreshTime } = board()
    const button = this.part('btnRefresh', CostBtn)
    const refresh = () => this.didClickRefresh()
    button.node.active = true
    button.face.show(freeRefresh ? 'gold' : 'blue', REFRESH_NAME)
    button.show({ id: DIAMONDS, count: freeRefresh ? 0 : price }, refresh, refresh)
    this.shown('ndRefreshDot', !!freeRefresh)
    this.part('refreshTime', TimeLeft).until(refreshTime, {
      text: REFRESHES_IN,
      format: zqx.CodeBase.getOne3LimiTime,
    })
  }

  private drawFlipItems(): void {
    const { itemId } = terms() ?? {}
    this.shown('flipItems', !!itemId)
    if (!itemId) return
    this.picture('spFlipItem', getRewardPath(itemId))
    this.write('txtFlipItems', heldOf(itemId))
  }

  private build(propId: number): void {
    const { pokerList = [], colourNum = 1 } = board()
    this.wantsNewBoard = false
    this.isSendCard = false
    this.cards = this.part('slots').children.flatMap((slot, at) => {
      const info = pokerList[at]
      const [card] = cellsIn(slot, limitActivities_flopGetGift_unit, info ? 1 : 0)
      if (!card || !info) return []
      const pos = { x: -slot.x, y: -slot.y }
      card.setData({ id: at + 1, info, pos, isFirst: isFresh(), propId, bgIndex: colourNum, open: this.open })
      return card
    })
    this.drawMarks()
    this.scheduleOnce(this.deal, 0.5)
  }

  private readonly deal = (): void => {
    for (const [at, card] of this.cards.entries()) {
      card.startAniFunc(() => {
        const info = board().pokerList?.[at]
        if (info?.key && !card.key) card.openAniFunc(info, false)
        if (card === this.cards.at(-1)) this.isSendCard = true
      })
    }
  }

  private showChange(): void {
    const { pokerList = [], nextDouble } = board()
    for (const [at, card] of this.cards.entries()) {
      const info = pokerList[at]
      const onItsWay = card.node.x !== 0
      if (info?.key && info.key !== card.key && !onItsWay) card.openAniFunc(info, true)
      if (isDoubled(info)) card.openAniShowDFunc(at + 1)
    }
    this.scheduleOnce(this.drawMarks, nextDouble ? 1 : 0.1)
  }

  private readonly drawMarks = (): void => {
    const { pokerList = [], nextDouble = false } = board()
    for (const [at, card] of this.cards.entries()) {
      card.isFirstFunc(isFresh())
      card.isDoubleFunc(nextDouble)
      card.isCountFunc(pokerList[at])
    }
  }

  private askIfOverdue(): void {
    const { refreshTime } = board()
    const now = zqx.CodeBase.getServTime()
    if (refreshTime === undefined || now < refreshTime || !this.cards.length || !this.isOpenCard) return
    const { askedAt = 0, sent } = this.overdue ?? {}
    if (now - askedAt < ASK_AGAIN || sent?.fate === 'refused') return
    this.overdue = { refreshTime, askedAt: now, sent: zqx.Net.request(request(), { type: INFO, num: 0 }) }
  }

  private readonly open = (id: number): void => {
    const { itemId = 0 } = terms() ?? {}
    // The free card may be on its way to an earlier window.
    if (isFresh() && isTooSoon(request())) return
    if (!isFresh() && heldOf(itemId) < 1) refuseWithout(itemId)
    else if (this.isOpenCard && !board().pokerList?.[id - 1]?.key)
      this.turning.ask(request(), { type: TURN, num: id })
  }

  didClickRefresh(): void {
    if (!this.isOpenCard || !this.isSendCard) return
    if (!this.part('btnRefresh', CostBtn).cost.check(TOO_FEW_DIAMONDS)) return
    if (this.refreshing.ask(request(), { type: REFRESH, num: 1 })) this.wantsNewBoard = true
  }

  didClickAdd(): void {
    const offer = terms()
    if (!offer) return
    const left = () => inStock(offer.limit, board().buyCount)
    zqx.CodeBase.openDesignatedUI(BUY_WAY, {
      id: offer.itemId,
      cost: { id: DIAMONDS, count: offer.itemPrice },
      click: (num: number) =>
        left() > 0 ? zqx.Net.request(request(), { type: BUY, num }) : refuse(LIMIT_REACHED),
      limitCount: offer.limit,
      curCount: left(),
    })
  }

  didClickReward(): void {
    zqx.ViewMgr.showUI('limitActivities_flopGetGift_reward_sys')
  }

  didClickRank(): void {
    zqx.ViewMgr.showUI('limitActivities_flopGetGift_rank_sys')
  }
}
