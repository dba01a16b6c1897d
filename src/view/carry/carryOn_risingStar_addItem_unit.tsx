import { BaseComponent } from '../../core/component/base_component'
import { Txt } from '../../core/kit'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'
import { GearCell } from '../gear'
import type { StarNeed } from './star_needs'

export const layout = (
  <node width={124} height={140}>
    <GearCell name="cell" top={0} />
    <Txt name="txtNum" as="label" bottom={2} centerX={0} />
  </node>
)

const CHOICE = 82

/** One need of a new star, and how many are chosen for it. */
export class carryOn_risingStar_addItem_unit extends BaseComponent {
  initData(_index: number, need: StarNeed & { chosen: readonly number[] }): void {
    const { quality, num, spId, chosen } = need
    this.part('cell', GearCell).setData({
      gear: spId ? { id: spId } : undefined,
      quality,
      plus: true,
      ticked: chosen.length === num,
      tap: () => this.clickOpenChoiceFunc(need),
    })
    this.write('txtNum', `${chosen.length} / ${num}`)
    this.part('txtNum').color = textColor.onPage[chosen.length === num ? 'enough' : 'short']
  }

  clickOpenChoiceFunc(need: StarNeed & { chosen: readonly number[] }): void {
    zqx.CodeBase.openDesignatedUI(CHOICE, { ...need })
  }
}
