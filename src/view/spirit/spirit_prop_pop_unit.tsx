import { Stat } from '../../core/kit'

export const layout = Stat.layout({})

/** An attribute of a creature, or one of its sums. */
export class spirit_prop_pop_unit extends Stat {}
