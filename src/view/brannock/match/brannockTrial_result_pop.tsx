/*
 * Draws the outcome of a battle in the look of a win or a loss, then hands the reward and a price
 * list to the view where the balls are chosen. The battle has to arrive through initData before
 * initWidget runs, because all the drawing reads it.
 */
import { Label } from '#engine'
import { Acclaim, Banner, type Goods, Pop, spoken, Txt } from '../../../core/kit'
import type { Brannocks } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { emblemOf, tierOf } from '../trial'

export const layout = (
  <Pop width={576} gap={16} close={false} fields={{ switch: false }}>
    <Banner name="banner" width={496} height={340}>
      <Acclaim name="acclaim" size={310} />
      <sprite name="spEmblem" width={280} height={280} />
    </Banner>
    <Txt name="txtTier" as="result" />
  </Pop>
)

interface Result {
  old: Brannocks.RankRecord | undefined
  new: Brannocks.RankRecord
  /** What the three balls hold. */
  reward: Goods
  result: boolean
}

const WON = { title: ['试炼胜利', 'Match won', '시련 승리'], wash: 'light', colour: 1, prices: 1 } as const
const LOST = { title: ['试炼失败', 'Match lost', '시련 패배'], wash: 'night', colour: 7, prices: 2 } as const
const NEW_TIER_FOR = 3

/** Shows the tier after a battle that has changed it, and leads on to the balls. */
export class brannockTrial_result_pop extends view_base {
  private battle!: Result

  override initData(battle: Result): void {
    this.battle = battle
  }

  override initWidget(): void {
    const { old, new: now, reward, result } = this.battle
    const { title, wash, colour, prices } = result ? WON : LOST
    this.write('txtTitle', spoken(title))
    this.part('banner', Banner).show({ wash })
    this.picture('spEmblem', emblemOf(now.dan))
    this.write('txtTier', zqx.CodeBase.getConfigRealStr(tierOf(now.dan), 'name'))
    zqx.CodeBase.getColorCfg(this.part('txtTier', Label), colour)
    // Without an old record there is no tier to compare, so any new tier counts as moved.
    const moved = now.dan !== old?.dan
    // A loss can change the tier too, so the celebration also needs a win.
    if (result && moved) this.part('acclaim', Acclaim).celebrate()
    // A changed tier stays up for 3 seconds; with an unchanged one the delay is 0 and the next
    // view follows directly.
    this.delayFunction(
      () => {
        // Row 1 holds the prices after a win and row 2 those after a loss; a missing row passes
        // undefined on.
        const allPrice = Config('brannockfightget')?.[prices]?.price
        zqx.ViewMgr.showUI('brannockTrial_choose_sys', null, 0, { showReward: reward, allPrice })
        this.close()
      },
      moved ? NEW_TIER_FOR : 0,
    )
  }
}
