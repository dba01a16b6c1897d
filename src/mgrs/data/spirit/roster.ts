import type { Node } from '#engine'
import { i18nTxt } from '../../../core/component/i18n_txt'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { teamsOf } from '../../code_base/creatures'

const BATTLE = 1
const BRANNOCK = 2
const ASSIST = 5

const isIn = (teamType: number, uid: number) => zqx.CodeBase.getTeamSpriteEnterFunc(teamType, uid)[0]

export const getMainTeamElvesFunc = (uid: number) => isIn(BATTLE, uid)
export const getMainTeamFunc = (uid: number) => isIn(ASSIST, uid) || isIn(BRANNOCK, uid)

/** The creature's battle team from 0, also 0 when it has none. */
export function getTeamIndexFunc(uid: number) {
  const [found, index] = zqx.CodeBase.getTeamSpriteEnterFunc(BATTLE, uid)
  return found ? index - 1 : 0
}

/** The creature's place in the formation of its battle team, 0 when it has none. */
export function getMainTeamPos(uid: number) {
  const stand = teamsOf(BATTLE).find(({ form }) => form?.stand.includes(uid))?.form?.stand
  return stand ? stand.indexOf(uid) + 1 : 0
}

export const getTeamMaxPowerFunc = () =>
  Math.max(0, ...(zqx.NewStore.getData('bagInfo').cardBag ?? []).map(({ power }) => power))

/** The giant skill book that the creature uses. */
export const getSkillStatue = (uid: number) =>
  zqx.NewStore.getData('bagInfo').mapBag?.find(
    ({ id, enter, owner }) => enter && owner === uid && Config('item')?.[id]?.type === 'HUSKBOOK',
  ) ?? null

/** Whether two species count as the same. */
export function getSameElvesFunc(idA: number, idB: number) {
  const others = Config('card')?.[idB]?.sameId
  return !!Config('card')?.[idA]?.sameId?.some((id) => others?.includes(id))
}

/** Colours a text by whether there is enough. */
export const getLabelColorFunc = (node: Node, have: number, need: number) =>
  node.getComponent(i18nTxt)?.setColor(have >= need ? 1 : 5)
