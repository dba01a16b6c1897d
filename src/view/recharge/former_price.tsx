import type { NodeRecord } from '#engine'
import { Piece, Txt, type TxtProps } from '../../core/kit'
import { textColor } from '../../skin/look'

/** Text of the word before a former price. */
export const WAS = 1003881

/** A price that is struck through. */
export const FormerPrice = (props: TxtProps): NodeRecord => (
  <Txt as="label" role="note" {...props}>
    <Piece is="line" height={2} left={-4} right={-4} centerY={0} color={textColor.onPage.short} />
  </Txt>
)
