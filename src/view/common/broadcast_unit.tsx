import { Piece, Rich } from '../../core/kit'

/** How much of a notice is seen at a time: the bar fits between the main screen's side strips. */
const WINDOW = 416

/** The bar through which notices scroll; the text begins at its left edge. */
export const layout = (
  <node anchor={[0, 0.5]} width={720} height={48}>
    <Piece is="tooltip" centerX={0} y={-2} width={WINDOW + 44} height={56} />
    <mask name="NewNode" centerX={0} width={WINDOW} height={48}>
      <Rich name="NewRichText" anchor={[0, 0.5]} as="chat" dark />
    </mask>
  </node>
)
