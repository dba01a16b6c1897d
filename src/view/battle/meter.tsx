import { type NodeProps, type NodeRecord, ProgressBar } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Bar, Txt } from '../../core/kit'

/** What a fighter has left of something, as a bar with its numbers in it. */
export class Meter extends BaseComponent {
  static layout({ is, ...props }: NodeProps & { is: 'bar-red' | 'bar-blue' | 'bar-orange' }): NodeRecord {
    return (
      <node height={32} {...props}>
        <Bar name="bar" is={is} left={0} right={0} />
        <Txt name="numbers" as="barNumber" dark y={1} />
      </node>
    )
  }

  show(value: number, most: number): void {
    const left = Math.max(0, value)
    this.part('bar', ProgressBar).progress = most && left / most
    this.write('numbers', `${left}/${most}`)
  }
}
