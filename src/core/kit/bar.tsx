import type { NodeProps, NodeRecord } from '#engine'
import type { PieceName } from '../../skin/piece'
import { painted } from './pieces'

interface BarProps extends NodeProps {
  /** The colour of what is filled. */
  is?: Extract<PieceName, `bar-${string}`>
  value?: number
}

/** A bar that fills. Its name leads to the `ProgressBar`. */
export function Bar({ is = 'bar-orange', value, name, children, ...props }: BarProps): NodeRecord {
  return (
    <node height={32} {...props} use={painted('bar')}>
      <progress name={name} value={value} left={5} right={5} top={5} bottom={7}>
        <node height={20} use={painted(is)} />
      </progress>
      {children}
    </node>
  )
}
