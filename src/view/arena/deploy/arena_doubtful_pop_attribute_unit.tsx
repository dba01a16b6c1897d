import { Stat } from '../../../core/kit'

export const layout = Stat.layout({ width: 270, height: 46 })

/** An attribute of the creature on show. */
export class arena_doubtful_pop_attribute_unit extends Stat {}
