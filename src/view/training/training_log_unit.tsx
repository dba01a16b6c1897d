import { BaseComponent } from '../../core/component/base_component'
import { factsOf, Piece, Rich, squeeze } from '../../core/kit'
import { inColorRow, qualityColorId } from '../../mgrs/code_base/colors'
import { text } from '../../mgrs/code_base/say'
import type { Training } from '../../protocol'
import { zqx } from '../../zqx'
import { isMishap, kindOfCell } from './boards'

export const layout = (
  <node width={520} height={44}>
    <Piece name="ndRule" is="line" height={2} left={0} right={0} top={0} />
    <Rich name="rtLine" size={24} anchor={[0, 0.5]} x={-252} />
  </node>
)

/** One of the three is set; `id` is the species, unless the creature is gone. */
export interface LogLine {
  id: number | undefined
  num?: number
  item?: Training.DiceLog
  isMax?: boolean
}

const [ROLLED, GAINED, HURT, NOTHING, AT_CAP] = [1002555, 1002556, 1002557, 1002574, 1002565]
const [GAIN, PLAIN] = [1, 8]

function wordsOf({ id, num, item, isMax }: LogLine): string {
  if (isMax) return text(AT_CAP)
  const facts = factsOf(id)
  const name = facts ? inColorRow(qualityColorId(facts.card.quality), facts.name) : ''
  if (!item) return text(ROLLED, name, inColorRow(GAIN, num ?? 0))
  if (item.hit) return text(HURT, name)
  const cell = kindOfCell(item.id)
  if (!cell || isMishap(cell)) return text(NOTHING, name)
  const gain = zqx.CodeBase.getConfigRealStr(cell, 'name')
  return text(GAINED, name) + inColorRow(cell.quality ? qualityColorId(cell.quality) : PLAIN, gain)
}

/** A line of the training log. */
export class training_log_unit extends BaseComponent {
  initData(index: number, line: LogLine): void {
    this.shown('ndRule', index > 0 && line.num !== undefined)
    this.write('rtLine', wordsOf(line))
    squeeze(this.part('rtLine'), 504)
  }
}
