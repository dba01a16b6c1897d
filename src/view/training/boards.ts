import type { Node } from '#engine'
import { type Amount, costsOf } from '../../core/kit'
import { getServTime } from '../../mgrs/code_base/clock'
import { listedPrice } from '../../mgrs/code_base/counts'
import type { Sent } from '../../mgrs/requests'
import { Proto_MAP, type Training } from '../../protocol'
import { Config } from '../../tables'
import { configList } from '../../tables/config_value'
import type { TrainingRow } from '../../tables/rows/training'
import { zqx } from '../../zqx'

export interface Landing {
  /** Of the cell, in the route that was drawn as number `createNum`. */
  index: number
  createNum: number
  ElvesName: string
  uid: number
  type: number
  /** The trainer on the board. */
  figure: Node
}

declare module '../../newStore' {
  interface DesignEvents {
    training_playAni: Landing
    /** A landing is over; or the golden die has closed, with the roll that it sent. */
    training_update: Pick<Landing, 'createNum'> | { sent: Sent | undefined }
  }
}

export const [NORMAL, ADVANCED] = [1, 2]
const [DIAMONDS, COINS] = [1, 2]
const EXTRA_ROLL = 10283
const TREATMENT = 34
const MISHAP = 2

/** The counts of plain and chosen rolls, the row of `consume` for a chosen one, and the ground. */
export const boardOf = (type: number) =>
  type === NORMAL
    ? { rolls: 29, chosenRolls: 29, chosenPrice: 31, ground: 'training/rcmx_xlzx_cj' }
    : { rolls: 30, chosenRolls: 31, chosenPrice: 32, ground: 'training/rcmx_xlzx_gj' }

/** Only the advanced board sells rolls, once the free ones are gone. */
export function priceOfRoll(type: number): Amount | undefined {
  const { today = 0, buy = 0 } = zqx.CodeBase.getOneTypeCount(boardOf(type).rolls) ?? {}
  if (type === NORMAL || today > 0) return undefined
  return {
    id: configList(EXTRA_ROLL)[0] === 'coin' ? COINS : DIAMONDS,
    count: listedPrice(EXTRA_ROLL, buy) || 0,
  }
}

export const priceOfChoice = (type: number): Amount | undefined => costsOf(boardOf(type).chosenPrice)[0]

export function priceOfTreatment(creatures = 1): Amount | undefined {
  const [price] = costsOf(TREATMENT)
  return price && { id: price.id, count: price.count * creatures }
}

export function routeOf(type: number): readonly Training.GridData[] {
  const { lowGridList, highGridList } = zqx.NewStore.getData('TrainingData')
  return (type === NORMAL ? lowGridList : highGridList) ?? []
}

export const injuries = () => zqx.NewStore.getData('TrainingData').injuredList ?? []
export const isInjured = (uid: number) => injuries().some((injury) => injury.uid === uid)

/** So many seconds after an error it is asked again. */
const AGAIN = 60
/** When each was asked for; every answer brings new ones. */
const askedAt = new WeakMap<Training.Injured, number>()

/** The server lets a creature go once it is asked after its time. */
export function letGo(injury: Training.Injured): void {
  const { uid, recover } = injury
  const now = getServTime()
  if (!recover || recover > now || now < (askedAt.get(injury) ?? 0) + AGAIN) return
  askedAt.set(injury, now)
  zqx.Net.request(Proto_MAP.Training.MsgTrainingTreatReq, { uidList: [uid] })
}

export const kindOfCell = (id = 0) => Config('training')?.[id]
export const isMishap = (cell: TrainingRow) => cell.attribuType === MISHAP

/** Whether a cell has nothing more to give to a creature. */
export function isAtCap(uid: number, cell: TrainingRow, type = cell.type): boolean {
  const { _getAttrMax, _getTrainingAttrMax } = zqx.CodeBase
  return (type === NORMAL ? _getAttrMax : _getTrainingAttrMax)(uid, cell.attribu[0] ?? 0)
}
