import { Config } from '../../tables'
import { getConfigRealStr } from './texts'

export interface Opponent {
  /** True for a player, false for a robot: the server's flag means the opposite of its name. */
  isRobot: boolean
  name?: string | undefined
  /** A robot's is its row of `arearankname`. */
  roleId?: number | undefined
}

export const robotName = (row = 0) => getConfigRealStr(Config('arearankname')?.[row], 'name')

/** A player's name is never markup. */
export const opponentName = ({ isRobot, name = '', roleId }: Opponent) => (isRobot ? name : robotName(roleId))
