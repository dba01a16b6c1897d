import { ChoiceCell } from '../../../core/component/choice'
import { getSignPath } from '../../../core/component/picture_paths'
import { Piece, pressable, Txt } from '../../../core/kit'

const NAME = {
  as: 'mapName',
  left: 6,
  right: 6,
  bottom: 12,
  height: 28,
  align: 'center',
  valign: 'center',
  overflow: 'shrink',
} as const

export const layout = (
  <node width={110} height={96} use={pressable('didClickBtn', { clickDelay: 0 })}>
    <Piece name="ndNormal" is="tooltip" cover>
      <Txt name="txtNormal" role="note" dark {...NAME} />
    </Piece>
    <Piece name="ndSelect" is="row-on" cover>
      <Txt name="txtSelect" {...NAME} />
    </Piece>
    <sprite name="spGroup" centerX={0} top={8} width={48} height={48} />
  </node>
)

/** The tab of an egg group. */
export class breedingRoom_consign_btn_unit extends ChoiceCell<{ type: number; name: string }> {
  protected draw({ type, name }: { type: number; name: string }): void {
    this.caption(name)
    this.picture('spGroup', getSignPath(`danzu/${type}`))
  }

  override setSelect(chosen: boolean): void {
    this.setShowSelected(chosen ? 0 : 1)
  }

  /** 0 is the chosen look. */
  setShowSelected(look: number): void {
    super.setSelect(look === 0)
  }

  didClickBtn(): void {
    this.didClick()
  }
}
