import type { NodeProps, NodeRecord } from '#engine'
import { type BtnProps, PieceBtn } from './buttons'
import { Field } from './field'
import { painted } from './pieces'
import { Txt } from './texts'

interface StepperProps extends NodeProps {
  less: BtnProps['click']
  more: BtnProps['click']
  /** Methods that go straight to the lowest and the highest number. */
  least?: BtnProps['click']
  most?: BtnProps['click']
  /** The player can type the number too: methods that hear each letter, and the end. */
  typed?: { changed: BtnProps['click']; ended: BtnProps['click'] }
}

/** A number between the buttons that change it. Its name leads to the number's `Label`, or to its `EditBox`. */
export function Stepper({ name, less, more, least, most, typed, ...props }: StepperProps): NodeRecord {
  return (
    <row {...props}>
      {least !== undefined && <PieceBtn clickDelay={0} name="ndMin" is="arrow-left" click={least} />}
      <PieceBtn clickDelay={0} name="ndLess" is="minus" click={less} />
      {typed ? (
        <Field name={name} keyboard="numeric" width={150} align="center" maxLength={6} {...typed} />
      ) : (
        <node width={144} height={72} use={painted('field')}>
          <Txt name={name} as="number" y={1} width={112} height={40} align="center" valign="center" />
        </node>
      )}
      <PieceBtn clickDelay={0} name="ndAdd" is="plus" click={more} />
      {most !== undefined && <PieceBtn clickDelay={0} name="ndMax" is="arrow-right" click={most} />}
    </row>
  )
}
