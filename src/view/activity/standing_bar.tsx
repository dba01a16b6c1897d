import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getRewardPath } from '../../core/component/picture_paths'
import { Piece, Txt, type Words, worded } from '../../core/kit'

const HEIGHT = 80
/** The room that it takes between an `ActivityPage`'s banner and rows. */
export const STANDING = HEIGHT + 8

/** Under a banner: how far the player has come. A button stands at its right end. */
export class StandingBar extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Piece is="pill" left={0} right={0} top={274} height={HEIGHT} {...props}>
        <row left={16} centerY={1} gap={12}>
          <sprite name="standingIcon" width={56} height={56} />
          <Txt name="standingWords" as="rowTitle" role="stressed" dark />
        </row>
      </Piece>
    )
  }

  /** `thing` is an item's id, or the name of an item picture. */
  show(thing: number | string, words: Words): void {
    this.picture('standingIcon', getRewardPath(thing))
    this.write('standingWords', worded(words))
  }
}
