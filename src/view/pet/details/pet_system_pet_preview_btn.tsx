import { pet_system_pet_details_down_btn } from './pet_system_pet_details_down_btn'

export { layout } from './pet_system_pet_details_down_btn'

/** A tab of the catalogue. */
export class pet_system_pet_preview_btn extends pet_system_pet_details_down_btn {}
