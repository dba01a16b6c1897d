import { type TimeLeft, type Words, worded } from '../../../core/kit'
import type { Dungeons } from '../../../protocol'
import { zqx } from '../../../zqx'

/** How long a task takes, or once it is accepted what is left of that. `text` stands before it. */
export function showTaskTime(clock: TimeLeft, { time, endTime }: Dungeons.HuntTask, text?: Words): void {
  const format = zqx.CodeBase.getStringBySecond
  if (endTime) clock.until(endTime, { text, format, over: '' })
  else clock.say(worded(text) + (format(60 * time) || ''))
}
