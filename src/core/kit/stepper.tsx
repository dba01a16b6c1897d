import type { NodeProps, NodeRecord } from '#engine'
import { type BtnProps, PieceBtn } from './buttons'
import { painted } from './pieces'
import { Txt } from './texts'

interface StepperProps extends NodeProps {
  less: BtnProps['click']
  more: BtnProps['click']
  /** Methods that go straight to the lowest and the highest number. */
  least?: BtnProps['click']
  most?: BtnProps['click']
}

/** Counts as fast as the player taps. */
const quick = { clickDelay: 0, delayTips: false }

/** A number between the buttons that change it. Its name leads to the number's `Label`. */
export function Stepper({ name, less, more, least, most, ...props }: StepperProps): NodeRecord {
  return (
    <row {...props}>
      {least !== undefined && <PieceBtn {...quick} name="ndMin" is="arrow-left" click={least} />}
      <PieceBtn {...quick} name="ndLess" is="minus" click={less} />
      <node width={144} height={72} use={painted('field')}>
        <Txt name={name} as="number" y={1} width={112} height={40} align="center" valign="center" />
      </node>
      <PieceBtn {...quick} name="ndAdd" is="plus" click={more} />
      {most !== undefined && <PieceBtn {...quick} name="ndMax" is="arrow-right" click={most} />}
    </row>
  )
}
