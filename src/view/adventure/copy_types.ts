import { roleData } from '../../mgrs/code_base/role'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** The types of daily copies, from 1, have the count groups from this one on. */
const FIRST_GROUP = 13

const allStages = () => Object.values(Config('dailyInstance') ?? {})

export const copyTypes = () => [...new Set(allStages().map(({ type }) => type))]

export const stagesOf = (type: number) => allStages().filter((row) => row.type === type)

export const groupOf = (type: number) => FIRST_GROUP + type - 1

export const hasUses = (type: number) => (zqx.CodeBase.getOneTypeCount(groupOf(type))?.today ?? 0) > 0

/** A use is left, and the trainer is strong enough for the first stage. */
export const isWorthIt = (type: number) =>
  hasUses(type) && (roleData().power ?? 0) >= (stagesOf(type)[0]?.power ?? Number.POSITIVE_INFINITY)
