/*
 * Shows one species on a plinth with its name beneath, as a cell of the first gift's showcase
 * list.
 */
import { BaseComponent } from '../../core/component/base_component'
import { factsOf, Piece, Plinth, Txt } from '../../core/kit'

export const layout = (
  <node width={220} height={360}>
    <Plinth name="plinth" size={220} y={-64} />
    <Piece name="ndName" is="pill" width={196} height={48} y={-146}>
      <Txt name="txtName" as="label" dark width={172} align="center" overflow="shrink" />
    </Piece>
  </node>
)

/** A creature in the first gift's showcase. */
export class first_item_unit extends BaseComponent {
  initData(_index: number, species: number): void {
    // A species without facts or a name still gets its plinth, and the empty pill is hidden.
    const { name } = factsOf(species) ?? {}
    this.part('plinth', Plinth).show(species)
    this.write('txtName', name)
    this.shown('ndName', !!name)
  }
}
