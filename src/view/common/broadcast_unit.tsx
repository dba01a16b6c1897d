import { Piece, Rich } from '../../core/kit'

/** The bar through which notices scroll; it is as large as its place allows. */
export const layout = (
  <node width={480} height={44}>
    <Piece name="ground" is="pill" cover />
    <mask name="NewNode" left={20} right={20} top={0} bottom={0}>
      <Rich name="NewRichText" anchor={[0, 0.5]} as="label" dark />
    </mask>
  </node>
)
