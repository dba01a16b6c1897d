import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import { FUND, termOf } from './festivals'

const ACTIVATION = 3

export const activationRow = () => rowsOfKind(FUND, ACTIVATION).at(-1)

/** The diamonds that have to be topped up before the fund can be activated. */
export const rechargeToActivate = () => termOf(activationRow(), 2)
