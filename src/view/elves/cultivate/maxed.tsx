import type { NodeProps, NodeRecord } from '#engine'
import { type Caption, Piece, painted, Txt } from '../../../core/kit'

/** Stands in place of a step that a creature has left behind. */
export const Maxed = ({ text, ...props }: NodeProps & { text: Caption }): NodeRecord => (
  <node left={0} right={0} bottom={0} {...props} use={painted('inset')}>
    <column gap={12}>
      <Piece is="crown" />
      <Txt text={text} as="number" />
    </column>
  </node>
)
