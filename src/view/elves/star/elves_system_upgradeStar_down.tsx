import { Growth } from '../../../mgrs/code_base/creatures'
import { text } from '../../../mgrs/code_base/say'
import { configNumber } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import { Blocks, BlocksPanel, type BlockTab } from '../steps/blocks_panel'
import type { Subject } from '../steps/subject'
import { AwakeningBlock } from './awakening_block'
import { BreakthroughBlock } from './breakthrough_block'
import { StarBlock } from './star_block'

export const layout = (
  <Blocks>
    <StarBlock name="ndStar" hidden />
    <AwakeningBlock name="ndAwakening" hidden />
    <BreakthroughBlock name="ndBreakthrough" hidden />
  </Blocks>
)

const FIRST_NAME = 1001268
/** A creature's least level for a breakthrough. */
const BREAKTHROUGH_LEVEL = 10300
const OPENS_AT = 1001837

/** The star tab: stars, awakening and breakthrough. */
export class elves_system_upgradeStar_down extends BlocksPanel {
  protected readonly blocks = [
    this.part('ndStar', StarBlock),
    this.part('ndAwakening', AwakeningBlock),
    this.part('ndBreakthrough', BreakthroughBlock),
  ] as const

  protected tabsOf({ uid, card, grown }: Subject): BlockTab[] {
    const spirit = zqx.DataMgr.getDataInst('Spirit')
    const level = configNumber(BREAKTHROUGH_LEVEL)
    const early = (card.maxrank ?? 0) > 0 && grown(Growth.LEVEL) < level
    const states = [
      { redShow: spirit.getUpgradeStarRedPoint(uid) },
      { redShow: spirit.getAwakeningRedPoint(uid) },
      { redShow: spirit.getBreakthroughRedPoint(uid), isok: early, refusal: early && text(OPENS_AT, level) },
    ]
    return this.blocks.map((block, at) => ({ block, name: FIRST_NAME + at, ...states[at] }))
  }
}
