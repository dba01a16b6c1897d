import type { Content, NodeRecord } from '#engine'
import { refuse } from '../../../mgrs/code_base/say'
import { type Creature, CreaturePanel } from '../creature_panel'
import { type SubTab, TAB_HEIGHT } from '../elves_system_cultivate_btn'
import { SubTabs } from '../sub_tabs'
import type { GrowthBlock } from './growth_block'
import { type Subject, subjectOf } from './subject'

/** The layout of a `BlocksPanel`; its children are the blocks. */
export const Blocks = ({ children }: { children: Content }): NodeRecord => (
  <node cover>
    <SubTabs name="tabs" cover />
    <node left={0} right={0} top={TAB_HEIGHT.other} bottom={0}>
      {children}
    </node>
  </node>
)

export interface BlockTab extends SubTab {
  block: GrowthBlock
  /** Why it can't be chosen. */
  refusal?: string | false
}

/** A tab's lower half with a sub-tab for each of its blocks. Another creature begins on the first. */
export abstract class BlocksPanel extends CreaturePanel {
  protected abstract readonly blocks: readonly GrowthBlock[]
  private current: GrowthBlock | undefined

  protected abstract tabsOf(subject: Subject): BlockTab[]
  /** Hears which of the blocks was drawn. */
  protected drawn?(index: number): void

  override initWidget(): void {
    this.nowAndAt(
      this.redraw,
      'MsgUpdateCardDataRsp',
      'MsgUpdateCardBagRsp',
      'MsgBagDataRsp',
      'MsgCardEquipListRsp',
    )
    this.follow(this.showTabs)
  }

  override setData(uid: number): void {
    if (uid !== this.uid) this.current = undefined
    super.setData(uid)
  }

  protected draw({ uid }: Creature): void {
    const subject = subjectOf(uid)
    if (!subject) return
    const tabs = this.tabsOf(subject)
    const index = Math.max(
      0,
      tabs.findIndex(({ block, refusal }) => block === this.current && !refusal),
    )
    const { block } = tabs[index]!
    this.current = block
    this.showTabs()
    for (const each of this.blocks) each.node.active = each === block
    block.show(subject)
    this.drawn?.(this.blocks.indexOf(block))
  }

  /** Their red points also tell what the player's goods allow. */
  private showTabs(): void {
    const subject = subjectOf(this.uid)
    if (!subject) return
    const tabs = this.tabsOf(subject)
    const buttons = this.part('tabs', SubTabs)
    buttons.show(
      tabs,
      (at) => this.choose(tabs[at]!.block),
      (at) => this.may(at),
    )
    buttons.index = tabs.findIndex(({ block }) => block === this.current)
  }

  private may(index: number): boolean {
    const subject = subjectOf(this.uid)
    const refusal = subject && this.tabsOf(subject)[index]?.refusal
    if (refusal) refuse(refusal)
    return !!subject && !refusal
  }

  private choose(block: GrowthBlock): void {
    this.current = block
    this.redraw()
  }
}
