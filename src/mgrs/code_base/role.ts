import { globals } from '../../global'
import type { RoleData } from '../../newReducers/Role'
import type { Role } from '../../protocol'
import { zqx } from '../../zqx'

/** The player's role; no field is there before the server has told of it. */
export const roleData = (): Partial<RoleData> => zqx.NewStore.getData('roleInfo').roleData ?? {}

export const isMe = (roleId: number | undefined) => !!roleId && roleId === globals.RoleId

/** A field that a data table names. */
export const roleField = (name: string) => (roleData() as Record<string, unknown>)[name]

/** Whether a `MsgRoleAttrUpdate` is about that field. */
export const changes =
  (field: keyof RoleData) =>
  ({ data }: Role.MsgRoleAttrUpdate): boolean =>
    data.some(({ name }) => name === field)

/** How many stages are cleared. */
export const passLv = () => zqx.NewStore.getData('PassLv').passLv ?? 0

/** Who follows the trainer now: the answer that names them changes no stored record. */
export const noteFollowers = (follow: number[]) =>
  zqx.NewStore.note('roleInfo', ({ roleData }) => {
    if (roleData) roleData.follow = follow
  })
