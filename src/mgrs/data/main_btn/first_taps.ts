import { storage } from '#engine'
import { globals } from '../../../global'
import { readJson } from '../../../lib/json'
import { zqx } from '../../../zqx'
import { isToday } from '../../code_base/dates'

const MARKS = 'actRedInfo'
const REMINDER = 'ChangeNameTips'

/** The marks of one day, by role id. */
type DayRecord = { time: number } & { [roleId: string]: Record<number, boolean> | number }

const read = <T>(key: string) => (readJson(storage.get(key) ?? 'null') ?? undefined) as T | undefined

/** Remembers on the device, for a day, which buttons the player has not tapped yet. */
export class FirstTaps {
  private day: DayRecord = { time: 0 }

  /** Takes up today's record, or begins it. */
  load(): void {
    const stored = read<DayRecord>(MARKS)
    const role = String(globals.RoleId)
    if (stored && isToday(stored.time)) {
      this.day = stored
      globals.FirstRedBtnIds = (stored[role] as Record<number, boolean> | undefined) ?? {}
    } else {
      this.day = { time: zqx.CodeBase.getServTime() }
      globals.FirstRedBtnIds = { ...globals.LoginRedBtnIds }
    }
    this.save()
  }

  set(id: number, marked: boolean): void {
    if (globals.FirstRedBtnIds[id] === marked) return
    globals.FirstRedBtnIds[id] = marked
    this.save()
    zqx.NewStore.triggerDesignListener('buttonsChanged')
  }

  private save(): void {
    this.day[String(globals.RoleId)] = globals.FirstRedBtnIds
    storage.set(MARKS, JSON.stringify(this.day))
  }
}

/** The player wants no reminder to recharge again today. */
export function setChangeNameTips(): void {
  const time = zqx.CodeBase.getServTime()
  storage.set(REMINDER, JSON.stringify({ [String(globals.RoleId)]: { bool: true, time } }))
}

/** Whether that was today. */
export function readReminder(): boolean {
  const own = read<Record<string, { bool: boolean; time: number }>>(REMINDER)?.[String(globals.RoleId)]
  globals.FirstOpenChangeName = !!own?.bool && isToday(own.time)
  return globals.FirstOpenChangeName
}
