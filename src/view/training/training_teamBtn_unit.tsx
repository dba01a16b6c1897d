import { registerPrefab } from '#engine'
import { ChoiceCell } from '../../core/component/choice'
import { Piece, pressable, Txt } from '../../core/kit'

const CAPTION = { as: 'label', y: 3, width: 132, align: 'center', overflow: 'shrink' } as const

const layout = (
  <node width={164} height={60} use={pressable('didClick', { clickDelay: 0 })}>
    <Piece name="ndNormal" is="chip-off" cover>
      <Txt name="txtNormal" {...CAPTION} role="note" dark />
    </Piece>
    <Piece name="ndSelect" is="chip-on" cover>
      <Txt name="txtSelect" {...CAPTION} />
    </Piece>
  </node>
)

/** The button of a team that can train. */
export class training_teamBtn_unit extends ChoiceCell<string> {
  protected draw(name: string): void {
    this.caption(name)
  }
}

registerPrefab({ name: 'training_teamBtn_unit ', layout, type: training_teamBtn_unit })
