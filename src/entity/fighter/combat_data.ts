import type { Sprite } from '#engine'
import { settings } from '../../config'
import { BaseComponent } from '../../core/component/base_component'
import { globals } from '../../global'

/** What the owner does with the records. What is not set does nothing. */
export interface RecordHooks<Entry> {
  compare?(record: Entry, before: Entry): void
  updateWeather?(record: Entry): void
  register?(record: Entry): void
}

/** The records of a fight, and the one that is current. */
export class combat_data<Entry> extends BaseComponent {
  hooks: RecordHooks<Entry> = {}
  _data: readonly Entry[] = []
  _curData: Entry | undefined
  _curIdx = 0
  _spList: Sprite[] = []

  reset(): void {
    this._data = []
    this._curData = undefined
    this._curIdx = 0
    this._spList = []
  }

  /** Not while the game runs by itself. */
  setFullData(list: readonly Entry[]): void {
    if (settings.OpenAutoRun || globals.AutoRuning) return
    this.reset()
    for (const [at, record] of list.entries()) if (at) this.hooks.compare?.(record, list[at - 1]!)
    this._data = list
    this._curData = list[0]
    if (this._curData !== undefined) this.hooks.updateWeather?.(this._curData)
    for (const record of list) this.hooks.register?.(record)
  }

  setInitData(record: Entry): void {
    this.reset()
    this._data = [record]
    this._curData = record
  }
}
