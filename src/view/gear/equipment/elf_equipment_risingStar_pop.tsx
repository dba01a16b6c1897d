import { Pending } from '../../../core/component/pending'
import { amountsOf, CostBtn, CostCells, Gauge, Pop, Stars } from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import { type Bag, Proto_MAP } from '../../../protocol'
import { configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { ITEM_BAG, isOwned, type Owned, pieceIn } from '../bags'
import { starExpOf, starsOf } from '../gear_cell'
import { GearHead } from '../gear_head'
import { becoming, GearLines } from '../lines'
import { AT_MOST_STARS, baseLines, type DetailsData, MOST_STARS, pieceOf, rowOf } from './pieces'

export const layout = (
  <Pop title={['装备升星', 'Star up', '장비 별 올리기']} gap={16}>
    <GearHead name="head">
      <Stars name="stars" size={44} left={228} top={88} plain />
    </GearHead>
    <GearLines name="lines" columns={1} />
    <Gauge name="progress" width={552} />
    <CostCells name="materials" cell="elf_equipment_risingStar_item_unit" most={552} />
    <CostBtn name="btnRaise" as="wide" kind="gold" width={420} text={['升星', 'Star up', '별 올리기']} />
  </Pop>
)

const THRESHOLDS = 10244
const CURRENCIES = [1, 2]
const RESULT_WAY = 120

/** Pays materials into a piece until it wins a star. */
export class elf_equipment_risingStar_pop extends view_base {
  private readonly raising = new Pending(this)
  private readonly materials = this.part('materials', CostCells)
  private readonly button = this.part('btnRaise', CostBtn)
  /** As the last answer left it: the push before an answer has changed the bag's record already. */
  private piece!: Owned

  override initData({ data }: { data: DetailsData }): void {
    this.piece = pieceOf(data)
  }

  override initWidget(): void {
    this.addStateLister((answer) => this.raised(answer), 'MsgUpStarRsp')
    this.addStateLister(() => this.show(pieceIn(ITEM_BAG, this.piece.uid)), 'MsgBagDataRsp')
    this.show(this.piece)
  }

  private show(piece = this.piece): void {
    this.piece = piece
    const star = starsOf(piece)
    const done = star >= MOST_STARS
    const step = Math.min(star, MOST_STARS - 1)
    this.part('head', GearHead).show(piece)
    this.part('stars', Stars).show(star, MOST_STARS)
    this.part('lines', GearLines).show(becoming(baseLines(piece), baseLines(piece, step + 1)))
    this.part('progress', Gauge).show(done ? 0 : starExpOf(piece), configNumbers(THRESHOLDS)[step] ?? 0)

    const costs = amountsOf(rowOf(piece)?.cost?.[step])
    const raise = () => this.raise()
    this.materials.show(costs.filter(({ id }) => !CURRENCIES.includes(id)))
    this.button.showRest(
      costs.findLast(({ id }) => CURRENCIES.includes(id)),
      raise,
      raise,
    )
    this.button.face.show(done ? 'grey' : 'gold')
  }

  private raise(): void {
    if (starsOf(this.piece) >= MOST_STARS) return refuse(AT_MOST_STARS)
    if (this.raising.waiting || !this.materials.check() || !this.button.cost.check()) return
    this.raising.ask(Proto_MAP.Bag.MsgUpStarReq, { bagType: ITEM_BAG.bagType, uid: this.piece.uid })
  }

  private raised({ result, item }: Bag.MsgUpStarRsp): void {
    const oldData = this.piece
    const newData = item ?? pieceIn(ITEM_BAG, oldData.uid) ?? oldData
    if (!isOwned(newData) || newData.uid !== oldData.uid) return
    this.show(newData)
    if (result) zqx.CodeBase.openDesignatedUI(RESULT_WAY, { oldData, newData })
  }
}
