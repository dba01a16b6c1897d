import type { Caption, Wash } from '../../../core/kit'
import { globals } from '../../../global'
import { inStock } from '../../../mgrs/code_base/limits'
import { type Activity, Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { rowsOf } from '../../activity'
import { drawsOf, FRIEND_DRAW, firstOf, NORMAL_DRAW, SENIOR_DRAW } from '../treasure'

export const [NORMAL, SENIOR, FRIENDSHIP] = [1, 2, 3] as const
export type PoolType = typeof NORMAL | typeof SENIOR | typeof FRIENDSHIP

export interface Pool {
  activity: number
  /** In the names of its pictures. */
  key: string
  wash: Wash
  title: Caption
  /** Texts: on its entry, over its machine, and its odds. */
  label: number
  headline: number
  odds: number
}

// biome-ignore format: a table
export const POOLS: Record<PoolType, Pool> = {
  [NORMAL]: { activity: NORMAL_DRAW, key: 'pt', wash: 'water', title: ['普通扭蛋', 'Daily capsule', '일반 캡슐'], label: 1001994, headline: 1001636, odds: 1001653 },
  [SENIOR]: { activity: SENIOR_DRAW, key: 'gj', wash: 'night', title: ['高级扭蛋', 'Grand capsule', '고급 캡슐'], label: 1001995, headline: 1001639, odds: 1001654 },
  [FRIENDSHIP]: { activity: FRIEND_DRAW, key: 'yq', wash: 'leaf', title: ['友情扭蛋', 'Friend capsule', '우정 캡슐'], label: 1001996, headline: 1001656, odds: 1001655 },
}

/** What the views of a pool are opened with. */
export interface PoolChoice {
  type?: number | undefined
}

export const poolTypeOf = ({ type }: PoolChoice = {}): PoolType =>
  type === SENIOR || type === FRIENDSHIP ? type : NORMAL

export const drawPicture = (name: string) => `${globals.ResNetPath}luckyDraw/${name}`
export const machineOf = ({ key }: Pool) => drawPicture(`icon_ndj_${key}nd`)
export const capsuleOf = ({ key }: Pool, open = false) => drawPicture(`capsule_${key}${open ? '_open' : ''}`)

/** A login doesn't bring the senior pool's state: a page that shows it asks again after a reconnection. */
export const askSenior = () => zqx.Net.request(Proto_MAP.Activity.MsgSeniorDrawInfoReq)

/** The senior pool's grand prize, the conditions of the row that describes it, and the most draws until it comes. */
export function grandPrizeOf({ bitRwd, times = 0 }: Activity.MsgSeniorDrawInfoRsp) {
  const [row] = zqx.DataMgr.getDataInst('Active').getActCfgsAtCond(bitRwd, 2, rowsOf(SENIOR_DRAW))
  return {
    id: firstOf(Config('treasurepool')?.[bitRwd]?.reward)?.id ?? 0,
    cond: row?.cond,
    drawsLeft: inStock(drawsOf(SENIOR_DRAW)[0]?.limitid, times),
  }
}
