import { type Amount, amountsOf, costsOf } from '../../core/kit/goods'
import type { Sent } from '../../mgrs/requests'
import { type Activity, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { rowsOf } from '../activity'
import { PUMPKINS_2, secondPrice } from './second_price'

declare module '../../newStore' {
  interface DesignEvents {
    /** A prize of the offer was tapped; `init` tells it from the others. */
    su_pumpkin_choice: { index: number; init: number }
    pumpkin_startAni_end: undefined
    /** The big prize was turned. */
    pumpkin_btnIsAward: undefined
    /** True from a card's tap until it lies face up. */
    pumpkin_2_lastAni_end: { bool: boolean }
    /** The card at this position begins or ends its turn-over. */
    pumpkin_2_updateAniState: { bool: boolean; index: number }
  }
}

export const CARDS = 20
export const CHOOSE_FIRST = 1003218

export type Offer = Amount & { init: number }

export interface Level {
  chosen: boolean
  bigPrize: Amount | undefined
  finished: boolean
  offer: Offer[]
  /** By position; none for a card that lies face down. */
  prizes: (Amount | undefined)[]
  /** Where the big prize was, from 0; -1 while it lies face down. */
  found: number
}

/** Where an edition of the game has its state, and how it speaks to the server. */
export interface Edition {
  actId: number
  choiceWay: number
  gameOverWay: number
  price(): Amount | undefined
  /** Tells the whole level. */
  news: 'MsgMonkeyPumpkinInfoRsp' | 'MsgGetActMonkeyPumpkin2MainDataRsp'
  level(): Level
  askInfo(): void
  choose(pos: number): Sent | undefined
  turn(pos: number): Sent | undefined
  next(): Sent | undefined
}

/** A turned card whose prize no table has shows an empty cell. */
const NOTHING: Amount = { id: 0, count: 0 }

const PRICE_ROW = 20
export const prizeOfRow = (rewardId: number | undefined) => amountsOf(rewardId)[0] ?? NOTHING

export const first: Edition = {
  actId: 10143,
  choiceWay: 198,
  gameOverWay: 244,
  price: () => costsOf(PRICE_ROW)[0],
  news: 'MsgMonkeyPumpkinInfoRsp',
  level() {
    const { isSelect, bigPrize, isFinished, bigPrizeList, posInfoList } =
      zqx.NewStore.getData('MonkeyPumpkin')
    const isTurnedBig = ({ isFlop, rewardId }: Activity.LevelPosData) => isFlop && rewardId === bigPrize
    return {
      chosen: !!isSelect,
      bigPrize: isSelect ? prizeOfRow(bigPrize) : undefined,
      finished: isFinished === 1,
      offer: bigPrizeList?.map((init) => ({ ...prizeOfRow(init), init })) ?? [],
      prizes: posInfoList?.map(({ isFlop, rewardId }) => (isFlop ? prizeOfRow(rewardId) : undefined)) ?? [],
      found: isFinished === 1 ? (posInfoList?.findIndex(isTurnedBig) ?? -1) : -1,
    }
  },
  askInfo: () => zqx.Net.request(Proto_MAP.Activity.MsgMonkeyPumpkinInfoReq),
  choose: (pos) => zqx.Net.request(Proto_MAP.Activity.MsgSelBigPrizeReq, { pos }),
  turn: (pos) => zqx.Net.request(Proto_MAP.Activity.MsgFlopCardReq, { pos }),
  next: () => zqx.Net.request(Proto_MAP.Activity.MsgNextLevelReq),
}

/** Stands for the big prize in `rwdList`. */
export const BIG_PRIZE = -1

const step = (type: number, num = 0) =>
  zqx.Net.request(Proto_MAP.Activity.MsgActMonkeyPumpkin2Req, { type, num })

export const second: Edition = {
  actId: PUMPKINS_2,
  choiceWay: 343,
  gameOverWay: 344,
  price: secondPrice,
  news: 'MsgGetActMonkeyPumpkin2MainDataRsp',
  level() {
    const { storeyNum, bigRwdKey = 0, bigRwdStatus, rwdList } = zqx.NewStore.getData('ActMonkeyPumpkin2Data')
    const rows =
      rowsOf(PUMPKINS_2)?.filter(({ cond }) => cond.length === 4 && Number(cond[1]) === storeyNum) ?? []
    const bigPrize = amountsOf(rows[0]?.reward[bigRwdKey - 1])[0]
    const prizeOf = (rwd: number) =>
      rwd === BIG_PRIZE ? bigPrize : amountsOf(Config('pumpkinRwd')?.[rwd]?.reward)[0]
    return {
      chosen: bigRwdKey > 0,
      bigPrize,
      finished: bigRwdStatus === 1,
      offer: rows.flatMap(({ reward }) => amountsOf(reward)).map((prize, init) => ({ ...prize, init })),
      prizes: rwdList?.map((rwd) => (rwd ? (prizeOf(rwd) ?? NOTHING) : undefined)) ?? [],
      found: rwdList?.indexOf(BIG_PRIZE) ?? -1,
    }
  },
  askInfo: () => step(1),
  turn: (pos) => step(2, pos),
  choose: (pos) => step(3, pos),
  next: () => step(4),
}
