/*
 * A label on the left and a value on the right, coloured by whether the demand is met; `show`
 * builds the value from two numbers, while `say` takes ready words and the verdict.
 */
import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { type Caption, Txt } from '../../../core/kit'
import { textColor } from '../../../skin/look'
import { ACTION } from './bill'

export const LEVEL: Caption = ['等级', 'Level', '레벨']

/** A line over the button: what is asked of the creature, and how it stands. */
export class Need extends BaseComponent {
  static layout({ text, ...props }: NodeProps & { text: Caption }): NodeRecord {
    return (
      <node width={ACTION} height={34} {...props}>
        <Txt text={text} as="label" size={22} role="note" left={4} centerY={0} />
        <Txt name="value" as="label" right={4} centerY={0} />
      </node>
    )
  }

  /**
   * Having exactly what is needed counts as met: 3 of 3 reads "3/3" in the `enough` colour, 2 of 3
   * reads "2/3" in the `short` one.
   */
  show(has: number, needs: number): void {
    this.say(`${has}/${needs}`, has >= needs)
  }

  say(words: string, met: boolean): void {
    this.write('value', words)
    this.part('value').color = textColor.onPage[met ? 'enough' : 'short']
  }
}
