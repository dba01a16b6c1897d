import { Config } from '../../tables'
import { configList } from '../../tables/config_value'
import { zqx } from '../../zqx'

declare module '../data_mgr' {
  interface Models {
    Card: CardModel
  }
}

/** A piece of trainer equipment. */
export interface Piece {
  id: number
  uid?: number
}

export const equipmentType = ({ id }: Piece) => Config('equipment')?.[id]?.type

/** Knows what the trainer wears. */
class CardModel {
  getEquipList = () => zqx.NewStore.getData('equipData').list ?? []

  /** The strengthening of each position. */
  getEquipDataList = () => zqx.NewStore.getData('equipStrengData').list ?? []
  getPosEquip = (position: number) => this.getEquipDataList()[position - 1]

  /** Whether the candidate is better than the worn piece. */
  boolBestLvEquip(worn: Piece, candidate: Piece) {
    const [own, other] = [Config('equipment')?.[worn.id], Config('equipment')?.[candidate.id]]
    if (!own || !other) return false
    return other.lv > own.lv || (other.lv === own.lv && other.quality > own.quality)
  }

  /** Whether the candidate is better than a worn piece of its type. */
  boolHasSameType(candidate: Piece) {
    const type = equipmentType(candidate)
    return this.getEquipList().some(
      (worn) => equipmentType(worn) === type && this.boolBestLvEquip(worn, candidate),
    )
  }

  boolWeardEquip = (type?: number) => this.getEquipList().some((worn) => equipmentType(worn) === type)

  /** Whether the player can pay for the step after a level of strengthening. */
  boolEquipStrength(level: number) {
    const row = Config('equipmentlv')?.[level]
    if (!row) return false
    const costs = zqx.CodeBase.getItemDataAtStr(row.cost, false)
    const { costid: id, costcount: count } = row
    return (
      (!id || zqx.CodeBase.itemEnough({ id, count })) && costs.every((cost) => zqx.CodeBase.itemEnough(cost))
    )
  }

  boolEquipStrengthList = () => this.getEquipDataList().some(({ value = 0 }) => this.boolEquipStrength(value))

  /** How good a washed attribute is: 0 to 6 by its share of the highest value. */
  getCleanColor({ id, value = 0 }: { id: number; value?: number }) {
    const highest = Config('equipmentAttribute')?.[id]?.num[1] ?? 0
    const grade = configList(10008).findIndex((threshold) => Number(threshold) > (100 * value) / highest)
    return grade < 0 ? 6 : grade
  }

  /** Whether a better piece of the candidate's type has been chosen; `chosen` is by type. */
  isHasNewEquipList(chosen: Record<number, Piece>, candidate: Piece) {
    const rival = chosen[equipmentType(candidate) ?? 0]
    return !!rival && this.boolBestLvEquip(candidate, rival)
  }

  /** What to put on: of each type the best piece, if it is better than the worn one. */
  boolEquipList<P extends Piece>(candidates: readonly P[]): P[] {
    const chosen: Record<number, P> = {}
    for (const candidate of candidates) {
      const type = equipmentType(candidate)
      if (!type || Config('item')?.[candidate.id]?.type !== 'EQUIPMENT') continue
      const rival = chosen[type] ?? this.getEquipList().find((worn) => equipmentType(worn) === type)
      if (!rival || this.boolBestLvEquip(rival, candidate)) chosen[type] = candidate
    }
    return Object.values(chosen)
  }
}

export const make = () => new CardModel()
