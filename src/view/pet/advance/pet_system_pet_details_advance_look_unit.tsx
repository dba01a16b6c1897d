import { Piece, pressable } from '../../../core/kit'
import type { Pet } from '../../../rules/pet'
import { zqx } from '../../../zqx'
import { PetSheet } from './pet_sheet'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The player wants to tick a pet of the chooser, or to untick it. */
    petAdvanceSelect: { data: { uid: number; select: boolean } }
  }
}

export const layout = PetSheet.layout({
  use: pressable('didClick', { clickDelay: 0 }),
  children: (
    <Piece is="check-off" left={146} top={16}>
      <Piece name="ndGou" is="check-on" hidden />
    </Piece>
  ),
})

/** A pet that may be used up. */
export class pet_system_pet_details_advance_look_unit extends PetSheet {
  private uid = 0
  private ticked = false

  initData(_index: number, { pet, ticked }: { pet: Pet; ticked: boolean }): void {
    this.uid = pet.uid ?? 0
    this.ticked = ticked
    this.showPet(pet)
    this.shown('ndGou', ticked)
    this.shown('ndLight', ticked)
  }

  didClick(): void {
    zqx.NewStore.triggerDesignListener('petAdvanceSelect', { data: { uid: this.uid, select: !this.ticked } })
  }
}
