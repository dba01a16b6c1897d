import { over } from '#engine'
import { givenUp, Pending } from '../../core/component/pending'
import { Banner, Btn, Buttons, Pop } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { type Bag, Proto_MAP } from '../../protocol'
import { configNumbers } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { lateGains } from '../common/late_gains'
import { GearCell, GearGrid, showUsed } from '../gear'
import { view_base } from '../view_base'
import { CARRY_BAG, type Carried, qualityOf, spareItems } from './carried'
import { carryOn_fuse_item_unit } from './carryOn_fuse_item_unit'
import { BEST_FUSABLE, filled } from './fuse_rules'

const MATERIALS = [0, 1, 2, 3, 4]
const RESULT_Y = 66

export const layout = (
  <Pop
    title={['携带物融合', 'Fuse items', '소지품 융합']}
    width={688}
    gap={16}
    beside={<GearCell name="ndWon" hidden />}
  >
    <Banner wash="night" focus="middle" width={608} height={284}>
      <GearCell name="result" y={RESULT_Y} />
      <row centerX={0} bottom={22} gap={8}>
        {MATERIALS.map((at) => (
          <GearCell name={`material${at}`} />
        ))}
      </row>
    </Banner>
    <GearGrid
      name="candidates"
      cell="carryOn_fuse_item_unit"
      width={608}
      height={390}
      empty={['没有可融合的携带物', 'Nothing more to fuse', '융합할 소지품이 없습니다']}
    />
    <Buttons>
      <Btn name="btnYJ" text={['一键添加', 'Fill', '자동 채우기']} click="clickYJAddFunc" />
      <Btn name="btnRH" kind="gold" text={['融合', 'Fuse', '융합']} click="clickFuseFunc" />
    </Buttons>
  </Pop>
)

const COUNTS = 10301
const TOO_FEW = 1001871
/** How far the new item sinks towards the others, and for how long. */
const SINK = { by: 300, seconds: 1 }

const needed = (quality = 0) => configNumbers(COUNTS)[quality - 1] || MATERIALS.length

const fusable = () =>
  spareItems()
    .map((item) => ({ ...item, quality: qualityOf(item) }))
    .filter(({ quality }) => quality <= BEST_FUSABLE)

/** The answer lists what was used, and last what was won. */
function outcomeOf({ list }: Bag.MsgCarryBagItemDataUpdate, uids: readonly number[]) {
  const used = list.map(({ item }) => item)
  const won = used.pop()
  const isAnswer = used.length > 0 && used.length === uids.length
  return won && isAnswer && used.every(({ uid = 0 }) => uids.includes(uid)) ? { used, won } : undefined
}

/** Fuses several spare items of one quality into a better one. */
export class carryOn_fuse_pop extends view_base {
  private readonly fusing = new Pending(this).untilDiffers(givenUp)
  private uids: number[] = []

  override initWidget(): void {
    this.addStateLister((news) => this.heard(news), 'MsgCarryBagItemDataUpdate')
    this.node.whenGone(() => this.fusing.waiting && this.tellLate())
    this.addStateLister(({ data, bool }) => (bool ? this.add(data) : this.takeOut(data)), 'carray_fuse_title')
    this.follow(this.draw)
  }

  private get chosen() {
    const spare = fusable()
    return this.uids.flatMap((uid) => spare.find((item) => item.uid === uid) ?? [])
  }

  private choose(items: readonly { uid: number }[]): void {
    if (this.fusing.waiting) return
    this.uids = items.map(({ uid }) => uid)
    this.draw()
  }

  private add(item: Carried): void {
    const { chosen } = this
    // A cell keeps its old item for a few frames after a choice.
    const fits = chosen.every(({ uid, quality }) => uid !== item.uid && quality === qualityOf(item))
    if (fits && chosen.length < needed(qualityOf(item))) this.choose([...chosen, item])
  }

  private takeOut({ uid }: Carried): void {
    this.choose(this.chosen.filter((item) => item.uid !== uid))
  }

  private draw(): void {
    const { chosen } = this
    const quality = chosen[0]?.quality
    const candidates = fusable()
      .filter((item) => !this.uids.includes(item.uid) && item.quality === (quality ?? item.quality))
      .sort((a, b) => a.quality - b.quality)
    this.list('candidates', carryOn_fuse_item_unit).showItem(candidates.map((gear) => ({ gear })))
    for (const at of MATERIALS)
      this.part(`material${at}`, GearCell).setData({
        gear: chosen[at],
        closed: quality === BEST_FUSABLE && at >= needed(quality),
        tap: () => this.clickChoiArrFunc(at),
      })
    this.part('result', GearCell).setData({ quality: quality && Math.min(BEST_FUSABLE, quality + 1) })
  }

  clickChoiArrFunc(slot: number): void {
    const data = this.chosen[slot]
    if (data) zqx.NewStore.triggerDesignListener('carray_fuse_title', { data, bool: false })
  }

  clickYJAddFunc(): void {
    this.choose(filled(this.chosen, fusable(), needed))
  }

  clickFuseFunc(): void {
    const { chosen } = this
    if (chosen.length < needed(chosen[0]?.quality)) refuse(TOO_FEW)
    else
      this.fusing.ask(Proto_MAP.Bag.MsgComposeReq, { type: CARRY_BAG, uidList: chosen.map(({ uid }) => uid) })
  }

  /** Who leaves before the answer is shown later what it brings. */
  private tellLate(): void {
    const { uids } = this
    lateGains().await(this.fusing.sent, 'MsgCarryBagItemDataUpdate', (news) => {
      const won = outcomeOf(news, uids)?.won
      return won ? [{ id: won.id, count: 1 }] : []
    })
  }

  private heard(news: Bag.MsgCarryBagItemDataUpdate): void {
    const outcome = outcomeOf(news, this.uids)
    if (!outcome) return
    const { used, won } = outcome
    this.uids = []
    showUsed(used)
    zqx.ViewMgr.showGetItemTips([{ id: won.id, count: 1 }])
    const cell = this.part('ndWon', GearCell)
    const { x, y } = this.node.fromWorld(this.part('result').toWorld())
    cell.node.active = true
    cell.setData({ gear: won })
    cell.node.runAction(
      over(SINK.seconds, () => (share) => {
        cell.node.position = { x, y: y - SINK.by * share * share }
        cell.node.active = share < 1
      }),
    )
  }
}
