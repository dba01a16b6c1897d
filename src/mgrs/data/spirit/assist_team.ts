import { assistBonuses } from '../../../rules/assist'
import { Config } from '../../../tables'
import { assistMembers } from '../../code_base/assist'

/** What the assist team adds to the attributes of all others. */
export const getCheerTeamPos = () => assistBonuses(Config, assistMembers())
