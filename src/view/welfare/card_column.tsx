import type { NodeProps, NodeRecord } from '#engine'
import { Banner, type Caption, Piece, Txt, type Wash } from '../../core/kit'
import { CardArt } from './card_art'

/** Height of what stands under a column's picture. */
const FOOT = 396

/** One of two cards side by side: its name, its picture "art", and the children below. */
export const CardColumn = ({
  wash,
  title,
  children,
  ...props
}: NodeProps & { wash: Wash; title: Caption }): NodeRecord => (
  <Piece is="card" width={338} top={274} bottom={0} {...props}>
    <Txt text={title} as="rowTitle" size={32} top={14} />
    <Banner wash={wash} left={12} right={12} top={60} bottom={FOOT}>
      <CardArt name="art" />
    </Banner>
    <node left={12} right={12} bottom={0} height={FOOT}>
      {children}
    </node>
  </Piece>
)
