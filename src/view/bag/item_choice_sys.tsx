import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { amountsOf, Btn, Buttons, List, Pop, Txt } from '../../core/kit'
import { heldOf, itemName } from '../../mgrs/code_base/items'
import { spoken, tell } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { item_choice_unit } from './item_choice_unit'
import { entryFor, type ShownItem, usableOf, usedFrom } from './shown_item'

export const layout = (
  <Pop>
    <Txt name="txtDescribe" width={552} align="center" />
    <List name="gifts" cell="item_choice_unit" width={552} height={112} maxLength={560} />
    <column name="ndActions" gap={20}>
      <Txt name="txtHeld" as="label" role="note" />
      <Buttons>
        <Btn text={['全部使用', 'Use all', '모두 사용']} click="didClickUseAll" />
        <Btn text={['使用', 'Use', '사용']} kind="gold" click="didClickUse" />
      </Buttons>
    </column>
    <Btn name="btnClose" text={['关闭', 'Close', '닫기']} click="close" />
  </Pop>
)

const YOU_HAVE = ['拥有：', 'You have ', '보유: '] as const
const CHOOSE_FIRST = 1001113

/** A box of whose gifts the player takes one. */
export class item_choice_sys extends view_base {
  private readonly opening = new Pending(this)
  private readonly gifts = new Choice(this.list('gifts', item_choice_unit), {
    may: ({ isBag }) => isBag,
    chosen() {},
  })
  private item: ShownItem = { id: 0 }
  private isBag = false

  override initData({ item = { id: 0 }, isBag = false }: { item?: ShownItem; isBag?: boolean } = {}): void {
    this.item = isBag ? entryFor(item) : item
    this.isBag = isBag
  }

  override initWidget(): void {
    const { item, isBag } = this
    const row = Config('item')?.[item.id]
    this.write('txtTitle', itemName(item.id))
    this.write('txtDescribe', row && zqx.CodeBase.getConfigRealStr(row, 'describe'))
    this.gifts.show(amountsOf(row?.reward ?? item.id).map((gift) => ({ ...gift, isBag })))
    this.shown('txtDescribe', isBag)
    this.shown('ndActions', isBag)
    this.shown('btnClose', !isBag)
    if (isBag) this.follow(this.showHeld)
  }

  private showHeld(): void {
    const held = heldOf(this.item.id)
    if (held <= 0) this.close()
    else this.write('txtHeld', spoken(YOU_HAVE) + held)
  }

  didClickUse(): void {
    this.use(1)
  }
  didClickUseAll(): void {
    const { id } = this.item
    this.use(usableOf(id) || heldOf(id))
  }

  private use(count: number): void {
    const { item } = this
    const position = this.gifts.index + 1
    if (!position) tell(CHOOSE_FIRST)
    else if (item.uid)
      this.opening.ask(Proto_MAP.Bag.MsgUseMapBagItemReq, { list: usedFrom(item, count, [`${position}`]) })
  }
}
