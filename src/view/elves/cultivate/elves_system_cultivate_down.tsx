import { configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import { type Creature, CreaturePanel } from '../creature_panel'
import { ON_CARD, SubTabs } from '../sub_tabs'
import { EffortBlock } from './effort_block'
import { IntimacyBlock } from './intimacy_block'
import { LevelBlock } from './level_block'
import { TalentBlock } from './talent_block'

export const layout = (
  <node cover>
    <SubTabs name="tabs" cover />
    <LevelBlock name="ndUpgrade" {...ON_CARD} />
    <IntimacyBlock name="ndIntimacy" {...ON_CARD} hidden />
    <EffortBlock name="ndEffortsValue" {...ON_CARD} hidden />
    <TalentBlock name="ndIndividualValue" {...ON_CARD} hidden />
  </node>
)

const FIRST_NAME = 1001227
const OPENING_LEVELS = 10313

/** Raises a creature's level, intimacy, effort values and individual values. */
export class elves_system_cultivate_down extends CreaturePanel {
  private readonly tabs = this.part('tabs', SubTabs)
  private readonly level = this.part('ndUpgrade', LevelBlock)
  private readonly intimacy = this.part('ndIntimacy', IntimacyBlock)
  private readonly effort = this.part('ndEffortsValue', EffortBlock)
  private readonly talent = this.part('ndIndividualValue', TalentBlock)
  private readonly blocks = [this.level, this.intimacy, this.effort, this.talent]

  override initWidget(): void {
    this.follow(this.redraw)
  }

  protected draw(creature: Creature): void {
    const { getUpgradeRedPoint, getEffortRedPoint } = zqx.DataMgr.getDataInst('Spirit')
    const red = [getUpgradeRedPoint(creature.uid), false, getEffortRedPoint(creature.uid), false]
    const levels = configNumbers(OPENING_LEVELS)
    this.tabs.show(
      red.map((redShow, at) => ({ name: FIRST_NAME + at, redShow, btnShowLv: levels[at] })),
      () => this.redraw(),
      () => !!this.creature,
    )
    for (const [at, { node }] of this.blocks.entries()) node.active = at === this.tabs.index
    this.blocks[this.tabs.index]!.show(creature)
  }

  // The guide calls these by name

  didClickUpgradeFunc(event: unknown, levels: string): void {
    this.level.didClickUpgradeFunc(event, levels)
  }
  didClickIntimacyFunc(): void {
    this.intimacy.didClickIntimacyFunc()
  }
  didClickSelectDiamond(): void {
    this.intimacy.makeUp.toggle()
  }
  didClickEffortsFunc(event: unknown, amount: string): void {
    this.effort.didClickEffortsFunc(event, amount)
  }
  didIndividualStone(): void {
    this.talent.reroll(false)
  }
  didIndividualDiamond(): void {
    this.talent.reroll(true)
  }
}
