import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** The `save` of a guide that may come again and again. */
export const NEVER = -1

function isKept(id: number): boolean {
  const row = Config('guide')?.[id]
  return !!row && row.save !== NEVER
}

/** Which guides are finished, and what the server is told of them. */
export class GuideRecords {
  /** A guide is played again: the server hears nothing. */
  _taskGuide = false
  /** The store's own list. */
  private _guideRefs: number[] = []
  private _savedGuides = new Set<number>()
  private _moreSaveIds: number[] = []

  get count(): number {
    return this._guideRefs.length
  }

  isFinished(id: number): boolean {
    return this._guideRefs.includes(id)
  }

  /** Those in `again` are still to be played, whatever the server says. */
  read(again: readonly number[]): void {
    zqx.NewStore.note('guideListInfo', (info) => {
      info.list ??= []
      const { list } = info
      // The line may have broken over these.
      const unheard = [...this._savedGuides].filter((id) => isKept(id) && !list.includes(id))
      this._moreSaveIds.push(...unheard)
      list.splice(0, list.length, ...[...list, ...unheard].filter((id) => !again.includes(id)))
      this._guideRefs = list
    })
    this._savedGuides = new Set(this._guideRefs)
  }

  reportStart(id: number): void {
    if (!this._taskGuide && isKept(id)) zqx.Net.request(Proto_MAP.Setting.MsgAddGuideIdReq, { id })
  }

  saveGuide(id: number, force = false): void {
    if (!this._taskGuide && this.enter(id, force)) zqx.Net.request(Proto_MAP.Setting.MsgAddGuideReq, { id })
  }

  /** With the next `saveMoreGuide`. */
  saveLater(id: number, force = false): void {
    if (this.enter(id, force)) this._moreSaveIds.push(id)
  }

  saveMoreGuide(): void {
    if (this._taskGuide || !this._moreSaveIds.length) return
    zqx.Net.requestList(this._moreSaveIds.splice(0).map((id) => [Proto_MAP.Setting.MsgAddGuideReq, { id }]))
  }

  endGuide(id: number): void {
    if (!isKept(id) || this.isFinished(id)) return
    this._guideRefs.push(id)
    this.reportStart(0)
  }

  /** Those that are never kept count as finished too, until the next login. */
  saveAll(ids: readonly number[]): void {
    zqx.Net.request(Proto_MAP.Setting.MsgAddGuideIdReq, { id: 0 })
    for (const id of ids) this.saveLater(id)
    this.saveMoreGuide()
    for (const id of ids) this.enter(id, true)
  }

  /** True when that is news for the server. */
  private enter(id: number, force: boolean): boolean {
    if (!id || !(force || isKept(id)) || this._savedGuides.has(id)) return false
    this._savedGuides.add(id)
    if (this.isFinished(id)) return false
    this._guideRefs.push(id)
    return true
  }
}
