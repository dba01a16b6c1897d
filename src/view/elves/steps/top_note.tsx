import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Banner, Txt, type Words, worded } from '../../../core/kit'

/** Stands where nothing is left to do: a crown for a creature at the top, a `barred` way has a lantern. */
export class TopNote extends BaseComponent {
  static layout({ barred, height = 164, ...props }: NodeProps & { barred?: boolean }): NodeRecord {
    return (
      <node left={16} right={16} bottom={20} height={height} hidden {...props}>
        <Banner wash={barred ? 'night' : 'light'} hero={barred ? 'lantern' : 'crown'} height={height} />
        <Txt name="words" as="number" dark left={32} centerY={4} width={330} />
      </node>
    )
  }

  /** Without words it is gone. */
  show(words: Words | false): void {
    this.node.active = !!words
    if (words) this.write('words', worded(words))
  }
}
