/*
 * Shows what the player has gained and, if a callback came along, offers a video under it.
 * initData only keeps the data; initWidget filters the items and fills the parts. With a callback,
 * a countdown takes the place of the close hint. Closing hands the answer over in onDestroy.
 */
import { Btn, Celebration, CloseHint, Moment, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { ItemCount } from '../../mgrs/view_mgr/tips'
import { view_base } from '../view_base'
import { knownItems } from './known_items'
import { turnLight } from './turning_light'
import { Winnings } from './winnings'

export const layout = (
  <Celebration
    title={['恭喜获得', 'Rewards!', '보상 획득']}
    foot={
      <column>
        <CloseHint />
        <column name="ndVideo" gap={12} hidden>
          <Btn
            text={['看视频，奖励翻倍', 'Watch a video to double it', '영상 보고 보상 2배']}
            width={420}
            kind="gold"
            click="didClickVideoBtn"
          />
          <Txt name="txtTimeGet" as="note" role="note" dark />
        </column>
      </column>
    }
  >
    <Winnings name="vwItem" />
  </Celebration>
)

/** Seconds until it closes by itself. */
const PATIENCE = 20
const CLOSES_IN = 1002276

interface Gains {
  itemList?: readonly ItemCount[]
  /** Offers a video, and hears at the end whether the player went for it. */
  viewBack?: (watched: boolean) => void
}

/** Shows what the player has got. */
export class common_get_sys extends view_base {
  private gains: Gains = {}
  private watched = false
  private left = PATIENCE

  override initData(gains: Gains = {}): void {
    this.gains = gains
  }

  override initWidget(): void {
    const { viewBack } = this.gains
    const items = knownItems(this.gains.itemList ?? [])
    // With nothing left to show, the view closes before any part is filled or the countdown
    // starts.
    if (!items.length) return this.close()
    turnLight(this.part('ndLight'))
    this.part('moment', Moment).present(items)
    this.part('vwItem', Winnings).show(items)
    if (!viewBack) return
    this.shown('closeHint', false)
    this.shown('ndVideo', true)
    this.showTime()
    // The first tick comes a second later, so the text goes from 20 to 19 and the view closes on
    // the twentieth tick.
    this.schedule(() => this.tick(), 1)
  }

  private tick(): void {
    this.left -= 1
    this.showTime()
    if (this.left <= 0) this.close()
  }

  private showTime(): void {
    this.write('txtTimeGet', text(CLOSES_IN, this.left))
  }

  didClickVideoBtn(): void {
    // Set before close(), because onDestroy passes this value on; the other way round the callback
    // could still hear false.
    this.watched = true
    this.close()
  }

  /** However it was closed. */
  override onDestroy(): void {
    super.onDestroy()
    this.gains.viewBack?.(this.watched)
  }
}
