import { Pop } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { type Gear, GearSheet } from '../gear'
import { view_base } from '../view_base'
import { BeforeAfter } from './before_after'

export const layout = (
  <Pop title={['携带物已替换', 'Item replaced', '소지품 교체']} width={688}>
    <BeforeAfter />
  </Pop>
)

/** The item that has left a slot, and the one that took its place. */
export class carryOn_addChange_pop extends view_base {
  private change!: { old: Gear; new: Gear }

  override initData(change: { old: Gear; new: Gear }): void {
    this.change = change
  }

  override initWidget(): void {
    this.showSheet('before', this.change.old)
    this.showSheet('after', this.change.new)
  }

  private showSheet(part: string, item: Gear): void {
    this.part(part, GearSheet).show(item, {
      words: zqx.CodeBase.getConfigRealStr(Config('item')?.[item.id], 'describe'),
    })
  }
}
