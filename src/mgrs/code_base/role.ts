import type { RoleData } from '../../newReducers/Role'
import { zqx } from '../../zqx'

/** The player's role; no field is there before the server has told of it. */
export const roleData = (): Partial<RoleData> => zqx.NewStore.getData('roleInfo').roleData ?? {}

/** A field that a data table names. */
export const roleField = (name: string) => (roleData() as Record<string, unknown>)[name]

/** How many stages are cleared. */
export const passLv = () => zqx.NewStore.getData('PassLv').passLv ?? 0
