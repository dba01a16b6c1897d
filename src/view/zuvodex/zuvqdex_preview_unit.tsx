import { BaseComponent } from '../../core/component/base_component'
import { Gauge, inlaid, List, Piece, painted, pressable, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { bonusesOf, type SpeciesSet } from './collection'
import { zuvodex_attribute_new_unit } from './zuvodex_attribute_new_unit'
import { zuvodex_elves_unit } from './zuvodex_elves_unit'

const FOLDED = 208
const UNFOLDED = 338

export const layout = (
  <node width={688} height={FOLDED} use={[painted('card'), pressable('toggle', { clickDelay: 0 })]}>
    <Txt
      name="txtName"
      as="rowTitle"
      left={26}
      right={300}
      top={18}
      height={40}
      valign="center"
      overflow="shrink"
    />
    <Gauge name="progress" width={240} right={26} top={24} />
    <List
      name="members"
      cell="zuvodex_elves_unit"
      direction="horizontal"
      gap={0}
      left={18}
      right={100}
      top={64}
      height={120}
      use={inlaid}
      enterAnim={false}
    />
    <Piece name="ndArrow" is="arrow-down" right={28} top={98} width={52} height={52} />
    <List
      name="bonuses"
      cell="zuvodex_attribute_new_unit"
      columns={2}
      gap={4}
      width={596}
      left={24}
      top={190}
      height={122}
      use={inlaid}
      empty={false}
      enterAnim={false}
    />
  </node>
)

const COMPLETION = 1001559

/** Whether it is unfolded is kept here, since cells are reused. */
export type SetEntry = SpeciesSet & { unfolded?: boolean }

/** A set: its species, how complete it is, and unfolded what it gives. */
export class zuvqdex_preview_unit extends BaseComponent {
  readonly wide = true
  private entry!: SetEntry

  initData(_index: number, entry: SetEntry): void {
    const { cfg, percent } = entry
    this.entry = entry
    this.write('txtName', zqx.CodeBase.getConfigRealStr(cfg, 'name'))
    this.part('progress', Gauge).show(percent, 100, `${text(COMPLETION)}${percent}%`)
    this.list('members', zuvodex_elves_unit).showItem(cfg.combination ?? [], 0)
    this.showBonuses()
  }

  toggle(): void {
    this.entry.unfolded = !this.entry.unfolded
    this.showBonuses()
  }

  private showBonuses(): void {
    const { cfg, complete, unfolded } = this.entry
    this.node.height = unfolded ? UNFOLDED : FOLDED
    this.part('ndArrow').rotation = unfolded ? 180 : 0
    this.shown('bonuses', !!unfolded)
    if (unfolded)
      this.list('bonuses', zuvodex_attribute_new_unit).showItem(
        bonusesOf(cfg).map((bonus) => ({ ...bonus, isAll: complete })),
      )
  }
}
