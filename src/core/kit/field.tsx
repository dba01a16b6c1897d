import type { Elements, NodeRecord } from '#engine'
import { textColor } from '../../skin/look'
import { painted } from './pieces'
import { type Caption, captionRecord } from './texts'

interface FieldProps extends Omit<Elements['editbox'], 'placeholder' | 'text'> {
  placeholder?: Caption
}

/** A box to type into. Its name leads to the `EditBox`. */
export function Field({
  name,
  placeholder,
  width = 440,
  height = 72,
  use,
  changed,
  ended,
  returned,
  maxLength,
  password,
  multiline,
  keyboard,
  returnKey,
  align,
  tabIndex,
  stayOnTop,
  ...place
}: FieldProps): NodeRecord {
  return (
    <node {...place} width={width} height={height} use={painted('field')}>
      <editbox
        name={name}
        left={20}
        right={20}
        top={12}
        bottom={14}
        color={textColor.onPage.normal}
        placeholderColor={textColor.onPage.note}
        {...{
          changed,
          ended,
          returned,
          maxLength,
          password,
          multiline,
          keyboard,
          returnKey,
          align,
          tabIndex,
          stayOnTop,
        }}
        use={[...captionRecord(placeholder), ...[use ?? []].flat()]}
      />
    </node>
  )
}
