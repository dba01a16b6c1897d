import { FIRST_FIELD, globals } from '../../global'
import { perLogin } from '../../lib/per_login'
import { map_secret } from '../../map/map_secret'
import { roleData } from '../../mgrs/code_base/role'
import { curLand, plotCorner } from '../../mgrs/code_base/secret_land'
import { type Adventureland, type Payload, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

declare module '../../newStore' {
  interface DesignEvents {
    /** A plot can't be opened without action points. */
    landActionsNeeded: undefined
    /** The player spends one of a land's items on a team. */
    useLandItem: Payload<Adventureland.MsgUseLandItemReq>
  }
}

export const LandItem = {
  teleport: 8801,
  pick: 8802,
  revive: 8803,
  heal: 8804,
  action: 8805,
  key: 8806,
  killCard: 8807,
  point: 8808,
} as const

/** The count group of the exploration points. */
export const POINTS = 7
/** Action points of one purchase. */
export const BOUGHT_ACTIONS = 3
export const FULL_HEALTH = 10000
export const DEFEAT = 1002680
/** Rows of `color`. */
export const [ENOUGH, SHORT] = [1, 5]

export const landPicture = (name: string | undefined) =>
  name && `${globals.ResNetPath}adventureland/item/${name}`

export const buffRow = (buffId: number | undefined) =>
  Object.values(Config('adventurelandItem') ?? {}).find(({ cardcharacterID }) => cardcharacterID === buffId)

export const tellUsed = (id: number, count = 1) => zqx.ViewMgr.showConsumeItemTips([{ id, count }])

export function landMap(): map_secret | undefined {
  const map = zqx.SceneMgr.getCurMap()
  return map instanceof map_secret ? map : undefined
}

/** The battle team that the trainer walks with, from 1. */
export const chosenTeam = () => landMap()?._selectTeam ?? 1

/** In the order of the team's formation. */
export const healthOf = (team: number) => curLand()?.team[team - 1]?.curHp ?? []

/** The rate that the trainer's mood adds, in percent. */
export const moodBonus = () => zqx.NewStore.getData('AdventurelandList').feel?.[1] ?? 0

export const colorOfPower = (recommended: number) => ((roleData().power ?? 0) > recommended ? ENOUGH : SHORT)

export function speciesName(species: number | undefined): string {
  const card = Config('card')?.[species ?? 0]
  return card ? zqx.CodeBase.getConfigRealStr(card, 'name') : ''
}

/** The words of a land's task. */
export function taskOf({ passId, bossIndex }: Adventureland.LandListData) {
  const { formatString, getConfigRealStr } = zqx.CodeBase
  const boss = speciesName(Config('adventureland')?.[passId]?.bosscard[bossIndex - 1])
  const row = Config('adventurelandname')?.[bossIndex]
  const worded = (column: 'name' | 'describe') =>
    row ? formatString(getConfigRealStr(row, column), boss) : ''
  return { boss, title: worded('name'), description: worded('describe') }
}

export const costOfLand = (passId: number) => Config('adventureland')?.[passId]?.challenge ?? 0

/** Whether the trainer has been in the land that was last paid for: it ends when he leaves. */
export const visit = perLogin(() => ({ made: false }))

/** The land at that place of the list was paid for, and waits for its trainer. */
export function isOpenTo(pos: number, passId: number): boolean {
  const land = curLand()
  return !!land && !visit.made && land.pos === pos && land.passId === passId
}

/** Into the land that the server has just told of, and which cost so many exploration points. */
export function enterLand({ sceneId, bornPoint }: Adventureland.CurLandData, cost: number): void {
  if (cost) tellUsed(LandItem.point, cost)
  zqx.SceneMgr.enterScene(sceneId, { born: plotCorner(sceneId, bornPoint) })
  for (const view of ['secret_fight_pop', 'secret_main_sys', 'adventure_entrance_sys'] as const)
    zqx.ViewMgr.closeUI(view)
}

/** The map's view goes with its scene, so whoever is refused the way out still has the exit. */
export function leaveLand(): void {
  zqx.Net.request(Proto_MAP.Adventureland.MsgExitLandPassReq)
  zqx.SceneMgr.enterScene(Number(roleData().lastfield) || FIRST_FIELD)
}
