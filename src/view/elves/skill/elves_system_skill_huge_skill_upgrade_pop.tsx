import type { NodeRecord } from '#engine'
import { its } from '../../../core/component/pending'
import { amountsOf, Btn, CostCells, Gauge, levelText, Piece, Pop, painted } from '../../../core/kit'
import { heldOf } from '../../../mgrs/code_base/items'
import { refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { openMaterial, TOO_FEW_ITEMS } from '../steps/step_cost'
import { skillOf } from './abilities'
import { type BookItem, bagItem, bookRow, faceOf, levelOfBook, mayWear, TOP_BOOK_LEVEL } from './books'
import { SkillSheet } from './skill_pieces'

const level = (name: string, ground: 'row' | 'row-on'): NodeRecord => (
  <node width={564} height={196} use={painted(ground)}>
    <SkillSheet name={name} left={18} right={18} top={14} bottom={16} />
  </node>
)

export const layout = (
  <Pop title={['技能书升级', 'Upgrade the book', '스킬북 강화']} gap={10}>
    {level('now', 'row')}
    <Piece is="stat-arrow" width={36} height={36} rotation={90} />
    {level('next', 'row-on')}
    <Gauge name="ready" width={340} />
    <CostCells name="materials" />
    <Btn kind="gold" width={300} text={['升级', 'Upgrade', '강화']} click="didClickUpgrade" />
  </Pop>
)

const ITEM_BAG = 2
const MATERIALS = 3

const GIANT_TOO_LOW = 1001911

/** Raises a book by one level. */
export class elves_system_skill_huge_skill_upgrade_pop extends view_base {
  private readonly upgrading = this.closing().untilDiffers(its('cultureAttr'))
  private uid: number | undefined
  private elvesUid = 0

  override initData({ uid, elvesUid }: { uid: number | undefined; elvesUid: number }): void {
    this.uid = uid
    this.elvesUid = elvesUid
  }

  override initWidget(): void {
    this.follow(this.draw)
  }

  /** As the bag has it now: a late answer may raise it while the window is open. */
  private get book(): BookItem | undefined {
    return bagItem(this.uid)
  }

  private draw(): void {
    const { book } = this
    if (!book || levelOfBook(book) >= TOP_BOOK_LEVEL) return this.close()
    for (const [step, part] of ['now', 'next'].entries()) {
      const lv = levelOfBook(book) + step
      const face = faceOf(book, lv)
      const name = `${zqx.CodeBase.getConfigRealStr(skillOf(face), 'name')} ${levelText(lv)}`
      this.part(part, SkillSheet).show(face, { name })
    }
    this.part('materials', CostCells).show(this.costs, openMaterial)
    this.part('ready', Gauge).show(this.ready, MATERIALS)
  }

  private get costs() {
    return amountsOf(this.book && bookRow(this.book)?.cost)
  }

  /** How many of the materials the player has in full. */
  private get ready(): number {
    return this.costs.filter(({ id, count }) => heldOf(id) >= count).length
  }

  didClickUpgrade(): void {
    const { book, elvesUid } = this
    if (!book) return
    if (this.ready < MATERIALS) return refuse(TOO_FEW_ITEMS)
    const worn = book.enter && book.owner === elvesUid
    if (worn && !mayWear(elvesUid, levelOfBook(book) + 1)) return refuse(GIANT_TOO_LOW)
    this.upgrading.ask(Proto_MAP.Bag.MsgUpLevelReq, { bagType: ITEM_BAG, uid: book.uid ?? 0 })
  }
}
