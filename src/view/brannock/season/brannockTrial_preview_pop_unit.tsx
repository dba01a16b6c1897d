/*
 * Fills one cell of the tier list from a row of the tier table, turning its two picture names into
 * full paths.
 */
import { BaseComponent } from '../../../core/component/base_component'
import { Piece } from '../../../core/kit'
import type { TrialTierRow } from '../../../tables/rows/brannockrank'
import { tierPath } from '../trial'

export const layout = (
  <Piece is="tooltip" width={196} height={240}>
    <Piece is="glow" y={24} width={190} height={190} opacity={140} />
    <sprite name="spEmblem" y={24} width={164} height={164} />
    <sprite name="spName" y={-80} width={180} height={48} />
  </Piece>
)

/** A tier's emblem and name. */
export class brannockTrial_preview_pop_unit extends BaseComponent {
  initData(_index: number, { icon, text }: TrialTierRow): void {
    this.picture('spEmblem', tierPath(icon))
    // The tier's name is drawn as a picture and not written as a label, so the text column has to
    // hold a picture name.
    this.picture('spName', tierPath(text))
  }
}
