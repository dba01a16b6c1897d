import { Pending } from '../../core/component/pending'
import { Btn, Buttons, Pop, Showcase, Txt } from '../../core/kit'
import { itemName, refuseWithout, watchHeld } from '../../mgrs/code_base/items'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { common_fragmen_item_unit } from './common_fragmen_item_unit'
import { type Fragment, universalPieces } from './wardrobe'

export const layout = (
  <Pop width={576} title={['合成服装', 'Craft an outfit', '의상 제작']}>
    <Showcase width={496}>
      <prefab is="common_fragmen_item_unit" name="ndItem" />
    </Showcase>
    <Txt name="txtCost" width={480} align="center" />
    <Buttons>
      <Btn text={1001020} width={220} click="close" />
      <Btn text={['合成', 'Craft', '제작']} width={220} kind="gold" click="didClickSure" />
    </Buttons>
  </Pop>
)

const OUTFIT_PIECES = 3
const COST = 1001432
const NEW = 1001433
const TWICE = 1001434

/** Makes an outfit of its pieces, and of universal ones for those that are missing. */
export class common_skin_synthesis_pop extends view_base {
  private fragment!: Fragment
  /** Its pieces leave the bag once the outfit is made. An answer that comes without that is a "no". */
  private readonly crafting = new Pending(this, (how) => {
    const isMade = how === 'answered' && this.isPaid()
    if (isMade) tell(this.isDouble ? TWICE : NEW)
    if (isMade || how === 'reconnected') this.close()
  }).untilDiffers(() => this.isPaid())
  private isPaid = () => false
  private isDouble = false

  override initData(fragment: Fragment): void {
    // Its way may be opened with any data.
    if (!fragment?.id) throw new Error('No piece of an outfit was named')
    this.fragment = fragment
  }

  override initWidget(): void {
    const { id, count, fusionCount } = this.fragment
    this.part('ndItem', common_fragmen_item_unit).setData({ id, count: `${count}/${fusionCount}` })
    const own = this.composable ? Math.min(count, fusionCount) : count
    this.write('txtCost', text(COST, own, itemName(id), Math.max(0, fusionCount - count)))
  }

  private get composable(): boolean {
    const { fusion, count, fusionCount } = this.fragment
    return fusion || universalPieces() + count >= fusionCount
  }

  didClickSure(): void {
    const { fragment } = this
    if (!this.composable) return refuseWithout(fragment.id)
    if (this.crafting.waiting) return
    const { id: formulaId, itemUid, fusionItem } = fragment
    this.isDouble = !!zqx.NewStore.getData('wardrobeInfo').list?.some(({ id }) => id === fusionItem)
    this.isPaid = watchHeld(formulaId)
    this.crafting.ask(Proto_MAP.Bag.MsgComposeReq, { type: OUTFIT_PIECES, formulaId, uidList: [itemUid] })
  }
}
