import type { NodeProps, NodeRecord } from '#engine'
import { Pending } from '../../../core/component/pending'
import { getRewardPath } from '../../../core/component/picture_paths'
import { tagPrice } from '../../../core/component/prices'
import { Btn, BtnFace, type Caption, List, Piece, pressable, Strip, TimeLeft, Txt } from '../../../core/kit'
import { DIAMONDS } from '../../../global'
import { refuseWithout } from '../../../mgrs/code_base/items'
import { tell, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { windowOf } from '../../activity'
import { DrawLayout, DrawLock } from '../../draws'
import { view_base } from '../../view_base'
import { wheelPicture } from '../parts'
import { fortuneCat_num_item_unit } from './fortuneCat_num_item_unit'
import { fortuneCat_role_item_unit } from './fortuneCat_role_item_unit'
import { digitsOf, REELS } from './reel'
import { type CatTry, catTries, FORTUNE_CAT, obstacleTo } from './tries'

const PLACES = Array.from({ length: REELS }, (_, place) => place)

const Amount = ({ is }: { is: string }): NodeRecord => (
  <row name={`nd${is}`} gap={6}>
    <sprite name={`sp${is}`} width={36} height={36} />
    <Txt name={`txt${is}`} as="count" size={24} />
  </row>
)

const Fact = ({ text, children, ...props }: NodeProps & { text: Caption }): NodeRecord => (
  <node width={366} height={44} {...props}>
    <Txt as="note" role="note" text={text} anchor={[0, 0.5]} left={0} centerY={0} />
    <row left={112} centerY={0} gap={14}>
      {children}
    </row>
  </node>
)

export const layout = (
  <DrawLayout
    wash="fire"
    title={['招财猫', 'Fortune cat', '복고양이']}
    line={['猫爪一招，钻石就到', 'One wave brings diamonds', '손짓 한 번에 다이아가 와요']}
    buttons={false}
    between={318}
    stage={
      <node centerX={0} centerY={-140}>
        <sprite name="spCat" width={380} height={380} x={154} y={222} />
        <Strip is="tooltip" gap={4} padding={{ left: 14, right: 14 }} height={136}>
          {PLACES.toReversed().map((place) => (
            <prefab is="fortuneCat_num_item_unit" name={`reel${place}`} />
          ))}
        </Strip>
      </node>
    }
  >
    <Piece is="card" left={0} right={0} top={0} bottom={106}>
      <column left={24} centerY={3} align="start">
        <Fact text={['最高可得', 'Win up to', '최대 당첨']}>
          <Amount is="Most" />
        </Fact>
        <Fact text={['消耗', 'Price', '비용']} use={pressable('didClickItem')}>
          <Amount is="Price" />
          <Amount is="Item" />
        </Fact>
        <Fact name="recharge" text={['需充值', 'Top up', '필요 충전']} hidden>
          <Amount is="Recharge" />
        </Fact>
        <Txt name="txtLeft" as="label" role="stressed" height={40} valign="center" />
      </column>
      <Piece is="inset" left={398} right={18} top={18} bottom={24}>
        <Txt as="label" text={['幸运儿', 'Lucky winners', '행운의 주인공']} top={10} centerX={0} />
        <List
          name="wins"
          cell="fortuneCat_role_item_unit"
          left={16}
          right={8}
          top={44}
          bottom={18}
          gap={2}
          empty={false}
        />
      </Piece>
    </Piece>
    <Btn
      name="btnStart"
      as="wide"
      kind="gold"
      text={['招财', 'Try your luck', '복 부르기']}
      pays
      click="clickStart"
      centerX={0}
      bottom={0}
    />
  </DrawLayout>
)

const ITEM_WAY = 9

const [FREE, TRIES_LEFT, TIME_LEFT, OVER] = [1001645, 1003852, 1002075, 1002068]
const [LOW_VIP, NO_TRIES, RECHARGE_FIRST] = [1003849, 1002519, 1003234]

/** The fortune cat: a row of tries, each of which returns diamonds on rolling reels. */
export class fortuneCat_sys extends view_base {
  private readonly lock = new DrawLock(this, () => this.draw())
  private readonly loading = new Pending(this, () => this.draw())
  /** Tries that were answered since the last state. */
  private played = 0
  /** The index of the try that was asked for, until its answer. */
  private tried: number | undefined
  private rolled: (() => void) | undefined

  override initWidget(): void {
    for (const place of PLACES) this.part(`reel${place}`, fortuneCat_num_item_unit).initData(place)
    this.picture('spCat', wheelPicture('cat'))
    for (const part of ['spMost', 'spPrice', 'spRecharge']) this.picture(part, getRewardPath(DIAMONDS))
    const format = zqx.CodeBase.getSecondToByTimeString
    this.part('time', TimeLeft).until(windowOf(FORTUNE_CAT, 'Open')[1], {
      text: TIME_LEFT,
      format,
      over: OVER,
    })
    this.addStateLister(
      ({ list }) => this.list('wins', fortuneCat_role_item_unit).showItem(list),
      'MsgGetFortuneCatBroadcastRsp',
    )
    this.addStateLister(() => {
      this.played = 0
    }, 'MsgGetFortuneCatMainDataRsq')
    this.addStateLister(({ diamonds }) => this.hear(diamonds), 'MsgGetFortuneDiamondsRsp')
    this.lock.tellLate('MsgGetFortuneDiamondsRsp', ({ diamonds }) => [{ id: DIAMONDS, count: diamonds }])
    this.addStateLister(() => this.rolled?.(), 'fortuneCat_aniEnd')
    zqx.Net.request(Proto_MAP.Activity.MsgGetFortuneCatBroadcastReq)
    this.loading.ask(Proto_MAP.Activity.MsgGetFortuneCatMainDataReq)
    this.follow(this.draw)
  }

  /** The index of the next try; -1 before the first state. */
  private get next(): number {
    return (zqx.NewStore.getData('FortuneCat').pos ?? 0) - 1 + this.played
  }

  private get busy(): boolean {
    return this.loading.waiting || this.lock.busy || this.next < 0
  }

  /** The last one stays when all are done. */
  private get shownTry(): CatTry | undefined {
    const tries = catTries()
    return tries[Math.min(this.next, tries.length - 1)]
  }

  private draw(): void {
    const { shownTry } = this
    const left = Math.max(0, catTries().length - this.next)
    this.part('btnStart', BtnFace).show(this.busy || !left ? 'grey' : 'gold')
    if (!shownTry) return
    this.drawPrice(shownTry)
    const { most, recharge } = shownTry
    this.write('txtMost', most)
    this.shown('recharge', recharge > 0)
    this.write('txtRecharge', recharge)
    this.write('txtLeft', text(TRIES_LEFT, left))
  }

  private drawPrice({ price, item }: CatTry): void {
    tagPrice(this.part('btnStart'), true, `${price}, ${item.count}`)
    this.shown('ndPrice', price > 0 || !item.count)
    this.shown('spPrice', price > 0)
    this.write('txtPrice', price || text(FREE))
    this.shown('ndItem', item.count > 0)
    this.picture('spItem', item.count ? getRewardPath(item.id) : undefined)
    this.write('txtItem', item.count)
  }

  private hear(diamonds: number): void {
    const gains = [{ id: DIAMONDS, count: diamonds }]
    // The state may have counted it already; that of a new window has, once it is there.
    const { next, tried = this.loading.waiting ? next : next - 1 } = this
    const spent = catTries()[tried]?.item
    if (spent?.count) zqx.ViewMgr.showConsumeItemTips([spent])
    if (tried === next) this.played += 1
    this.tried = undefined
    this.lock.show((done) => {
      this.rolled = () => {
        zqx.ViewMgr.showGetItemTips(gains)
        done()
        this.draw()
      }
      const digits = digitsOf(diamonds)
      for (const id of PLACES) {
        const last = id === digits.length - 1
        zqx.NewStore.triggerDesignListener('fortuneCat_aniNum', { id, num: digits[id] ?? -1, last })
      }
    }, gains)
  }

  clickStart(): void {
    if (this.busy) return
    const tries = catTries()
    const { next } = this
    switch (obstacleTo(tries, next)) {
      case 'over':
        return tell(NO_TRIES)
      case 'vip':
        return tell(LOW_VIP, next)
      case 'recharge':
        return tell(RECHARGE_FIRST)
      case 'item':
        return refuseWithout(tries[next]!.item.id)
    }
    if (!zqx.CodeBase.itemEnough({ id: DIAMONDS, count: tries[next]!.price, showpop: true })) return
    if (this.lock.ask(Proto_MAP.Activity.MsgGetFortuneDiamondsReq)) this.tried = next
    this.draw()
  }

  didClickItem(): void {
    const id = this.shownTry?.item.id
    if (id) zqx.CodeBase.openDesignatedUI(ITEM_WAY, { item: { id }, isBag: true })
  }
}
