import { BaseComponent } from '../../../core/component/base_component'
import { Rich, squeeze } from '../../../core/kit'
import { inColorRow, qualityColorId } from '../../../mgrs/code_base/colors'
import { itemName } from '../../../mgrs/code_base/items'
import { plain } from '../../../mgrs/code_base/players_words'
import { text } from '../../../mgrs/code_base/say'
import type { Activity } from '../../../protocol'
import { Config } from '../../../tables'

export const layout = (
  <node width={620} height={32}>
    <Rich name="rtLine" as="note" anchor={[0, 0.5]} left={0} centerY={0} />
  </node>
)

const JACKPOT = 8809
const [WON_JACKPOT, WON] = [1003871, 1003835]

/** A line of the big wheel's winners. */
export class bigTurntable_luckyDraw_roleInfo_unit extends BaseComponent {
  readonly wide = true

  initData(_index: number, { servId, roleName, reward }: Activity.WheelMsgData): void {
    const { id = 0, count } = reward ?? {}
    const prize = inColorRow(qualityColorId(Config('item')?.[id]?.quality ?? 1), itemName(id))
    this.write(
      'rtLine',
      text(id === JACKPOT ? WON_JACKPOT : WON, `[S${servId}]`, plain(roleName), prize, count),
    )
    squeeze(this.part('rtLine'), this.node.width)
  }
}
