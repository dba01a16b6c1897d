/*
 * Shows what activating the fund gives at once, which premium rewards it unlocks, and how far the
 * top-up has come. The window that opens it passes an Activation to initData, and initWidget fills
 * both shelves and the recharge line from it. The button then either asks the server to activate
 * the fund or leads to the recharge, judging by the same pay figure that is on show. The next fund
 * state to arrive closes the window.
 */
import type { NodeRecord } from '#engine'
import { Pending } from '../../core/component/pending'
import { ScrollView } from '../../core/component/scroll_view'
import {
  amountsOf,
  Btn,
  type Caption,
  type Goods,
  Panel,
  Piece,
  Pop,
  Rewards,
  Rich,
  Txt,
} from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { color } from '../../skin/look'
import { rechargeFor } from '../common/open_ways'
import { view_base } from '../view_base'
import { activationRow, rechargeToActivate } from './activation'
import { FUND, termOf } from './festivals'
import { fromTheMiddle } from './fund'

/**
 * The name serves twice: as it stands for the Rewards, and with "Shelf" added for the column
 * around them. The method fill relies on both.
 */
const Shelf = ({ name, heading }: { name: string; heading: Caption }): NodeRecord => (
  <column name={`${name}Shelf`} gap={14}>
    <Txt text={heading} as="rowTitle">
      <Piece is="line" height={2} left={-30} right={-30} bottom={-4} color={color.brass} />
    </Txt>
    <Panel is="inset" width={552} padding={20}>
      <Rewards name={name} size={92} most={512} />
    </Panel>
  </column>
)

export const layout = (
  <Pop title={['激活基金', 'Activate the fund', '펀드 활성화']}>
    <Shelf name="gifts" heading={['激活即得', 'Yours at once', '즉시 획득']} />
    <Shelf name="premium" heading={['解锁高级奖励', 'Premium rewards to unlock', '해금되는 프리미엄 보상']} />
    <Rich name="txtRecharge" width={552} align="center" />
    <Btn name="btnActivate" as="wide" kind="gold" text={['激活', 'Activate', '활성화']} click="clickJH" />
  </Pop>
)

export interface Activation {
  /** The premium rewards by level; `buy` is their claim state. */
  rwdList: readonly { gjRew: Goods; buy: number }[]
  /** The highest level. */
  max: number
  /** The diamonds topped up so far. */
  pay: number
}

/** What activating the fund brings, and how much has to be topped up for it. */
export class lanternFestivalFund_t_pop extends view_base {
  private readonly activating = new Pending(this)
  private activation: Activation = { rwdList: [], max: 0, pay: 0 }

  /**
   * Fields that the caller leaves out keep their defaults, so opening it without data gives an
   * empty premium shelf and a pay of 0.
   */
  override initData(activation?: Partial<Activation>): void {
    this.activation = { ...this.activation, ...activation }
  }

  override initWidget(): void {
    const { rwdList, max, pay } = this.activation
    const row = activationRow()
    // The cut to max entries comes before the filter, so claimed rewards count towards it. With
    // max 3 and buy values of 1, 0 and 0, two rewards are left.
    const pending = rwdList.slice(0, max).filter(({ buy }) => !buy)
    this.fill('gifts', row?.reward)
    this.fill('premium', fromTheMiddle(pending.map(({ gjRew }) => gjRew)))
    this.write('txtRecharge', row && text(termOf(row, 3), `${pay} / ${rechargeToActivate()}`))
    this.addStateLister(() => this.close(), 'MsgGetActYXFundInfoRsp')
  }

  /**
   * An empty shelf is hidden along with its heading. The scroll index is a quarter of the number
   * of rewards, rounded down: 9 rewards give 2, and 3 give 0.
   */
  private fill(shelf: string, goods: Goods): void {
    const { length } = amountsOf(goods)
    this.shown(`${shelf}Shelf`, length > 0)
    this.part(shelf, Rewards).show(goods)
    this.part(shelf, ScrollView).setIndex(Math.floor(length / 4))
  }

  /**
   * The figure in pay dates from when the window was opened. Someone short of the goal is sent to
   * recharge and this window closes, so reopening it brings a newer figure.
   */
  clickJH(): void {
    if (this.activation.pay >= rechargeToActivate()) this.activating.ask(Proto_MAP.Activity.MsgActYXFundReq)
    else {
      rechargeFor(FUND)
      this.close()
    }
  }
}
