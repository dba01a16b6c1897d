import { type Label, toColor } from '#engine'
import { onDarkColor } from '../../skin/on_dark'
import { zqx } from '../../zqx'

/** Rows of the table `color`. */
export const TextColor = { green: 1, red: 5, plain: 9 } as const

/** Colours a text that lies on the field, where each colour has its light twin. */
export function tint(label: Label, row: number): void {
  label.node.color = onDarkColor(toColor(zqx.CodeBase.getValueColor(row).color))
}
