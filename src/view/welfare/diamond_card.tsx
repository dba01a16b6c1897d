import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { type Caption, ClaimBtn, Piece, Rich, type Wash } from '../../core/kit'
import { CardArt } from './card_art'
import { CardColumn } from './card_column'

/** One of the two cards that pay only diamonds. */
export class DiamondCard extends BaseComponent {
  static layout(props: NodeProps & { wash: Wash; title: Caption }): NodeRecord {
    return (
      <CardColumn {...props}>
        <Piece is="cur-diamond" width={96} height={96} top={24} />
        <Rich name="rtPays" width={290} align="center" top={136} />
        <ClaimBtn name="button" as="normal" width={280} bottom={24} hidden />
      </CardColumn>
    )
  }

  readonly art = this.part('art', CardArt)
  readonly button = this.part('button', ClaimBtn)

  describe(words: string): void {
    this.write('rtPays', words)
  }
}
