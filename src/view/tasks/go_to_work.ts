import { hasGuild } from '../../mgrs/code_base/guild'
import { roleData } from '../../mgrs/code_base/role'
import { refuse } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import type { TaskRow } from '../../tables/rows/task'
import { zqx } from '../../zqx'

/** Its work is done nowhere in particular. */
const BY_THE_WAY = 40001
const [GUILD_LIST, GUILD_HALL] = [123, 125]
const GUILD_BUTTON = 1092

/** The window goes by the name of its tab set, and the way to the story may have one of its own. */
export function closeTasks(): void {
  for (const tabs of ['activeTask_sys', 'activeQuestTask_sys'] as const) zqx.ViewMgr.closeUI(tabs)
}

/** Leaves the tasks for the view, or the person, where a task's work is done. */
export function goToWork(id: number, { goto, npc }: Pick<TaskRow, 'goto' | 'npc'> = {}): void {
  if (id === BY_THE_WAY) return refuse(1003536)
  closeTasks()
  if (goto === GUILD_HALL) {
    const { lv = 0 } = roleData()
    const level = Number(Config('buttonsort')?.[GUILD_BUTTON]?.key?.[0] ?? 0)
    if (lv < level) return refuse(1001893, level)
    zqx.CodeBase.openDesignatedUI(hasGuild() ? GUILD_HALL : GUILD_LIST)
  } else if (goto) zqx.CodeBase.openDesignatedUI(goto)
  if (npc) walkTo(npc)
}

function walkTo(npc: number): void {
  const scene = Config('npc')?.[npc]?.mapID
  if (!scene) console.warn(`A task leads to the person ${npc}, who stands in no scene`)
  else if (scene === zqx.SceneMgr.getCurMapId()) zqx.SceneMgr.selectNPC(npc)
  else zqx.SceneMgr.enterScene(scene, { npcId: npc })
}
