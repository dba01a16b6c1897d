import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Banner, Txt, type Words, worded } from '../../../core/kit'

const BESIDE = { left: 28, right: 220, centerY: 4 }

/** Stands where nothing is left to do: a crown for a creature at the top, a `barred` way has a lantern. */
export class TopNote extends BaseComponent {
  static layout({ barred, height = 164, ...props }: NodeProps & { barred?: boolean }): NodeRecord {
    const tall = height > 400
    const place = tall ? ({ left: 32, right: 32, centerY: 140, align: 'center' } as const) : BESIDE
    return (
      <node left={16} right={16} bottom={20} height={height} hidden {...props}>
        <Banner
          wash={barred ? 'night' : 'light'}
          hero={barred ? 'lantern' : 'crown'}
          focus={tall ? 'middle' : 'right'}
          height={height}
        />
        <Txt name="words" as="number" dark {...place} />
      </node>
    )
  }

  /** Without words it is gone. */
  show(words: Words | false): void {
    this.node.active = !!words
    if (words) this.write('words', worded(words))
  }
}
