import { BaseComponent } from '../../../core/component/base_component'
import { CreatureCell, factsOf, Piece, Txt } from '../../../core/kit'
import { nameColor } from '../../../skin/look'
import type { Creature } from '../creature_panel'

export const FREE_CELL = { width: 126, height: 146 }

export const layout = (
  <node {...FREE_CELL}>
    <CreatureCell name="creature" y={15} />
    <Piece name="ndLock" is="lock" x={-36} y={-15} scale={0.8} />
    <Txt
      name="txtName"
      as="mapName"
      y={-59}
      width={FREE_CELL.width - 6}
      height={30}
      align="center"
      overflow="shrink"
    />
  </node>
)

export interface Candidate {
  creature: Creature
  isLock?: boolean
  isSelect?: boolean
  tap?(): void
}

/** A creature with its name, for a release or a rebirth. */
export class elves_system_setFree_unit extends BaseComponent {
  initData(_index: number, { creature, isLock, isSelect, tap }: Candidate): void {
    const facts = factsOf(creature)
    this.part('creature', CreatureCell).show(creature, { lit: isSelect, ticked: isSelect, tap })
    this.shown('ndLock', isLock)
    this.write('txtName', facts?.name)
    this.part('txtName').color = nameColor('onPage', facts?.card.quality)
  }
}
