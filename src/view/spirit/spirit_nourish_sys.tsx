import { ref } from '#engine'
import { Piece } from '../../core/kit'
import { page_list } from '../common/page_list'
import type { Creature } from './spirit_model'

const PAGES = ['spirit_upgrade_sys', 'spirit_intimacy_sys', 'spirit_effort_sys', 'spirit_individual_sys']

export const layout = (
  <node
    cover
    needs={['page_btn_item']}
    fields={{
      i18Info: [1001227, 1001228, 1001229, 1001230],
      viewNames: PAGES,
      ndBtns: ref('tabs'),
      ndViews: ref('pages'),
    }}
  >
    <Piece is="card" left={0} right={0} top={68} bottom={0} />
    <row name="tabs" left={14} top={0} gap={6} />
    <node name="pages" left={16} right={16} top={84} bottom={20} />
  </node>
)

/** The four ways to raise a creature, a page each. */
export class spirit_nourish_sys extends page_list {
  /** The list reads an entry when it makes that page, which may be after the creature has changed. */
  private readonly entries: (Creature | undefined)[] = PAGES.map(() => undefined)

  override initData(creature?: Creature | readonly unknown[]): void {
    if (creature && 'uid' in creature) this.entries.fill(creature)
    super.initData(this.entries)
  }

  override initWidget(): void {
    this.addStateLister((creature) => this.entries.fill(creature), 'UpdateCurShowSpirit')
    super.initWidget()
  }
}
