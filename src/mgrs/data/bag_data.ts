import { BaseComponent } from '../../core/component/base_component'
import { MoneyTypeName } from '../../global'
import { Config } from '../../tables'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { roleData, roleField } from '../code_base/role'
import { sortCells } from './bag/cell_order'
import { equipmentType, type Piece } from './card_data'

declare module '../data_mgr' {
  interface Models {
    Bag: BagModel
  }
}

/** With this item equipment is strengthened. */
const STRENGTH_STONE = 6022
const MAP_BAG = 2

const bags = () => zqx.NewStore.getData('bagInfo')
const card = () => zqx.DataMgr.getDataInst('Card')

/** Knows what the player holds. */
class BagModel extends BaseComponent {
  private listening = false

  /** Tells the player about items that can't be used. */
  initData() {
    if (this.listening) return
    this.listening = true
    this.addStateLister(({ args, list }) => {
      if (args !== -1) return
      const tip = () => zqx.ViewMgr.showTips(zqx.CodeBase.getI18nValue(1002662))
      for (const i of list.keys()) this.delayFunction(tip, i * 0.1)
    }, 'MsgUseMapBagItemRsp')
  }

  /** How much the player has of an item or a currency; of a creature, how many. */
  getItemCount(id: number) {
    const currency = MoneyTypeName[id]
    if (currency) return Math.floor(Number(roleField(currency) ?? 0))
    const { cardUidData = {}, countMgr } = bags()
    if (Config('item')?.[id]?.type !== 'CARD') return countMgr?.[id] ?? 0
    return Object.values(cardUidData).filter((creature) => creature.id === id).length
  }

  getItemType(id: number) {
    const row = Config('item')?.[id]
    if (!row) console.error('没有道具配置', id)
    return row?.type
  }

  /** Open pages of the item bag. */
  getPage() {
    const bought = bags().buygridcount?.find(({ type }) => type === MAP_BAG)?.count ?? 0
    return configNumber(10006) + bought
  }

  /** Of the items' bag; what is worn takes no room. */
  freeCells() {
    return (
      this.getPage() * configNumber(10005) - this.getItemList(MAP_BAG).filter(({ enter }) => !enter).length
    )
  }

  /** 1 the creatures, 2 the items. */
  getItemList(bag: 1): NonNullable<ReturnType<typeof bags>['cardBag']>
  getItemList(bag: number): NonNullable<ReturnType<typeof bags>['mapBag']>
  getItemList(bag: number) {
    const { cardBag = [], mapBag = [] } = bags()
    if (bag === 1) return cardBag
    return bag === MAP_BAG ? mapBag : []
  }

  getBagInfo = () => [...this.getItemList(1), ...this.getItemList(MAP_BAG)]

  // Trainer equipment

  /** Worn pieces, those strengthened least first. */
  sortByEuqipLv(pieces: readonly Piece[]) {
    const levelOf = ({ id }: Piece) =>
      card().getPosEquip(Config('item')?.[id]?.equipmenttype ?? 0)?.value ?? 0
    return pieces
      .map((piece) => ({ id: piece.id, uid: piece.uid, lv: levelOf(piece), type: equipmentType(piece) }))
      .sort(zqx.CodeBase.minToMaxSort('lv', 'type'))
  }

  sortByEuqipType = <P extends Piece>(pieces: P[]) =>
    pieces.map((list) => ({ list, type: equipmentType(list) })).sort(zqx.CodeBase.minToMaxSort('type'))

  getEquipLvByList<T extends { lv: number }>(entries: T[]) {
    const lowest = Math.min(...entries.map(({ lv }) => lv))
    return entries.filter(({ lv }) => lv === lowest)
  }

  sortByEuqipQuality = sortCells

  /** Whether a slot of this level can grow: as far as the player's level and the table go. */
  canStrengthen = (lv: number) => lv < (roleData().lv ?? 0) && !!Config('equipmentlv')?.[lv + 1]

  /** Worn pieces that can be strengthened: each on its own, or one after another with what is left. */
  updateEquipMoney(deduct = false) {
    const worn = card().getEquipList()
    if (worn.length === 0) return undefined
    let { coin = 0 } = roleData()
    let stones = this.getItemCount(STRENGTH_STONE)
    const data = this.sortByEuqipLv(worn).filter(({ lv }) => {
      const row = Config('equipmentlv')?.[lv]
      if (!row || !this.canStrengthen(lv)) return false
      const price = zqx.CodeBase.getItemDataAtStr(row.cost, false)[0]?.rawCount ?? 0
      const { costcount = 0 } = row
      const affordable = coin >= price && stones >= costcount
      if (deduct) {
        coin -= price
        stones -= costcount
      }
      return affordable
    })
    return { data }
  }

  /** Whether a piece is worth wearing. */
  boolHasSameType(piece: Piece) {
    const rivals = card()
      .getEquipList()
      .filter((worn) => equipmentType(worn) === equipmentType(piece))
    const other = rivals.find(({ id }) => id !== piece.id)
    return other ? card().boolBestLvEquip(other, piece) : rivals.length === 0
  }

  /** Whether equipment can be strengthened, or better equipment waits in the bag. */
  getBagRedPoint() {
    if (this.updateEquipMoney(true)?.data.length) return true
    return this.getItemList(MAP_BAG).some(
      (item) =>
        Config('item')?.[item.id]?.type === 'EQUIPMENT' &&
        (!card().boolWeardEquip(equipmentType(item)) || card().boolHasSameType(item)),
    )
  }
}

export const make = () => new BagModel()
