import { List, Pop, painted } from '../../core/kit'
import { creatureOf } from '../../mgrs/code_base/creatures'
import type { Training } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { isAtCap, isMishap, kindOfCell } from './boards'
import { type LogLine, training_log_unit } from './training_log_unit'

export const layout = (
  <Pop title={['训练记录', 'Training log', '훈련 기록']}>
    <node width={552} height={660} use={painted('card')}>
      <List
        name="lines"
        cell="training_log_unit"
        left={16}
        right={16}
        top={16}
        bottom={20}
        gap={0}
        enterAnim={false}
        empty={['还没有掷过骰子', 'No rolls yet', '아직 굴린 적이 없습니다']}
        ending={['熟能生巧', 'Practice makes perfect', '연습이 실력을 만듭니다']}
      />
    </node>
  </Pop>
)

function linesOf(item: Training.DiceLog): LogLine[] {
  const id = creatureOf(item.uid)?.id
  const cell = kindOfCell(item.id)
  const isMax = cell && !isMishap(cell) && isAtCap(item.uid, cell)
  return [{ id, num: item.diceNum }, { id, item }, ...(isMax ? [{ id, isMax }] : [])]
}

/** What every roll did. */
export class training_log_pop extends view_base {
  override initWidget(): void {
    const lines = (zqx.NewStore.getData('TrainingData').logList ?? []).flatMap(linesOf)
    this.list('lines', training_log_unit).showItem(lines, Math.max(0, lines.length - 1))
  }
}
