// The shapes that most red points have.

import type { Held, State, StoreKey } from '../../newReducer'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { heldOf } from '../code_base/items'
import { roleData } from '../code_base/role'
import { leftOf } from '../code_base/stock'
import type { PredicateName } from './red_cfgs'

export type Gate = () => boolean

/** The activity's reward rows have come. */
export const rowsHeld =
  (actId: number): Gate =>
  () =>
    zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(actId).result

export const buttonOpen =
  (btnId: number): Gate =>
  () =>
    zqx.DataMgr.getDataInst('Role').getButtonOpenOrClose(btnId)

/** The trainer has the level that the button's row asks for, whatever else locks it. */
export const levelReached =
  (btnId: number): Gate =>
  () => {
    const row = Config('buttonsort')?.[btnId]
    return !!row && (roleData().lv ?? 0) >= Number(row.key?.[0] ?? 0)
  }

/** A status, an entry that has one, or lists of these. */
type Statuses = number | { status?: number } | undefined | readonly Statuses[]

type StatusField<Record> = {
  [Field in keyof Record]-?: Record[Field] extends Statuses ? Field : never
}[keyof Record]

function hasStatus(found: Statuses, status: number): boolean {
  if (!found || typeof found === 'number') return found === status
  return 'length' in found ? found.some((each) => hasStatus(each, status)) : found.status === status
}

/** Lit while an entry of a stored record can be claimed. `list` is the record's field, or picks the entries from it. */
export function claimable<Key extends StoreKey>(
  record: Key,
  list: StatusField<State<Key>> | ((record: Held<State<Key>>) => Statuses),
  { status = 1, gate }: { status?: number; gate?: Gate } = {},
) {
  return (): boolean => {
    if (gate && !gate()) return false
    const state = zqx.NewStore.getData(record)
    return hasStatus(
      typeof list === 'function' ? list(state) : (state[list as keyof typeof state] as Statuses),
      status,
    )
  }
}

/** Lit while the limited shop of that type is open and has something left that the player can pay for. */
export const limitedShop = (type: number) => (): boolean => {
  const shop = zqx.NewStore.getData('MallInfoList').list?.findLast((each) => each.type === type)
  const [start = 0, end = 0] = shop?.actTime ?? []
  const now = zqx.CodeBase.getServTime()
  if (!shop || now < start || now >= end) return false
  const rows = Config('mall') ?? {}
  const ownRows = Object.values(rows).filter((row) => row.type === type)
  return shop.list.some((goods) => {
    // The server names goods by what they give, or by their row.
    const row = ownRows.find(({ itemModelId }) => itemModelId === goods.id) ?? rows[goods.id]
    return !!row && leftOf(goods) > 0 && heldOf(row.costtype ?? 0) >= (row.cost ?? 0)
  })
}

/** Lit while one of the others is. */
export const anyOf =
  (...members: PredicateName[]) =>
  (): boolean =>
    members.some((member) => zqx.RPMgr.ask(member))
