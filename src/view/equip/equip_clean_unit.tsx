import { gear_wash_unit, WASH_LINE } from '../gear'

export const layout = WASH_LINE

/** A line of the trainer's piece that is being washed. */
export class equip_clean_unit extends gear_wash_unit {}
