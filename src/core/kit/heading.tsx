/*
 * Sets a caption in a row with the same spark and line mirrored on each side; the caller's props
 * come last, so they can replace the gap.
 */
import type { NodeProps, NodeRecord } from '#engine'
import { color } from '../../skin/look'
import { Piece } from './pieces'
import { type Caption, Txt } from './texts'

/**
 * With the sparks and four default gaps, 2 × 130 + 2 × 18 + 4 × 10 = 336 of the width goes beside
 * the words.
 */
const Rule = () => <Piece is="line" width={130} height={3} color={color.well} />
const Spark = () => <Piece is="spark" width={18} height={18} color={0xe0a03c} />

/** Heads a part of a page, between two rules. */
export const Heading = ({ text, ...props }: NodeProps & { text: Caption }): NodeRecord => (
  <row gap={10} {...props}>
    <Rule />
    <Spark />
    <Txt text={text} as="rowTitle" />
    <Spark />
    <Rule />
  </row>
)
