import type { NodeRecord } from '#engine'
import { Pending } from '../../../core/component/pending'
import { type Amount, amountsOf, Btn, Cost, type Goods, List, Pop, Txt } from '../../../core/kit'
import { NO_ANSWER, refuse, text } from '../../../mgrs/code_base/say'
import { type Bag, type BaseType, Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { isNewRoll, undecidedRoll } from '../../common/rolls'
import { view_base } from '../../view_base'
import { type GearBag, type Owned, pieceIn } from '../bags'
import { GearHead } from '../gear_head'
import type { Line } from '../lines'
import { gear_wash_unit } from './gear_wash_unit'

interface WashParts {
  /** Tells which piece it is. */
  head?: NodeRecord
  /** A `gear_wash_unit`. */
  cell?: string
}

export const WashLayout = ({ head = <GearHead name="head" />, cell = 'gear_wash_unit' }: WashParts) => (
  <Pop title={['洗练', 'Reroll', '재설정']} gap={16}>
    {head}
    <Txt
      as="note"
      role="note"
      text={[
        '点击属性可锁定，洗练时保持不变',
        'Tap a stat to lock it. The rest are rolled again',
        '능력치를 눌러 잠그면 그대로 유지됩니다',
      ]}
    />
    <List name="lines" cell={cell} width={552} height={88} gap={8} maxLength={420} enterAnim={false} />
    <row gap={24}>
      <column name="byMoney" gap={8}>
        <Cost name="moneyPrice" held />
        <Btn
          name="btnMoney"
          width={264}
          text={['货币洗练', 'Pay to reroll', '재화로 재설정']}
          click="clickMoney"
        />
      </column>
      <column name="byItem" gap={8}>
        <Cost name="itemPrice" held />
        <Btn
          name="btnItem"
          width={264}
          kind="gold"
          text={['道具洗练', 'Reroll', '아이템 재설정']}
          click="clickItem"
        />
      </column>
    </row>
  </Pop>
)

/** How one kind of gear is washed. */
export interface WashRules {
  bag: GearBag
  line(line: BaseType.EquipData): Line
  /** With so many lines locked; without a price it can't be had that way. */
  prices(piece: Owned, locked: number): { item: Goods; money: Goods }
  /** Stands after the name of its quality. */
  note?(piece: Owned): string
  showResult(roll: Bag.MsgPracticeRsp): void
  /** In place of the game's own prompt, when the money falls short. */
  tooPoor?(): void
  /** No new roll is asked for until the last one was dropped or has come back as kept. */
  waitsForChoice?: boolean
}

const FIRST_QUALITY = 1001541

const hasPrice = (price: Goods) => amountsOf(price).length > 0

/** Rolls the lines of a piece again, but for those that the player locks. */
export abstract class Wash extends view_base {
  protected abstract readonly rules: WashRules
  /** The one that the layout names. */
  protected readonly cell = gear_wash_unit
  /** Of the piece; `initData` sets it. */
  protected uid: number | undefined
  private readonly washing = new Pending(this, (how) => {
    if (how === 'reconnected' && this.awaited) refuse(NO_ANSWER)
  })
  /** The roll that was asked for has not come. */
  private awaited = false
  /** The player has still to drop or to keep the last one. */
  private isOffered = false
  /** Numbers from 1, in the order of their locking. */
  private readonly locks = new Set<number>()
  /** What the roll under way costs in items. */
  private spent: Amount[] = []

  override initWidget(): void {
    this.addStateLister((roll) => this.rolled(roll), 'MsgPracticeRsp')
    this.addStateLister(() => {
      this.isOffered = false
    }, 'updateBtnState')
    this.follow(this.draw)
    const roll = this.piece && undecidedRoll(this.rules.bag.bagType, this.piece)
    if (roll) this.rules.showResult(roll)
  }

  /** Once a roll is paid for, the window stays until it can show it. */
  override close(): void {
    if (!this.isBusy) super.close()
  }

  private get isBusy(): boolean {
    return this.washing.waiting || this.isOffered
  }

  private get piece(): Owned | undefined {
    return pieceIn(this.rules.bag, this.uid)
  }

  private draw(): void {
    const { piece, rules, locks } = this
    if (!piece) return this.close()
    this.showHead(piece)
    this.list('lines', this.cell).showItem(
      piece.equipdata.map((line, at) => ({
        line: rules.line(line),
        locked: locks.has(at + 1),
        tap: () => this.toggle(piece, at + 1),
      })),
    )
    const { item, money } = rules.prices(piece, locks.size)
    this.part('itemPrice', Cost).show(item)
    this.part('moneyPrice', Cost).show(money)
    this.shown('byItem', hasPrice(item))
    this.shown('byMoney', hasPrice(money))
  }

  protected showHead(piece: Owned): void {
    const quality = text(FIRST_QUALITY + (Config('item')?.[piece.id]?.quality ?? 1) - 1)
    const note = this.rules.note?.(piece)
    this.part('head', GearHead).show(piece, note ? `${quality} · ${note}` : quality)
  }

  /** One line has to stay free, or the roll would change nothing. */
  private toggle(piece: Owned, number: number): void {
    const { locks, rules } = this
    const locked = locks.size + 1
    const canLock = () =>
      locked < piece.equipdata.length && Object.values(rules.prices(piece, locked)).some(hasPrice)
    if (!locks.delete(number) && canLock()) locks.add(number)
    this.draw()
  }

  clickItem(): void {
    this.wash(true)
  }
  clickMoney(): void {
    this.wash(false)
  }

  private wash(useItem: boolean): void {
    const { piece, rules, locks } = this
    if (!piece || this.isBusy) return
    const price = this.part(useItem ? 'itemPrice' : 'moneyPrice', Cost)
    if (!price.check(useItem ? undefined : rules.tooPoor)) return
    this.spent = useItem ? amountsOf(rules.prices(piece, locks.size).item) : []
    this.awaited = true
    const { bagType } = rules.bag
    this.washing.ask(Proto_MAP.Bag.MsgPracticeReq, { bagType, uid: piece.uid, lock: [...locks], useItem })
  }

  private rolled(roll: Bag.MsgPracticeRsp): void {
    if (roll.bagType !== this.rules.bag.bagType || roll.uid !== this.uid) return
    if (!isNewRoll(roll, this.awaited)) return
    this.awaited = false
    const hasLines = roll.newList.length > 0
    this.isOffered = hasLines && !!this.rules.waitsForChoice
    if (hasLines) this.rules.showResult(roll)
    if (this.spent.length) zqx.ViewMgr.showConsumeItemTips(this.spent.splice(0))
  }
}
