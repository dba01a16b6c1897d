import type { NodeProps, NodeRecord } from '#engine'
import { Banner } from './banner'

/** The head of a window that tells of one thing: its cell stands large in the light. */
export const Showcase = ({ children, ...props }: NodeProps): NodeRecord => (
  <Banner wash="night" width={552} height={184} {...props}>
    <node scale={1.25}>{children}</node>
  </Banner>
)
