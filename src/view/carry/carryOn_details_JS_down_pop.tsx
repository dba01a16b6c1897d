import { Buttons, CostBtn } from '../../core/kit'
import { costsOfDeed } from './carried'
import { GOLDEN_TITLE, ItemLayout, ItemPop, SourcesBtn, StarBtn } from './item_pop'

export const layout = (
  <ItemLayout title={GOLDEN_TITLE}>
    <Buttons>
      <SourcesBtn name="btnTH" />
      <StarBtn />
    </Buttons>
    <CostBtn name="btnNo" kind="red" width={340} text={['卸下', 'Take off', '해제']} />
  </ItemLayout>
)

/** A golden item in its slot. */
export class carryOn_details_JS_down_pop extends ItemPop {
  protected drawActions(): void {
    const price = costsOfDeed('golden')
    const takeOff = () => this.carry({ price })
    this.part('btnNo', CostBtn).show(price, takeOff, takeOff)
  }
}
