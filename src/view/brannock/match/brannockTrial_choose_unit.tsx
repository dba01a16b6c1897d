import { layout as ball, result_choose_unit } from '../../common/result_choose_unit'

export const layout = ball

/** One of the three balls after a trial battle. */
export class brannockTrial_choose_unit extends result_choose_unit {}
