import { Choice } from '../../../core/component/choice'
import { its } from '../../../core/component/pending'
import { Btn, BtnFace, type Caption, Chips, List, Pop, Txt } from '../../../core/kit'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { ON_CARD, SubTabs } from '../sub_tabs'
import {
  BOOK,
  type BookItem,
  bookRow,
  faceOf,
  isPiece,
  itemsOfType,
  levelOfBook,
  mayWear,
  PIECE,
  TOP_BOOK_LEVEL,
  wornBook,
} from './books'
import { elves_system_skill_huge_unit } from './elves_system_skill_huge_unit'
import { SkillSheet } from './skill_pieces'

const WIDTH = 616
const ORDERS: Caption[] = [
  ['按品质', 'Quality', '등급순'],
  ['按等级', 'Level', '레벨순'],
]
const WEAR: Caption = ['装备', 'Equip', '장착']
const TAKE_OFF: Caption = ['卸下', 'Take off', '해제']

export const layout = (
  <Pop title={['巨化技能书', 'Giant skill books', '거대 스킬북']} width={688} gap={12}>
    <SubTabs name="tabs" width={WIDTH} height={430}>
      <List
        name="items"
        cell="elves_system_skill_huge_unit"
        columns={5}
        gap={0}
        enterAnim={false}
        {...ON_CARD}
        bottom={94}
      />
      <Chips name="orders" left={20} bottom={10} width={290} />
      <Txt
        name="txtState"
        as="note"
        role="note"
        right={24}
        bottom={40}
        width={270}
        align="right"
        overflow="shrink"
      />
    </SubTabs>
    <node width={WIDTH} height={180}>
      <SkillSheet name="sheet" left={12} right={12} top={4} bottom={0} />
    </node>
    <row name="ndBooks" gap={24}>
      <Btn text={['升级', 'Upgrade', '강화']} click="didClickUpgrade" />
      <Btn name="btnWear" kind="gold" text={WEAR} click="didClickWear" />
    </row>
    <Btn name="btnCompose" kind="gold" text={['合成', 'Craft', '제작']} click="didClickCompose" />
  </Pop>
)

const KINDS = [
  { type: BOOK, name: 1001842 },
  { type: PIECE, name: 1001843 },
]

const NOT_WORN = 1001858
const WORN = 1001870
const AT_THE_TOP = 1001880
const GIANT_TOO_LOW = 1001879
const ASK = { title: 1002421, takeOff: 1001867, swap: 1001878, sure: 1002425, cancel: 1002426 }

const qualityOf = ({ id }: BookItem) => Config('item')?.[id]?.quality ?? 0

interface BookBag {
  whole: readonly BookItem[]
  imperfect: readonly BookItem[]
  /** The creature. */
  uid: number
}

/** The books that a creature can wear, and the pieces that make more. */
export class elves_system_skill_huge_pop extends view_base {
  private readonly tabs = this.part('tabs', SubTabs)
  private readonly orders = this.part('orders', Chips)
  private readonly items = new Choice(this.list('items', elves_system_skill_huge_unit), {
    chosen: () => this.showItem(),
    key: ({ uid = 0 }) => uid,
  })
  /** The same request puts on and takes off. */
  private readonly wearing = this.closing().untilDiffers(its('enter'))
  private uid = 0
  /** A kind stays once it has been there. */
  private kinds = KINDS

  override initData({ whole, imperfect, uid }: BookBag): void {
    this.uid = uid
    this.kinds = KINDS.filter(({ type }) => (type === BOOK ? whole : imperfect).length > 0)
  }

  override initWidget(): void {
    this.orders.show(ORDERS, () => this.beginAnew())
    this.follow(this.draw)
  }

  private beginAnew(): void {
    this.items.mark(-1)
    this.draw()
  }

  private draw(): void {
    const type = this.kinds[this.tabs.index]?.type ?? BOOK
    this.kinds = KINDS.filter((kind) => this.kinds.includes(kind) || itemsOfType(kind.type).length > 0)
    this.tabs.show(this.kinds, () => this.beginAnew())
    this.tabs.index = this.kinds.findIndex((kind) => kind.type === type)
    const [first, second] = this.orders.chosen ? [levelOfBook, qualityOf] : [qualityOf, levelOfBook]
    const items = itemsOfType(type)
      .filter(({ enter, owner, count }) => (enter ? owner === this.uid : count > 0))
      .sort((a, b) => first(b) - first(a) || second(b) - second(a) || b.id - a.id)
    this.items.show(items)
    if (this.items.index < 0) this.items.mark(0)
    this.shown('ndBooks', type === BOOK)
    this.shown('btnCompose', type === PIECE)
    this.showItem()
  }

  private showItem(): void {
    const item = this.items.entry
    this.shown('sheet', !!item)
    this.write('txtState', item && text(item.enter ? WORN : NOT_WORN))
    this.part('btnWear', BtnFace).show(item?.enter ? 'blue' : 'gold', item?.enter ? TAKE_OFF : WEAR)
    if (!item) return
    const name = isPiece(item) ? zqx.CodeBase.getConfigRealStr(bookRow(item), 'name') : undefined
    this.part('sheet', SkillSheet).show(faceOf(item), { name })
  }

  didClickUpgrade(): void {
    const book = this.items.entry
    if (!book) return
    if (levelOfBook(book) >= TOP_BOOK_LEVEL) refuse(AT_THE_TOP)
    else
      zqx.ViewMgr.showUI('elves_system_skill_huge_skill_upgrade_pop', null, 0, {
        uid: book.uid,
        elvesUid: this.uid,
      })
  }

  didClickWear(): void {
    const book = this.items.entry
    if (!book) return
    const request = { uid: this.uid, euid: book.uid ?? 0, key: 1 }
    const wear = () => this.wearing.ask(Proto_MAP.Card.MsgHugeSkillBookPutReq, request)
    if (wornBook(this.uid))
      zqx.ViewMgr.showAlert({
        title: text(ASK.title),
        describe: text(book.enter ? ASK.takeOff : ASK.swap),
        sureText: text(ASK.sure),
        cancelText: text(ASK.cancel),
        showCloseBtn: false,
        sureCallback: wear,
      })
    else if (mayWear(this.uid, levelOfBook(book))) wear()
    else refuse(GIANT_TOO_LOW)
  }

  didClickCompose(): void {
    const piece = this.items.entry
    if (piece)
      zqx.ViewMgr.showUI('elves_system_skill_huge_skill_synthetic_pop', null, 0, {
        uid: piece.uid,
        isBuy: true,
      })
  }
}
