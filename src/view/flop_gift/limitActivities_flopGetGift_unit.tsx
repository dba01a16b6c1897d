import { call, Label, moveTo, type Vec2, wait } from '#engine'
import { getRewardPath } from '../../core/component/picture_paths'
import { AnimHolder, amountsOf, CellName, ItemCell, Piece, pressable, signs, Txt } from '../../core/kit'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { cardArtPath, TurningCard } from '../common/turning_card'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { rowAt } from './flop_gift'

export const CARD = { width: 156, height: 220 }

export const layout = (
  <node {...CARD}>
    <sprite name="ndBack" {...CARD} use={pressable('didClickOpen')}>
      <Piece is="pill" width={112} height={44} y={-72}>
        <Txt name="ndFree" text={['免费', 'Free', '무료']} as="count" role="enough" dark y={1} />
        <node name="ndCost">
          <sprite name="spCost" x={-20} y={1} width={40} height={40} />
          <Txt text={signs('1')} as="count" dark x={22} y={1} />
        </node>
      </Piece>
      <node name="ndNextDouble" hidden>
        <AnimHolder name="doubleLight" scale={[1.3, 1.85]} />
        <Txt text={signs('×2')} as="popupTitle" role="stressed" dark y={76} />
      </node>
    </sprite>
    <Piece name="ndFace" is="row" {...CARD} hidden>
      <Piece name="ndPremium" is="row-on" {...CARD}>
        <Piece is="rays" width={170} height={170} y={28} />
      </Piece>
      <ItemCell name="ndPrize" y={30} />
      <CellName y={-62} width={140} />
      <Piece name="ndDoubled" is="badge" width={64} height={40} x={44} y={92} hidden>
        <Txt text={signs('×2')} as="count" dark y={1} />
      </Piece>
    </Piece>
    <AnimHolder name="premiumLight" />
  </node>
)

const [NEXT_DOUBLE_LIGHT, PREMIUM_LIGHT] = [16013, 16014]
const DOUBLED = 2

export interface FlopCard {
  /** Its position, from 1. */
  id: number
  info: BaseType.CountData
  /** Where it lies until it is dealt. */
  pos: Vec2
  isFirst: boolean
  propId: number
  bgIndex: number
  open(id: number): void
}

/** A card of the flop gift. */
export class limitActivities_flopGetGift_unit extends TurningCard {
  private card: FlopCard | undefined
  /** The row of the prize that it shows; 0 while it lies face down. */
  key = 0

  setData(card: FlopCard): void {
    this.card = card
    this.key = 0
    this.node.stopAllActions()
    this.node.setPosition(card.pos.x, card.pos.y)
    this.initShow(false)
    this.picture('ndBack', cardArtPath(`back-${card.bgIndex}`))
    this.picture('spCost', getRewardPath(card.propId))
    this.isFirstFunc(card.isFirst)
    this.isCountFunc(card.info)
  }

  startAniFunc(arrived: () => void): void {
    const index = (this.card?.id ?? 1) - 1
    this.node.runAction(wait((0.5 + index) / 20), moveTo(0.1, 0, 0), call(arrived))
  }

  /** A premium prize is celebrated only when it has just been `won`. */
  openAniFunc({ key }: BaseType.CountData, won: boolean): void {
    const row = rowAt(key)
    const [prize = { id: 0, count: 0 }] = amountsOf(row?.reward)
    const item = Config('item')?.[prize.id]
    const premium = !!Number(row?.cond[4])
    this.key = key
    this.shown('ndPremium', premium)
    this.part('ndPrize', common_itemicon_unit).setData(prize)
    this.write('txtName', '')
    if (item) zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), item)
    this.turnOver(1, () => premium && won && this.part('premiumLight', AnimHolder).play(PREMIUM_LIGHT, 1))
  }

  openAniShowDFunc(id: number): void {
    if (id === this.card?.id) this.shown('ndDoubled', true)
  }

  isFirstFunc(fresh: boolean): void {
    this.shown('ndFree', fresh)
    this.shown('ndCost', !fresh)
  }

  isDoubleFunc(nextDouble: boolean): void {
    const light = this.part('doubleLight', AnimHolder)
    this.shown('ndNextDouble', nextDouble)
    if (nextDouble && !light.playing) light.play(NEXT_DOUBLE_LIGHT, -1)
  }

  isCountFunc(info: BaseType.CountData | undefined): void {
    this.shown('ndDoubled', isDoubled(info))
  }

  didClickOpen(): void {
    if (!this.faceUp) this.card?.open(this.card.id)
  }
}

export const isDoubled = (info: BaseType.CountData | undefined) => info?.count === DOUBLED
