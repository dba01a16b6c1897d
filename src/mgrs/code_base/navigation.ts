import { BaseUiData, HOME_SCENE, TAB_HOST, TaskViewNum, type WayCondition, type WayEntry } from '../../global'
import { lacksView, layoutNamed } from '../../layouts/names'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import type { WayLink } from '../../tables/rows/access'
import { warnOnce } from '../../tables/warn_once'
import type { common_uibase_sys } from '../../view/common/common_uibase_sys'
import { zqx } from '../../zqx'
import { isBtnOpen, showBtnOpenTips } from './buttons'
import { deepCopyObj } from './data'
import { roleData, roleField } from './role'
import { refuse } from './say'
import { getI18nValue } from './texts'

/** What a view is opened with; the named fields choose its tab. */
export interface OpenData {
  chooseNum?: number
  superrule?: { key: number | string }[]
  botNum?: number
  goData?: number
  /** The way that opens when the view goes, and its data. */
  backViewId?: number
  backData?: OpenData
  [field: string]: unknown
}

/** This button's way opens whatever is locked. */
const UNGATED_BUTTON = 1150
const NOT_OPEN = ['功能未开放', 'This isn’t open yet', '아직 열리지 않은 기능입니다'] as const

/** Methods of the role model that choose a tab, from 1. */
type TabChoosers = Record<string, ((role: object) => number) | undefined>

function chosenTab(entry: WayEntry, data: OpenData = {}) {
  if (data.chooseNum) return data.chooseNum
  if (data.superrule) return Number(data.superrule[0]?.key)
  return data.botNum ? data.botNum - 1 : entry.chooseNum
}

const isPlainObject = (value: unknown) => Object.prototype.toString.call(value) === '[object Object]'

/**
 * Opens a view by its way id unless a condition, a locked button or a closed activity stands in
 * the way; then the player learns why. The data given becomes the view's own.
 */
export function openDesignatedUI(wayId: number, data?: OpenData | null, zOrder = 0, passTouches?: boolean) {
  const entry = TaskViewNum[wayId]
  if (wayId && !entry) warnOnce('There is no way to a view with the id', wayId)
  if (!entry) return refuse(NOT_OPEN)
  console.log('===打开了', wayId, ' = ', entry.viewName, '界面', '....道具', data)
  if (data && !isPlainObject(data)) return console.warn("warring!!!!!!   It's Not A Object!!!!!!")

  const tab = chosenTab(entry, data ?? undefined)
  const openData = Object.assign(data ?? {}, { goData: tab }, entry, { chooseNum: tab })
  for (const condition of entry.cond ?? []) {
    if (!meets(condition, openData)) return explain(condition, openData, zOrder, passTouches)
  }
  const { viewName, btnId, activeId, ComBaseId } = entry
  if (!viewName) return
  if (btnId !== UNGATED_BUTTON) {
    if (btnId && !isBtnOpen(btnId, true)) return showBtnOpenTips(btnId)
    if (activeId && !zqx.DataMgr.getDataInst('Active').isActivityShow(activeId))
      return zqx.ViewMgr.showTips(getI18nValue(1036640))
    if (btnId && !isBtnOpen(btnId)) return showBtnOpenTips(btnId)
  }
  openView(viewName, openData, zOrder, passTouches, ComBaseId)
}

/** Tables may name a view or a tab set that the game does not have. */
function isMissing(name: string, { ComBaseId }: OpenData): boolean {
  if (name !== TAB_HOST || BaseUiData[String(ComBaseId)]) return lacksView(name)
  console.warn('There is no tab set', ComBaseId)
  return true
}

/** A tab container that is open already turns to the tab. */
function openView(name: string, data: OpenData, zOrder: number, passTouches?: boolean, key?: string) {
  if (isMissing(name, data)) return refuse(NOT_OPEN)
  if (name === TAB_HOST) zqx.ViewMgr.closeUI(name)
  const open = name === TAB_HOST && key && zqx.ViewMgr.getUIByName(layoutNamed(key))
  zqx.ViewMgr.showUI(layoutNamed(name), null, zOrder, data, passTouches, undefined, undefined, key)
  if (open) (open.getComponent(name) as common_uibase_sys | null)?.chooseTab(data.goData)
}

/** Tests the role record; a condition may also choose the tab. */
function meets({ name, value, defChoose, roleFunc }: WayCondition, data: OpenData) {
  const own = roleField(name)
  if (defChoose) data.goData = Number(own) - 1
  else if (roleFunc) {
    const role = zqx.DataMgr.getDataInst('Role')
    const tab = (role as unknown as TabChoosers)[roleFunc]?.(role)
    if (tab) data.goData = tab - 1
    else console.warn('The data model Role has no method', roleFunc)
  }
  if (!Math.floor(Number(own))) return false
  if (!value) return true
  return typeof value === 'number' ? Number(own) > value : String(own) === value
}

/** Tells the player what a condition lacks and leads to where it says. */
function explain(condition: WayCondition, data: OpenData, zOrder: number, passTouches?: boolean) {
  const { tips, alart, viewId, ViewName } = condition
  const leadOn = () => {
    if (viewId) openDesignatedUI(viewId, data, zOrder, passTouches)
    else if (ViewName) openView(ViewName, data, zOrder, passTouches)
    else zqx.ViewMgr.showTips(getI18nValue(1006065))
  }
  if (tips) zqx.ViewMgr.showTips(getI18nValue(tips))
  if (!alart) return leadOn()
  zqx.ViewMgr.showAlert({
    title: getI18nValue(1006207),
    describe: getI18nValue(alart),
    sureText: getI18nValue(1006208),
    sureCallback: leadOn,
  })
}

/** Opens a way where the role stands (kind 1) or on the role's own map (kind 2). */
export function goToDesignatedUI(
  [kind, wayId, tab]: [kind: number | string, wayId: number, tab?: number],
  data?: OpenData,
) {
  if (Number(kind) === 1) {
    openDesignatedUI(wayId, tab ? Object.assign(data ?? {}, { botNum: tab }) : data)
  } else if (Number(kind) === 2) {
    zqx.ViewMgr.closeAllUI()
    const map = roleData().lastfield || HOME_SCENE
    const open = () => openDesignatedUI(wayId, data)
    if (zqx.SceneMgr.getCurMapId() === map) open()
    else zqx.SceneMgr.enterScene(map, { entered: open })
  } else {
    console.warn("Don't Know where to go!!")
  }
}

/** Follows the first link of a list. */
export function gotoLink(links?: WayLink[], data?: OpenData) {
  const first = links?.[0]
  if (first) goToDesignatedUI([first.key, first.value, first.botnum], data)
}

/** Follows a row of `access`, whose own data come before the caller's. */
export function goToTheWay(accessId: number, data?: OpenData) {
  const row = Config('access')?.[accessId]
  if (!row) return warnOnce('The table access has no row', accessId)
  gotoLink(row.link, isPlainObject(row.param) ? deepCopyObj(row.param) : data)
}

export const accessCanOpenSys = (accessId: number) => Config('access')?.[accessId]?.superrule?.[0]?.key !== 0

/** Asks for another player's profile, which opens when the answer comes. */
export const reqRoleInfo = (roleId: number) =>
  zqx.Net.request(Proto_MAP.OtherPeople.MsgOtherPeopleDataReq, { roleId })
