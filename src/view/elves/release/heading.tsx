import type { NodeProps, NodeRecord } from '#engine'
import { type Caption, Txt } from '../../../core/kit'

/** The title of a list, and the part `count` for its length. */
export const Heading = ({
  text,
  count,
  ...props
}: NodeProps & { text: Caption; count?: string }): NodeRecord => (
  <row left={10} gap={10} {...props}>
    <Txt text={text} as="rowTitle" />
    {count !== undefined && <Txt name={count} as="rowTitle" role="stressed" />}
  </row>
)
