import { OfferCell, offerCellLayout } from './pumpkin_pops'

export const layout = offerCellLayout

/** A prize in the second edition's offer. */
export class pumpkin_2_choice_item_unit extends OfferCell {}
