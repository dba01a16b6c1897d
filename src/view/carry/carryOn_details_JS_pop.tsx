import { Btn, BtnFace, Buttons, Cost, Txt } from '../../core/kit'
import { costsOfDeed, GOLDEN_SLOTS, goldenCells, goldenOf } from './carried'
import { carryOn_details_JS_item_unit } from './carryOn_details_JS_item_unit'
import { CARRY, GOLDEN_TITLE, ItemLayout, ItemPop, StarBtn } from './item_pop'

export const layout = (
  <ItemLayout title={GOLDEN_TITLE}>
    <Txt text={['选择金色栏位', 'Choose a golden slot', '황금 슬롯을 고르세요']} as="label" role="note" />
    <row gap={28}>
      {GOLDEN_SLOTS.map((slot) => (
        <prefab is="carryOn_details_JS_item_unit" name={`choice${slot}`} />
      ))}
    </row>
    <Cost name="ndGold" />
    <Buttons>
      <StarBtn />
      <Btn name="btnTH" label="txtGN" click="clickEnterFunc" />
    </Buttons>
  </ItemLayout>
)

const REPLACE = 1001809

/** A golden item in the bag, and the slot that it is to go into. */
export class carryOn_details_JS_pop extends ItemPop {
  private slot = 1

  override initWidget(): void {
    super.initWidget()
    this.addStateLister(({ index }) => {
      this.slot = index
      this.drawActions()
    }, 'carryOn_details_JS_sprite')
  }

  private get replaces(): boolean {
    return !!goldenOf(this.creature)[this.slot - 1]
  }

  protected drawActions(): void {
    const { creature, replaces } = this
    const cells = goldenCells(creature, creature.carryitem.length)
    for (const [at, entry] of cells.entries()) {
      const chosen = at + 1 === this.slot
      this.part(`choice${at + 1}`, carryOn_details_JS_item_unit).initData(at + 1, {
        ...entry,
        lit: chosen,
        ticked: chosen,
      })
    }
    this.part('btnTH', BtnFace).show('gold', replaces ? REPLACE : CARRY)
    this.part('ndGold', Cost).show(costsOfDeed('golden'))
    this.shown('ndGold', replaces)
  }

  clickEnterFunc(): void {
    this.carry({
      beside: goldenOf(this.creature),
      price: this.replaces ? costsOfDeed('golden') : [],
      pos: this.slot,
    })
  }
}
