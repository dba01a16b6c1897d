import { HOME_SCENE } from '../../global'
import { isMe, roleData } from '../../mgrs/code_base/role'
import { type BaseType, Proto_MAP, type ZuvoMine } from '../../protocol'
import { Config } from '../../tables'
import { configNumber } from '../../tables/config_value'
import type { VeinRow } from '../../tables/rows/mineReward'
import { zqx } from '../../zqx'
import { offerBetterGear } from '../item/offer_gear'

const HOUR = 3600
const MINING_HOURS = 10
const PROTECTION = 10212
const RARE = 2
/** Seconds of work between two rewards. */
const SHIFT = 60

/** Seconds in which the bag hears of a reward. */
const PIECES_COME = 0.2

const ADVENTURE_WAY = 85
const MINE_LIST_WAY = 149

const since = (stamp: number) => zqx.CodeBase.getServTime() - stamp

export const clockText = (seconds: number) => zqx.CodeBase.getTimeDownStrAtSecond(Math.max(0, seconds))

/** Seconds of the mining under way; nothing while there is none. */
export function minedTime(): number | undefined {
  const { mineTime } = zqx.NewStore.getData('MineList')
  return mineTime ? Math.max(0, since(mineTime)) : undefined
}

/** Seconds of today's allowance that were left when the mining under way began. */
export function allowanceUnspent(): number {
  const hours =
    (Config('vip')?.[roleData().vip ?? 0]?.stone ?? 0) + (Config('globalcount')?.[MINING_HOURS]?.count ?? 0)
  return hours * HOUR - (zqx.NewStore.getData('MineList').occupyTime ?? 0)
}

export const allowanceLeft = () => Math.max(0, allowanceUnspent() - (minedTime() ?? 0))

export function isRewardReady(): boolean {
  const { rewardTime } = zqx.NewStore.getData('MineList')
  const mined = minedTime() ?? 0
  return rewardTime ? mined - rewardTime > SHIFT : mined >= SHIFT
}

export const heldFor = ({ time = 0 }: ZuvoMine.Vein) => since(time)

/** Negative once it has run out. */
export const protectionLeft = (vein: ZuvoMine.Vein) => configNumber(PROTECTION) - heldFor(vein)

export const isOwn = ({ owner }: ZuvoMine.Vein) => isMe(owner?.roleId)

export const isRare = (kind: VeinRow | undefined) => kind?.resourcetype === RARE

export const askForMines = () => zqx.Net.request(Proto_MAP.ZuvoMine.MsgMineGetListReq)

/** A reward names no piece of the bag, so the offer takes an unworn one of its id. It may come behind the answer. */
export function hearReward({ list }: { list: readonly BaseType.RewardData[] }): void {
  if (list.length === 0) return
  askForMines()
  zqx.Game.scheduleOnce(() => {
    const { mapBag = [] } = zqx.NewStore.getData('bagInfo')
    const worn = zqx.NewStore.getData('equipData').list?.map(({ uid }) => uid) ?? []
    const unworn = mapBag.filter(({ uid, enter }) => !enter && !worn.includes(uid))
    offerBetterGear(list.flatMap(({ id }) => unworn.findLast((piece) => piece.id === id) ?? []))
  }, PIECES_COME)
}

/** Back to the city, with the list of mines open. */
export function leaveMine(): void {
  const entered = () => {
    zqx.ViewMgr.closeUI('mine_sceneMap_sys')
    zqx.CodeBase.openDesignatedUI(ADVENTURE_WAY)
    zqx.CodeBase.openDesignatedUI(MINE_LIST_WAY)
  }
  zqx.SceneMgr.enterScene(HOME_SCENE, { entered })
}
