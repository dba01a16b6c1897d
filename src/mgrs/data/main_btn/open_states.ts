import { globals } from '../../../global'
import { zqx } from '../../../zqx'
import { rowOf, type SortedButtons } from './button_rows'

type Told = (open: boolean) => unknown

const FIRST_RECHARGE = 1043
const SEVEN_DAY_SIGN = 1188

/** Rows that are looked at in a frame. */
const WINDOW = 10

declare module '../../../newStore' {
  interface DesignEvents {
    /** A function button has opened or locked, maybe by the clock alone, or the mark of its first tap has changed. */
    buttonsChanged: undefined
  }
}

declare module '../../../newReducer' {
  interface States {
    SevenSign: { awdStatus: number[] }
  }
}

/** What some activities ask besides their time. */
export function _actBtnOtherOpen(id: number): boolean {
  if (id === FIRST_RECHARGE) {
    return (
      zqx.NewStore.getData('newRechargeInfo').rechargeInfo?.status?.some((status) => status <= 1) ?? false
    )
  }
  if (id === SEVEN_DAY_SIGN) {
    return (
      zqx.NewStore.getData('SevenSign').awdStatus?.some((status) => status === 0 || status === 1) ?? false
    )
  }
  return true
}

/** Whether the button is open for this role now, its members aside. */
export function getBtnOpen(id: number, onTime?: Record<string, boolean>): boolean {
  if (globals.BtnShowState[id] === false) return false
  if (!zqx.DataMgr.getDataInst('Role').getButtonOpenOrClose(id)) return false
  if (!rowOf(id)?.activityId?.length) return true
  const flags = onTime ?? zqx.DataMgr.getDataInst('Active').getActOpenBtnBoolList()
  return !!flags[id] && _actBtnOtherOpen(id)
}

/** Tells the widgets which buttons are open, a few rows in each frame. */
export class OpenStates {
  private readonly _openFunc = new Map<number, Map<number, Told | undefined>>()
  private lastId = 0
  /** End of the rows looked at last. */
  private cursor = 0
  /** Rows that are still to be looked at. */
  private left = 0
  /** What was found since the last change. */
  private readonly seen = new Map<number, boolean>()
  /** As they were told last. */
  private readonly before = new Map<number, boolean>()

  /** Only the button's first listener hears; the answer ends it. */
  listen(id: number, told?: Told): number {
    const listeners = this._openFunc.get(id) ?? new Map<number, Told | undefined>()
    this._openFunc.set(id, listeners.set(++this.lastId, told))
    return this.lastId
  }

  forget(registration: number, id?: number): void {
    const known = id !== undefined && this._openFunc.get(id)?.has(registration)
    for (const each of known ? [id] : [...this._openFunc.keys()]) {
      const listeners = this._openFunc.get(each)!
      listeners.delete(registration)
      if (!listeners.size) this._openFunc.delete(each)
    }
  }

  tell(id: number, open: boolean): unknown {
    if (open) this.askForData(id)
    for (const told of this._openFunc.get(id)?.values() ?? []) if (told) return told(open)
    return undefined
  }

  /** What the button needs from the server is asked for when it first opens. */
  private askForData(id: number): void {
    if (globals.reqProtoIds[id]) return
    globals.reqProtoIds[id] = true
    for (const message of rowOf(id)?.protoid ?? []) zqx.NewStore.requestByProtoId(message)
  }

  /** Something may have changed: every row is looked at once more. */
  begin({ ids }: SortedButtons): void {
    this.left = ids.length
    this.seen.clear()
  }

  /** The next rows of the table. A gathering button is open while one of its members is. */
  lookOn({ ids, members }: SortedButtons): void {
    if (this.left <= 0) return
    const onTime = zqx.DataMgr.getDataInst('Active').getActOpenBtnBoolList()
    if (this.cursor >= ids.length) this.cursor = 0
    const rows = ids.slice(this.cursor, this.cursor + WINDOW)
    this.cursor += rows.length
    this.left -= rows.length
    const { seen } = this
    const look = (id: number): boolean => {
      const known = seen.get(id)
      if (known !== undefined) return known
      let open = getBtnOpen(id, onTime)
      seen.set(id, open)
      const own = members.get(id)
      if (open && own) open = own.map(look).some(Boolean)
      seen.set(id, open)
      this.tell(id, open)
      if (this.before.get(id) === !open) zqx.NewStore.triggerDesignListener('buttonsChanged')
      this.before.set(id, open)
      return open
    }
    rows.forEach(look)
  }
}
