import { elves_system_awakening_consumption_pop_unit } from '../star/elves_system_awakening_consumption_pop_unit'

export { layout } from '../star/elves_system_awakening_consumption_pop_unit'

/** A creature or an item that could be given for a super-ancient level. */
export class elves_system_evolution_ancient_sys_unit extends elves_system_awakening_consumption_pop_unit {}
