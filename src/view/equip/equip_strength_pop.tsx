import { Button } from '../../core/component/button'
import { Pending } from '../../core/component/pending'
import {
  type Amount,
  Check,
  CostBtn,
  CostCell,
  lacking,
  Piece as Mark,
  Pop,
  QUICK,
  Stat,
  Txt,
} from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { spoken, tell } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { item_count_unit } from '../item/item_count_unit'
import { equip_base_pop } from './equip_base_pop'
import { Lines } from './equip_masterAttr_unit'
import { baseLines } from './lines'
import { type Piece, slotLevel, TOP_LEVEL, wornLevel, wornPieces } from './piece'
import { PieceHead } from './piece_head'
import { AS_FAR_AS_YOU, AT_THE_TOP, shortfallFrom, stepFrom } from './strength_costs'

export const layout = (
  <Pop title={['装备强化', 'Enhance gear', '장비 강화']} gap={16}>
    <PieceHead name="head" />
    <Stat name="level" width={552} />
    <column gap={0}>
      <Lines name="now" />
      <Mark name="ndArrow" is="stat-arrow" rotation={90} width={36} height={36} />
      <Lines name="next" />
    </column>
    <row name="ndCosts" gap={24}>
      <CostCell name="material" />
      <column gap={0}>
        <row gap={16} height={88}>
          <Check name="makeUp" text={['钻石补足', 'Buy what’s short', '부족분 구매']} />
          <prefab is="item_count_unit" name="ndPrice" width={112} />
        </row>
        <CostBtn
          name="btnPay"
          text={['强化', 'Enhance', '강화']}
          kind="gold"
          width={400}
          clickDelay={QUICK}
        />
      </column>
    </row>
    <Txt name="txtTop" text={AT_THE_TOP} width={552} align="center" />
  </Pop>
)

/** Strengthens the slot of a worn piece by one level. */
export class equip_strength_pop extends equip_base_pop {
  /** The material that the request under way takes from the bag. */
  private spent: Amount | undefined
  /** Diamonds pay for what is short. */
  private makeUp = false
  private readonly asking = new Pending(this, (how) => {
    if (how !== 'answered') this.spent = undefined
  })

  override initWidget(): void {
    super.initWidget()
    this.addStateLister(() => this.celebrate(), 'MsgStrengEquipRsp')
  }

  protected draw(piece: Piece): void {
    const level = wornLevel(piece)
    const grows = level < TOP_LEVEL && !!Config('equipmentlv')?.[level + 1]
    const { coins, material } = stepFrom(level)
    const name = spoken(['强化等级', 'Enhancement', '강화 레벨'])
    this.part('level', Stat).show({
      name,
      icon: 'star-gold',
      value: level,
      next: grows ? level + 1 : undefined,
    })
    this.showLines('now', baseLines(piece, level))
    this.showLines('next', grows ? baseLines(piece, level + 1) : [])
    this.shown('ndArrow', grows)
    this.shown('ndCosts', grows)
    this.shown('txtTop', !grows)
    this.part('material', CostCell).show(material)
    this.part('makeUp', Check).show(this.makeUp, () => {
      this.makeUp = !this.makeUp
      this.redraw()
    })
    const diamonds = shortfallFrom(level)
    this.part('ndPrice', item_count_unit).setData(diamonds)
    this.part('btnPay', Button).pays = this.makeUp && diamonds.count > 0
    const confirm = () => this.confirm()
    this.part('btnPay', CostBtn).showRest(coins, confirm, confirm)
  }

  private confirm(): void {
    if (this.asking.holdsBack()) return
    const { piece } = this
    const { coins, material } = stepFrom(wornLevel(piece))
    const prices = this.makeUp ? [shortfallFrom(wornLevel(piece))] : [material, coins]
    if (!prices.every((price) => zqx.CodeBase.itemEnough({ ...price, showpop: true, closeallui: false })))
      return
    const uid = wornPieces().find(({ id }) => id === piece.id)?.uid
    if (!uid) return
    if ((roleData().lv ?? 0) <= slotLevel(piece)) return tell(AS_FAR_AS_YOU)
    this.spent = { id: material.id, count: material.count - lacking(material) }
    this.asking.ask(Proto_MAP.Equip.MsgStrengEquipLvReq, {
      list: [uid],
      costgold: [coins, material].some(lacking),
    })
  }

  private celebrate(): void {
    const { spent } = this
    this.spent = undefined
    if (spent) this.showHead({ ani: true })
    if (spent?.count) zqx.ViewMgr.showConsumeItemTips([spent])
  }
}
