/*
 * Draws a ball that shows either its reward or, while closed, its back with a price. `setData`
 * picks the side by whether there is a reward. `hideData` turns the back up and clears the price,
 * so `setPrice` has to come after it; `openData` marks the ball as open and brings the reward out
 * with a light and a short bounce.
 */
import { scaleTo, sequence } from '#engine'
import { type Amount, Cost, ItemCell, Piece, Txt } from '../../core/kit'
import { Tappable, tappable } from '../../core/kit/tappable'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { offerMore } from './afford'

export const layout = (
  <node width={200} height={250} use={tappable(0, 'didClickQiu')}>
    <Piece name="ndLight" is="rays" y={36} width={280} height={280} hidden />
    <Piece is="stage-plinth" y={-32} width={180} height={68} />
    <node name="ndFace" y={40}>
      <ItemCell name="ndItem" scale={1.1} />
      <Txt
        name="txtName"
        as="label"
        dark
        y={-136}
        width={196}
        height={60}
        align="center"
        valign="center"
        overflow="shrink"
      />
    </node>
    <node name="ndBack" y={40} hidden>
      <Piece is="ball" />
      <Cost name="ndPrice" y={-136} />
    </node>
  </node>
)

/** One of three balls with a reward in it. */
export class result_choose_unit extends Tappable {
  /** The player has got what it held. */
  _isOpen = false
  private readonly price = this.part('ndPrice', Cost)

  /** Shows a reward that can be won. */
  setData({ reward }: { reward: Amount | undefined }): void {
    // One side is seen at a time. Showing a reward here doesn't open the ball: `_isOpen` and the
    // tap listener stay as they were.
    this.shown('ndFace', !!reward)
    this.shown('ndBack', !reward)
    if (!reward) return
    this.part('ndItem', common_itemicon_unit).setData(reward)
    this.write('txtName', zqx.CodeBase.getConfigRealStr(Config('item')?.[reward.id], 'name'))
  }

  didClickQiu(): void {
    this.tap()
  }

  /** Closed, it costs nothing until a price is set. */
  hideData(): void {
    this.setData({ reward: undefined })
    this.setPrice(undefined)
  }

  setPrice(price: Amount | undefined): void {
    this.price.show(price)
  }

  /** If not, the player is told. */
  canPay(): boolean {
    return this.price.check(offerMore)
  }

  openData(reward: Amount | undefined): void {
    this._isOpen = true
    // Takes the tap listener away, so that an opened ball no longer reports taps.
    this.onTap(undefined)
    this.setData({ reward })
    this.shown('ndLight', true)
    // Starts at 0.6 of its size, overshoots to 1.1 and settles at 1, in 0.18 seconds altogether.
    this.part('ndFace').runAction(sequence(scaleTo(0, 0.6), scaleTo(0.12, 1.1), scaleTo(0.06, 1)))
  }
}
