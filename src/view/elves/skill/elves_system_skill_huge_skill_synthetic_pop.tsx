import { amountsOf, Btn, CostBtn, CostCells, Pop } from '../../../core/kit'
import { DIAMONDS } from '../../../global'
import { heldOf } from '../../../mgrs/code_base/items'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { openMaterial, TOO_FEW_DIAMONDS, TOO_FEW_ITEMS } from '../steps/step_cost'
import { type BookItem, bagItem, bookRow, faceOf } from './books'
import { SkillSheet } from './skill_pieces'

export const layout = (
  <Pop title={['合成技能书', 'Craft a book', '스킬북 제작']} gap={16}>
    <SkillSheet name="sheet" />
    <CostCells name="materials" />
    <row gap={20}>
      <Btn name="btnSell" width={200} text={['出售', 'Sell', '판매']} click="didClickSell" />
      <CostBtn name="btnCompose" kind="gold" width={320} text={['合成', 'Craft', '제작']} />
    </row>
  </Pop>
)

const ITEM_BAG = 2
const SELL_WAY = 10

/** Makes a whole book from its pieces. */
export class elves_system_skill_huge_skill_synthetic_pop extends view_base {
  private readonly materials = this.part('materials', CostCells)
  private readonly button = this.part('btnCompose', CostBtn)
  private readonly composing = this.closing().untilDiffers(({ formulaId }) => formulaId && heldOf(formulaId))
  private piece: BookItem | undefined
  private fromBooks = false

  /** `uid` is the piece's; `isBuy` says that the book bag asks, where nothing is sold. */
  override initData({ uid, isBuy = false }: { uid?: number | undefined; isBuy?: boolean }): void {
    this.piece = bagItem(uid)
    this.fromBooks = isBuy
  }

  override initWidget(): void {
    const { piece } = this
    const book = piece && bookRow(piece)
    this.shown('btnSell', !!piece && !this.fromBooks)
    if (!book) return console.warn('There is no book for the piece', piece?.id)
    const pairs = Config('item')?.[book.itemid]?.effectvalue ?? []
    const recipe = amountsOf([0, 2, 4].map((at) => ({ id: pairs[at], count: pairs[at + 1] })))
    const compose = () => this.compose(book.itemid)
    this.part('sheet', SkillSheet).show(faceOf(piece), { name: zqx.CodeBase.getConfigRealStr(book, 'name') })
    this.materials.show(
      recipe.filter(({ id }) => id !== DIAMONDS),
      openMaterial,
    )
    this.button.showRest(
      recipe.filter(({ id }) => id === DIAMONDS),
      compose,
      compose,
    )
  }

  private compose(formulaId: number): void {
    if (!this.materials.check(TOO_FEW_ITEMS) || !this.button.cost.check(TOO_FEW_DIAMONDS)) return
    this.composing.ask(Proto_MAP.Bag.MsgComposeReq, { type: ITEM_BAG, formulaId })
  }

  didClickSell(): void {
    const item = this.piece
    const [price] = amountsOf(Config('item')?.[item?.id ?? 0]?.sellreturn)
    if (!item || !price) return
    zqx.CodeBase.openDesignatedUI(SELL_WAY, {
      price: price.count,
      costId: price.id,
      max: item.count,
      num: 1,
      item,
    })
    this.close()
  }
}
