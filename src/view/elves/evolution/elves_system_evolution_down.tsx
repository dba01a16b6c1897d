import { text } from '../../../mgrs/code_base/say'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { levelOfButton, roleLevel } from '../gates'
import { Blocks, BlocksPanel, type BlockTab } from '../steps/blocks_panel'
import type { Subject } from '../steps/subject'
import { AncientBlock } from './ancient_block'
import { EvolutionBlock } from './evolution_block'
import { GiantBlock } from './giant_block'

export const layout = (
  <Blocks>
    <EvolutionBlock name="ndEvolution" hidden />
    <GiantBlock name="ndGiantForm" hidden />
    <AncientBlock name="ndAncient" hidden />
  </Blocks>
)

const [EVOLUTION, GIANT, ANCIENT] = [1001407, 1001421, 1003566]
const GIANT_BUTTON = 1188
const OPENS_AT = 1001114
const NO_GIANT_FORM = 1001805
const NO_ANCIENT_FORM = 1003576

function whyNoGiant({ card }: Subject): string | false {
  const level = levelOfButton(GIANT_BUTTON)
  if (!card.cangiant) return text(NO_GIANT_FORM)
  return roleLevel() < level && text(OPENS_AT, level)
}

/** The lower half of the evolution tab: evolution, giant form and super-ancient form. */
export class elves_system_evolution_down extends BlocksPanel {
  private readonly evolution = this.part('ndEvolution', EvolutionBlock)
  private readonly giant = this.part('ndGiantForm', GiantBlock)
  private readonly ancient = this.part('ndAncient', AncientBlock)
  protected readonly blocks = [this.evolution, this.giant, this.ancient]

  protected tabsOf(subject: Subject): BlockTab[] {
    const redShow = zqx.DataMgr.getDataInst('Spirit').getEvolutionRedPoint(subject.uid)
    const tabs: BlockTab[] = [{ block: this.evolution, name: EVOLUTION, redShow }]
    if (Config('buttonsort')?.[GIANT_BUTTON]?.isOpen)
      tabs.push({ block: this.giant, name: GIANT, refusal: whyNoGiant(subject) })
    if (zqx.NewStore.getData('Burrstone').burrInfo?.burrStatus) {
      const refusal = !subject.card.superancient && text(NO_ANCIENT_FORM)
      tabs.push({ block: this.ancient, name: ANCIENT, refusal })
    }
    return tabs.map((tab) => ({ ...tab, isok: !!tab.refusal }))
  }

  protected override drawn(form: number): void {
    zqx.NewStore.triggerDesignListener('elvesEvolutionBtnType', form)
  }

  // The guide calls these by name

  hideUpPop(): void {
    this.evolution.sure = true
  }
  didClickUpgradeStarFunc(): void {
    this.evolution.press()
  }
  didClickSelect(): void {
    this.evolution.bill.makeUp.toggle()
  }
  didClickhugeChangeBtn(): void {
    this.giant.press()
  }
  didClickForgetBtn(): void {
    this.giant.forget()
  }
  didClickBackBtn(): void {
    this.giant.back()
  }
  didClickLook(_event: unknown, direction: string): void {
    this.giant.look(Number(direction))
  }
  didClickWhy(): void {
    this.giant.explain()
  }
  didClickAncientSelectFunc(): void {
    this.ancient.choose()
  }
  didClickAncientBtnFunc(): void {
    this.ancient.press()
  }
}
