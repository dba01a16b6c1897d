import { SpriteList } from '../../../core/component/sprite_list'
import { CELL, CELL_NAME, CellFace, CellName } from '../../../core/kit'
import { Tappable, tappable } from '../../../core/kit/tappable'
import type { Pet } from '../../../rules/pet'
import { levelLine, petHeadPath, petName, petQuality } from '../record'

export const layout = (
  <node width={CELL} height={CELL + CELL_NAME} use={tappable()}>
    <CellFace top={0} />
    <CellName width={CELL + 8} bottom={0} />
  </node>
)

/** A pet that can be released; a tap moves it to the other list. */
export class pet_system_pet_setFree_unit extends Tappable {
  initData(_index: number, { pet, tap }: { pet: Pet; tap: () => void }): void {
    this.part('kzvBg', SpriteList).index = petQuality(pet)
    this.picture('spItem', petHeadPath(pet.id))
    this.write('txtName', petName(pet))
    this.write('txtCount', levelLine(pet))
    this.onTap(tap)
  }
}
