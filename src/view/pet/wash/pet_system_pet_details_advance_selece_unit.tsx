import type { Pet } from '../../../rules/pet'
import { PetSheet } from '../advance/pet_sheet'

export const layout = PetSheet.layout({})

/** A pet before its wash, or in second place after it. */
export class pet_system_pet_details_advance_selece_unit extends PetSheet {
  initData(index: number, pet: Pet): void {
    this.showPet(pet, false)
    this.shown('ndLight', index > 0)
  }
}
