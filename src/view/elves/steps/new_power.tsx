import type { Content, NodeRecord } from '#engine'
import { type Caption, Celebration, Moment, Piece, Txt } from '../../../core/kit'
import { creatureOf } from '../../../mgrs/code_base/creatures'
import { view_base } from '../../view_base'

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

/** Its class, which is told whom it is about. */
export class new_power extends view_base {
  private uid = 0

  override initData(uid = 0): void {
    this.uid = uid
  }

  override initWidget(): void {
    this.part('moment', Moment).show(creatureOf(this.uid))
  }
}
