import { instantiate, type Node } from '#engine'
import { type Ending, Pending } from '../../core/component/pending'
import { Btn, type Caption, isCreature, Pop } from '../../core/kit'
import { lang } from '../../global'
import { heldOf } from '../../mgrs/code_base/items'
import { refuse, tell } from '../../mgrs/code_base/say'
import type { Sent } from '../../mgrs/requests'
import { type Bag, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import type { ItemRow } from '../../tables/rows/item'
import { zqx } from '../../zqx'
import { lateGains } from '../common/late_gains'
import { view_base } from '../view_base'
import { PET_TOY, petAppetite, petRefusal } from './pet_toy'
import { entryFor, ItemHead, type ShownItem, usableOf, usedFrom } from './shown_item'

declare module '../../newStore' {
  interface DesignEvents {
    /** A battle comes or goes: what tells of an item is out of place. */
    closePropPop: undefined
  }
}

interface ActionProps {
  no: number
  text: Caption
  click?: string
  kind?: 'gold' | 'grey'
}

/** A table may name these buttons, but the game has no action for them yet. */
const UNSETTLED = [8, 9, 10, 11]

/** A button by its number in the items' table. */
const Action = ({ no, ...button }: ActionProps) => <Btn name={`btn${no}`} width={264} hidden {...button} />

export const layout = (
  <Pop width={632} title={['道具', 'Item', '아이템']}>
    <ItemHead name="head" />
    <Btn name="btnPreview" text={['预览', 'Preview', '미리보기']} click="didClickPreview" hidden />
    <column name="ndActions" gap={16}>
      <Action no={1} text={['使用', 'Use', '사용']} kind="gold" click="didClickUse" />
      <Action no={2} text={['全部使用', 'Use all', '모두 사용']} click="didClickUseAll" />
      <Action no={3} text={['出售', 'Sell', '판매']} click="didClickSell" />
      <Action no={4} text={['合成', 'Craft', '제작']} />
      <Action no={5} text={['获取途径', 'Get more', '획득처']} click="didClickGetWay" />
      <Action no={6} text={['放入', 'Put in', '넣기']} />
      <Action no={7} text={['关闭', 'Close', '닫기']} click="close" />
      {UNSETTLED.map((no) => (
        <Action no={no} text={['其他', 'Other', '기타']} kind="grey" click="didClickOther" />
      ))}
      <Action no={12} text={['召唤', 'Summon', '소환']} kind="gold" click="didClickSummon" />
      <Action no={13} text={['使用十个', 'Use 10', '10개 사용']} click="didClickUseTen" />
    </column>
    <Btn name="btnClose" text={['关闭', 'Close', '닫기']} click="close" />
  </Pop>
)

const pair = { name: 'pair', layout: <row gap={24} /> }

const SELL_BUTTON = 3
const SELL = 10
const PREVIEW = 74
const SUMMONS = 'SUMMONITEM'
const TOO_FEW = 1001460
const PET_MOOD = 20
const NOT_YET = ['暂未开放', 'This isn’t available yet', '아직 이용할 수 없습니다'] as const

/** What a summon has brought. Another item's answer may name what it held. */
const calledBy = (summons: number) => {
  const promised = zqx.CodeBase.getRewardItemData(summons, false).map(({ id }) => id)
  return ({ result, list }: Bag.MsgUseMapBagItemRsp) =>
    result ? list.filter(({ id }) => isCreature(id) || promised.includes(id)).slice(0, 1) : []
}

/** Tells about an item, and lets the player use one that lies in the bag. */
export class item_detail_pop extends view_base {
  private item: ShownItem = { id: 0 }
  private isBag = false
  private row: ItemRow | undefined
  /** Of the request under way. */
  private costCount = 0
  private readonly using = new Pending(this, (how) => this.ended(how))
  /** Its own answer tells who has come. The bag may tell alone that it was paid. */
  private readonly summoning = new Pending(this, (how) => {
    this.ended(how)
    if (how === 'answered') this.close()
  }).untilPaid(() => this.item.id)

  override initData({ item = { id: 0 }, isBag = false }: { item?: ShownItem; isBag?: boolean } = {}): void {
    this.item = isBag ? entryFor(item) : item
    this.isBag = isBag
    this.row = Config('item')?.[item.id]
  }

  override initWidget(): void {
    const { item, isBag } = this
    if (item.id === PET_TOY) zqx.Net.request(Proto_MAP.PetHouse.MsgPetHouseDataReq, {})
    this.addStateLister(({ result }) => this.used(result), 'MsgUseMapBagItemRsp')
    this.addStateLister(({ list }) => {
      if (list.some(({ item }) => item.id === PET_TOY) && this.tellMood()) this.close()
    }, 'MsgMapBagItemDataUpdate')
    this.addStateLister(() => this.close(), 'closePropPop')
    this.part('head', ItemHead).show(item)
    this.shown('ndActions', isBag)
    this.shown('btnClose', !isBag)
    if (isBag) this.showActions()
  }

  private ended(how: Ending): void {
    if (how !== 'answered') this.costCount = 0
    // Nobody knows how many there are now.
    if (how === 'reconnected') this.close()
  }

  private showActions(): void {
    const { expire } = this.item
    const expired = !!expire && !zqx.CodeBase.isTimeStampEffective(expire)
    const { isuse = [], effecttype } = this.row ?? {}
    const numbers = new Set(isuse.map((no) => (expired ? SELL_BUTTON : no || 1)))
    const buttons = [...numbers].flatMap((no): Node | [] => this.getChild(`btn${no}`) ?? [])
    for (let first = 0; first < buttons.length; first += 2) {
      const row = instantiate(pair)
      for (const button of buttons.slice(first, first + 2)) {
        row.addChild(button)
        button.active = true
      }
      this.part('ndActions').addChild(row)
    }
    this.shown('btnPreview', effecttype === SUMMONS)
  }

  // Using

  private get held(): number {
    return Number(this.item.count) || 0
  }

  didClickUse(): void {
    this.use(1)
  }
  didClickUseTen(): void {
    this.use(10)
  }
  didClickUseAll(): void {
    this.use(this.item.id === PET_TOY ? Math.min(this.held, petAppetite()) : this.held)
  }

  private use(count: number): void {
    const { id } = this.item
    const refusal = id === PET_TOY && petRefusal()
    if (refusal) return refuse(refusal)
    if (!this.request(count)) return
    this.costCount = count
    if (count <= heldOf(id)) zqx.ViewMgr.showConsumeItemTips([{ id, count }])
  }

  /** What was sent, if anything. */
  private request(count: number): Sent | undefined {
    const guard = this.row?.effecttype === SUMMONS ? this.summoning : this.using
    const usage = { list: usedFrom(this.item, count) }
    // An earlier window still waits for the same.
    if (zqx.Net.requests.find(Proto_MAP.Bag.MsgUseMapBagItemReq, usage)) {
      refuse(lang.ClickOver)
      return undefined
    }
    return this.item.uid && guard.ask(Proto_MAP.Bag.MsgUseMapBagItemReq, usage) ? guard.sent : undefined
  }

  didClickSummon(): void {
    const needed = this.row?.effectvalue?.[0] ?? 0
    if (needed > Math.max(this.held, usableOf(this.item.id))) return tell(TOO_FEW)
    const sent = this.request(needed)
    if (sent) lateGains().await(sent, 'MsgUseMapBagItemRsp', calledBy(this.item.id))
  }

  private used(result: boolean): void {
    // Another item was used; what this one brings is still to be shown.
    if (this.using.waiting || this.summoning.waiting) return
    if (result) this.tellMood()
    this.close()
  }

  /** Once, when the pet has got its toys; false when there is nothing to tell. */
  private tellMood(): boolean {
    if (!this.costCount || this.item.id !== PET_TOY) return false
    zqx.ViewMgr.showGetItemTips([{ id: PET_MOOD, count: this.costCount }])
    this.costCount = 0
    return true
  }

  // Elsewhere

  didClickSell(): void {
    const { item, row, held } = this
    const [price] = zqx.CodeBase.getItemDataAtStr(row?.sellreturn, false)
    if (!price) return
    this.close()
    zqx.CodeBase.openDesignatedUI(SELL, {
      price: price.rawCount,
      max: held,
      num: 1,
      costId: price.id,
      item,
    })
  }

  didClickOther(): void {
    tell(NOT_YET)
  }
  didClickGetWay(): void {
    zqx.ViewMgr.showGetWay(this.item.id)
  }
  didClickPreview(): void {
    zqx.CodeBase.openDesignatedUI(PREVIEW, { item: this.item })
  }
}
