import { timers } from '#engine'
import { HOME_SCENE } from '../../global'
import type { ViewKey } from '../../layouts/names'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { dataOf } from './data'
import { fetchFigure, imageOfSpecies } from './figures'
import { getMainSys } from './nodes'

declare module '../../newStore' {
  interface DesignEvents {
    selectSprite: { data: BaseType.CardInfo }
  }
}

// The tutorial's table names these operations; arguments that a step gives come as texts.

const REWARD_TASK = 3
const TO_THE_FRONT = 3

const closeViews = (...names: ViewKey[]) => {
  for (const name of names) zqx.ViewMgr.closeUI(name)
}

export function firstGuideBegin() {
  const mainScreen = getMainSys()
  if (!mainScreen) return
  mainScreen.showOrHideAllBtn(false)
  zqx.SceneMgr.addGuideNpc()
  fetchStarters()
}

/** The player will soon choose among them. */
function fetchStarters() {
  for (const { cardid } of Object.values(Config('createrole') ?? {})) {
    const model = imageOfSpecies(cardid)?.model
    if (model) fetchFigure(`card/${model}`, TO_THE_FRONT)
  }
}

/** Walks to the choice of the first creature. */
export const firstGuideEnd = () => zqx.SceneMgr.moveSelectNpc()

/** Walks to the first fight. */
export const moveToFight = () => zqx.SceneMgr.moveFightNpc()
export const isMoveEnd = () => zqx.SceneMgr._moveEndFight
export const talkEndToFight = () => getMainSys()?.startFirstBattle()

export const closeDrawUI = () => closeViews('common_reward_sys', 'gashapon_next_sys')
export const closeSpBag = () => closeViews('elves_system_backpack_sys', 'elves_system_sys')
export const closeHuntUI = () => closeViews('hunting_catch_sys', 'hunt_ground_sys')

export const isTaskCanGet = (taskId: number | string) => zqx.GuideMgr.getTaskState(taskId) === REWARD_TASK
export const isFloorPass = () => !!zqx.NewStore.getData('SpelunkData').data?.pass
export const isStoneOpen = () => zqx.NewStore.getData('Burrstone').burrInfo?.burrStatus === 1

/** Selects a creature of the species once its list has opened. */
export function openSpByUid(speciesId: number | string) {
  const select = () => {
    const data = dataOf(zqx.NewStore.getData('bagInfo').cardBag, 'id', Number(speciesId))
    if (data) zqx.NewStore.triggerDesignListener('selectSprite', { data })
  }
  timers.once(zqx, select, 0.5)
}

/** Back to the home map; a role that is there goes to its starting place. */
export function enterMainCity() {
  zqx.SceneMgr.enterScene(HOME_SCENE)
  if (zqx.SceneMgr.getCurMapId() === HOME_SCENE) zqx.SceneMgr.getCurMap()?.moveMainRoleToBorn()
}

/** Takes no taps on the map, or takes them again. */
export function showMask() {
  zqx.SceneMgr._stopClickMap = true
}
export function hideMask() {
  zqx.SceneMgr._stopClickMap = false
}

export const selectNpc = (npcId: number | string) => zqx.SceneMgr.selectNPC(Number(npcId))

export function showMoodTips() {
  timers.once(zqx, () => zqx.ViewMgr.showGetItemTips([{ id: 20, count: 100 }]), 1.6)
}
