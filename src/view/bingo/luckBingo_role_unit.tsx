import { BaseComponent } from '../../core/component/base_component'
import { Rich, squeeze } from '../../core/kit'
import { inColorRow, qualityColorId } from '../../mgrs/code_base/colors'
import { itemName } from '../../mgrs/code_base/items'
import { plain } from '../../mgrs/code_base/players_words'
import { text } from '../../mgrs/code_base/say'
import type { Activity } from '../../protocol'
import { onDark } from '../../skin/on_dark'
import { Config } from '../../tables'

export const WINNER_WIDTH = 356

export const layout = (
  <node width={WINNER_WIDTH} height={30}>
    <Rich name="rtWinner" as="note" size={20} dark anchor={[0, 0.5]} x={-WINNER_WIDTH / 2} />
  </node>
)

const WON = 1004021

/** What another player has won. */
export class luckBingo_role_unit extends BaseComponent {
  initData(_index: number, { name, rwd: { id, count } }: Activity.ActBingoBroadcast): void {
    const item = Config('item')?.[id]
    if (!item) console.error(`luckBingo_role_unit: there is no item ${id}`)
    const prize = inColorRow(qualityColorId(item?.quality ?? 1), itemName(id))
    this.write('rtWinner', onDark(text(WON, plain(name), prize, count)))
    squeeze(this.part('rtWinner'), WINNER_WIDTH)
  }
}
