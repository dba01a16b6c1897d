import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { hasGuild } from '../../code_base/guild'
import type { OpenData } from '../../code_base/navigation'
import { rowOf } from './button_rows'

const ONLINE_REWARD = 1118
const MINE = 1103
const MINE_WAY = 85
const UNDERGROUND_CITY = 1139
const UNDERGROUND_ENTRY = 1095
const OF_GUILDS = [1116, 1153]
const GUIDE_NPC_BUTTON = 1165
const SCENE_BUTTON = 1169

/** What a tap on a function button does. */
export function press(id: number, data: OpenData): void {
  const { CodeBase, ViewMgr } = zqx
  const row = rowOf(id)
  if (!row) return
  if (id === ONLINE_REWARD) {
    const { status, time = 0 } = zqx.NewStore.getData('onlineInfo')
    if (status !== 1 && time > 0) return ViewMgr.showTips(CodeBase.getI18nValue(1003197))
  }
  if (id === MINE) CodeBase.openDesignatedUI(MINE_WAY)
  if (id === UNDERGROUND_CITY) return enterUndergroundCity()
  if (OF_GUILDS.includes(id) && !hasGuild()) {
    return ViewMgr.showTips(CodeBase.getI18nValue(1001180))
  }
  if (id === GUIDE_NPC_BUTTON) return walkTo(1)
  if (id === SCENE_BUTTON && row.mapid) return zqx.SceneMgr.enterScene(row.mapid)
  if (row.npcid) return walkTo(row.npcid)
  CodeBase.openDesignatedUI(Math.floor(row.type ?? 0), data)
}

function enterUndergroundCity(): void {
  const { CodeBase } = zqx
  if (!CodeBase.isBtnOpen(UNDERGROUND_ENTRY)) {
    const [level] = [rowOf(UNDERGROUND_ENTRY)?.key ?? ''].flat()
    const tip = CodeBase.formatString(CodeBase.getI18nValue(1002228), level)
    return zqx.ViewMgr.showTips(CodeBase.setColorRichtext(5, tip))
  }
  const { passId } = zqx.NewStore.getData('dungeonsData')
  const scene = passId !== undefined && Config('dungeonpass')?.[passId]?.map
  if (scene) zqx.SceneMgr.enterScene(scene)
}

/** To the NPC, over a change of scene if need be. */
function walkTo(npcId: number): void {
  const scene = Config('npc')?.[npcId]?.mapID
  if (!scene) return
  if (zqx.SceneMgr.getCurMapId() === scene) zqx.SceneMgr.selectNPC(npcId)
  else zqx.SceneMgr.enterScene(scene, { npcId })
}
