import { type NodeProps, type NodeRecord, ref } from '#engine'
import type { BtnProps } from './buttons'
import { Piece } from './pieces'
import { type Caption, Txt } from './texts'

interface CheckProps extends NodeProps {
  name: string
  text: Caption
  checked?: boolean
  /** Hears a tap after the box has switched. */
  click?: BtnProps['click']
}

/** A tick box with its words. Its name leads to the `Toggle`. */
export function Check({ text, checked = false, children, ...props }: CheckProps): NodeRecord {
  const mark = `${props.name}Mark`
  return (
    <toggle width={360} height={88} {...props} isChecked={checked} checkMark={ref(mark)}>
      <row gap={12}>
        <Piece is="check-off">
          <Piece name={mark} is="check-on" />
        </Piece>
        <Txt as="label" text={text} />
        {children}
      </row>
    </toggle>
  )
}
