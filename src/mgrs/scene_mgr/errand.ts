import type { Node } from '#engine'
import { SceneKind } from '../../global'
import type { MapThing } from '../../map/map_things'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import type { NpcRow } from '../../tables/rows/npc'
import { zqx } from '../../zqx'
import type { OpenData } from '../code_base/navigation'
import { cellAt, placeBefore } from '../code_base/scenes'

/** Scenes in which one walks up to people, and those that show where to. */
const MARKED: readonly number[] = [SceneKind.city, SceneKind.guildCamp]
const WALKED = [...MARKED, SceneKind.homeland, SceneKind.nursery]
const WALK_ANIM = 10036

const TALKS = 2
const LIBRARY_WAY = 219
const LIBRARY_BUTTON = 1032
const PET_ROOM_WAY = 223
const RED = '#FF0000'

/** Somebody who can be talked to. */
type Talker = MapThing & { _finishMove?(): void }

/** The player's walk to somebody, and what happens there. Any other walk forgets it. */
export class Errand {
  _selectNPC: number | undefined
  private marker: Node | undefined

  /** One errand at a time. */
  start(npcId: number): void {
    const map = zqx.SceneMgr.getCurMap()
    const row = Config('npc')?.[npcId]
    if (this._selectNPC !== undefined || !map?.mainRole || !row) return
    const place = WALKED.includes(row.map) ? placeBefore(row) : undefined
    // The walk before may be a forgotten errand's, whose end would forget this one.
    if (place) map.mainRole.forgetArrival()
    this._selectNPC = npcId
    if (!place) return
    if (!map.isAtMap(place)) return this.forget()
    if (MARKED.includes(row.map)) this.mark()
    // A new day or a larger nursery may have opened it.
    if (row.buttonsort === LIBRARY_WAY) zqx.Net.request(Proto_MAP.Exam.MsgCheckStatusReq)
    map.mainRole.moveTo(
      place,
      () => this.finish(),
      false,
      () => this.forget(),
    )
  }

  forget(): void {
    this._selectNPC = undefined
    this.hideMarker()
  }

  hideMarker(): void {
    this.marker?.destroy()
    this.marker = undefined
  }

  private mark(): void {
    this.hideMarker()
    this.marker = zqx.ResMgr.createAnimById(WALK_ANIM)
    zqx.CodeBase.getMainSys()?.addWayAnim(this.marker)
  }

  private finish(): void {
    const npcId = this._selectNPC
    this.forget()
    const row = npcId !== undefined && Config('npc')?.[npcId]
    if (!row) return
    const talker = zqx.SceneMgr.getCurMap()?._npcs.get(npcId) as Talker | undefined
    if (row.type === TALKS && talker) talker._finishMove?.()
    else openNpc(row)
  }
}

/** Leads to what the NPC stands for: another scene or a view. */
function openNpc({ buttonsortid = 0, buttonsort = 0, entermap, born, npcPara }: NpcRow): void {
  const { CodeBase, SceneMgr } = zqx
  if (!CodeBase.isBtnOpen(buttonsortid)) return CodeBase.showBtnOpenTips(buttonsortid)
  if (entermap) {
    return SceneMgr.enterScene(entermap, { born: born && cellAt(born) })
  }
  const closed = CLOSED[buttonsort]?.()
  if (closed) return zqx.ViewMgr.showTips(...closed)
  CodeBase.openDesignatedUI(buttonsort, CodeBase.deepCopyObj(npcPara) as OpenData | undefined)
}

/** Why a way cannot be taken now, by way id. */
const CLOSED: Record<number, () => [text: string, color?: string] | undefined> = {
  [LIBRARY_WAY]() {
    const { formatString, getI18nValue } = zqx.CodeBase
    const { status } = zqx.NewStore.getData('CheckExam')
    if (status === 1) {
      const { openType, key } = Config('buttonsort')?.[LIBRARY_BUTTON] ?? {}
      return [formatString(getI18nValue(1003287), openType === 6 ? [key].flat()[0] : 0)]
    }
    if (status === 2) return [getI18nValue(1003286), RED]
    return status === 3 ? [getI18nValue(1003288), RED] : undefined
  },
  [PET_ROOM_WAY]() {
    const pets = zqx.NewStore.getData('petHouseInfo').list
    return pets?.length ? undefined : [zqx.CodeBase.getI18nValue(1003535), RED]
  },
}
