import { BaseComponent } from '../../../core/component/base_component'
import { Piece, Rich } from '../../../core/kit'
import { factsOfSkill, type PetSkill } from '../skills'

export const layout = (
  <row width={616} gap={10}>
    <Piece name="ndOpen" is="tick" width={32} height={32} />
    <Piece name="ndLock" is="lock" width={32} height={32} />
    <Rich name="rtWord" size={24} width={574} />
  </row>
)

/** What one of a pet's halos does. */
export class pet_system_pet_details_aureoleDes_unit extends BaseComponent {
  initData(_index: number, halo: PetSkill): void {
    this.write('rtWord', factsOfSkill(halo)?.word)
    this.shown('ndOpen', !!halo.cfg?.value)
    this.shown('ndLock', !halo.cfg?.value)
  }
}
