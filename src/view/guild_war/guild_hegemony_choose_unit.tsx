import { result_choose_unit } from '../common/result_choose_unit'

export { layout } from '../common/result_choose_unit'

/** A ball of the war's chest. */
export class guild_hegemony_choose_unit extends result_choose_unit {}
