import { BaseComponent } from '../../../core/component/base_component'
import { Figure, factsOf, Piece, Stand } from '../../../core/kit'
import type { Creature } from '../../formation'

export const layout = (
  <node width={116} height={104}>
    <Piece is="battle-ring" scale={0.6} y={-36} opacity={170} />
    <Stand name="figure" size={128} y={-38} />
  </node>
)

/** A place of the series' team, and who stands on it. */
export class arena_challengeMaster_pop_elves_unit extends BaseComponent {
  initData(_slot: number, member: Creature | undefined): void {
    const image = factsOf(member)?.card.image
    this.shown('figure', !!image)
    if (image) this.part('figure', Figure).showCreature(image)
  }
}
