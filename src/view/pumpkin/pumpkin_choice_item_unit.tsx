import { OfferCell, offerCellLayout } from './pumpkin_pops'

export const layout = offerCellLayout

/** A prize in the first edition's offer. */
export class pumpkin_choice_item_unit extends OfferCell {}
