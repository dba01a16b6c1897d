import type { Content, NodeRecord } from '#engine'
import { type Caption, Celebration, Piece, Txt } from '../../../core/kit'

/** A view for what a creature’s new form opens up: the creature stands there, or a crown while nobody is named. */
export function NewPower(props: { title: Caption; line: Caption; children: Content }): NodeRecord {
  return (
    <Celebration title={props.title} crest={<Piece is="crown" y={20} width={192} height={144} />}>
      <column gap={20} padding={{ top: 12, bottom: 12 }}>
        <Txt text={props.line} role="note" width={600} align="center" />
        {props.children}
      </column>
    </Celebration>
  )
}
