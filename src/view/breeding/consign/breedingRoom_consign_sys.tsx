import { Choice } from '../../../core/component/choice'
import { Pending } from '../../../core/component/pending'
import {
  type Amount,
  BENCH_HEIGHT,
  Bench,
  Btn,
  Cost,
  type Drop,
  FullView,
  Gauge,
  Landscape,
  Piece,
  Strip,
  spoken,
  TeamDrag,
  Txt,
} from '../../../core/kit'
import { DIAMONDS } from '../../../global'
import { creatureOf } from '../../../mgrs/code_base/creatures'
import { heldOf } from '../../../mgrs/code_base/items'
import { refuse, tell, tellPrice, text } from '../../../mgrs/code_base/say'
import { type PetHouse, Proto_MAP } from '../../../protocol'
import { HAPPIEST, liveHappiness } from '../../../rules/breeding'
import { configNumber } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import { confirm } from '../../pet'
import { view_base } from '../../view_base'
import { askForHouse, canPay, groupOfEgg, houseInfo, SHORT_OF_ITEMS } from '../house'
import { breedingRoom_consign_btn_unit } from './breedingRoom_consign_btn_unit'
import { breedingRoom_consign_elves_up_unit } from './breedingRoom_consign_elves_up_unit'
import { candidates, happinessOf, mismatch, type Pair, priceOfPair } from './pair'

type Carried = { uid: number; type: number; isLeft?: boolean }

declare module '../../../newStore' {
  interface DesignEvents {
    /** A finger has taken a creature from the bench or from a place of the pair. */
    clickMoveConsignElves: Carried
  }
}

const [FROM_BENCH, FROM_PLACE] = [0, 1]
const GROUPS = [1, 2, 3, 4, 5, 6]
const PLACES = [0, 1]

export const layout = (
  <FullView
    title={['寄养', 'Day care', '돌봄방']}
    toFoot={false}
    beside={<TeamDrag name="drag" fromMove={1} />}
  >
    <Landscape land="dusk" left={0} right={0} top={0} bottom={BENCH_HEIGHT + 218}>
      <Strip
        is="tooltip"
        centerX={0}
        top={20}
        gap={12}
        padding={{ left: 20, right: 20, top: 12, bottom: 16 }}
      >
        <Txt name="txtHappiness" as="label" dark />
        <Gauge name="happiness" width={260} />
      </Strip>
      <node centerX={0} bottom={186}>
        {PLACES.map((at) => (
          <prefab is="breedingRoom_consign_elves_up_unit" name={`slot${at}`} x={at ? 206 : -206} />
        ))}
        <Piece is="glow" y={-10} width={240} height={240} />
        <Piece is="icon-egg" y={-10} width={116} height={116} />
        <Txt name="txtCounter" as="number" dark y={-18} />
        <Strip is="pill" y={-110} height={44} gap={2} padding={{ left: -4, right: 12 }}>
          <Piece is="icon-clock" width={40} height={40} />
          <Txt name="txtTimer" as="label" dark width={112} align="center" />
        </Strip>
      </node>
    </Landscape>
    <row centerX={0} bottom={BENCH_HEIGHT + 112} height={96} gap={16}>
      <Cost name="cost" held hidden />
      <Btn
        name="btnConsign"
        text={['寄养', 'Drop off', '맡기기']}
        kind="gold"
        as="wide"
        click="didClickBtn"
        hidden
      />
      <Btn
        name="btnCancel"
        text={['取消寄养', 'Take them back', '데려오기']}
        kind="red"
        as="wide"
        width={320}
        click="didClickCancel"
        hidden
      />
      <Btn
        name="btnClock"
        text={['加速', 'Speed up', '가속']}
        as="wide"
        width={320}
        click="didClickClock"
        hidden
      />
      <Btn
        name="btnGet"
        text={['领取宠物蛋', 'Collect the egg', '알 받기']}
        kind="gold"
        as="wide"
        click="didClickGet"
        hidden
      />
    </row>
    <row centerX={0} bottom={BENCH_HEIGHT + 6} gap={4}>
      {GROUPS.map((group) => (
        <prefab is="breedingRoom_consign_btn_unit" name={`tab${group}`} />
      ))}
    </row>
    <Bench
      name="bench"
      cell="breedingRoom_consign_elves_unit"
      hint={['把一雌一雄拖到台上', 'Drag a male and a female up', '암수 한 쌍을 위로 끌어 놓으세요']}
      empty={['没有这个蛋组的精灵', 'No creatures of this egg group', '이 알 그룹의 정령이 없습니다']}
      left={0}
      right={0}
      bottom={0}
    />
  </FullView>
)

const GROUP_NAMES = 1001549
const NOTICE = 1002412
const NO_TIME = 1003365
const SPEED_UP = 1003371
const CANCEL = 1003372
const EGG_CAME = ['它们刚刚生了一颗蛋', 'Their egg has just come', '방금 알을 낳았습니다'] as const
const PRICE_OF_A_POINT = 10292
const [ADDED, REMOVED] = [1, 3]
const TICK = 0.25

const consignment = () => houseInfo().layList?.[0]
const happinessNow = (record: PetHouse.LayCard) => liveHappiness(record, zqx.CodeBase.getServTime())

/** Two creatures are left here until they are happy enough for an egg. */
export class breedingRoom_consign_sys extends view_base {
  private readonly bench = this.part('bench', Bench)
  private readonly slots = PLACES.map((at) => this.part(`slot${at}`, breedingRoom_consign_elves_up_unit))
  private readonly tabs = new Choice(
    GROUPS.map((group) => this.part(`tab${group}`, breedingRoom_consign_btn_unit)),
    { chosen: () => this.drawBench(0) },
  )
  private readonly asking = new Pending(this, (how) => {
    if (how === 'answered') tellPrice(this.offered)
    this.offered = undefined
  })
  /** The price of the consignment that was asked for. */
  private offered: Amount | undefined
  /** Those whom the player has placed while nobody is consigned. */
  private placed: Pair = [undefined, undefined]
  private carried: Carried | undefined

  private get pair(): Pair {
    return consignment()?.cardList ?? this.placed
  }

  override initWidget(): void {
    this.takeDrags(this.part('drag', TeamDrag))
    this.tabs.show(GROUPS.map((type) => ({ type, name: text(GROUP_NAMES + type - 1) })))
    this.tabs.mark(0)
    this.addStateLister(({ layList }) => {
      if (layList[0]?.opt === REMOVED) this.placed = [undefined, undefined]
    }, 'MsgPetHouseLayCardUpdate')
    this.addStateLister(({ list: [change] }) => {
      const data = change?.opt === ADDED && groupOfEgg(change.pet.id)
      if (data) zqx.ViewMgr.showUI('breedingRoom_consign_reward_pop', null, 0, { data, type: 0 }, true)
    }, 'MsgPetHousePetUpdate')
    this.follow(this.draw)
    askForHouse()
  }

  private takeDrags(drag: TeamDrag): void {
    const take = (carried: Carried) => zqx.NewStore.triggerDesignListener('clickMoveConsignElves', carried)
    this.addStateLister((carried) => (this.carried = carried), 'clickMoveConsignElves')
    this.bench.obey({
      drag,
      marks: () => ({ grouped: true }),
      touched: ({ uid }) => take({ uid, type: FROM_BENCH }),
      dropped: (_, drop) => this.drop(drop),
    })
    for (const [at, slot] of this.slots.entries())
      drag.grip(slot.node, () => {
        const creature = creatureOf(this.pair[at])
        if (!creature) return undefined
        take({ uid: creature.uid, type: FROM_PLACE, isLeft: at === 0 })
        return { creature, lifted: (away) => slot.setModelShow(!away), dropped: (drop) => this.drop(drop) }
      })
  }

  private drop({ point }: Drop): void {
    if (!this.carried) return
    const { uid, type, isLeft } = this.carried
    const [at, own] = [this.slots.findIndex((slot) => slot.holds(point)), isLeft ? 0 : 1]
    if (type === FROM_BENCH) this.place(at, uid)
    else if (at !== own) this.place(own, undefined)
  }

  private place(at: number, uid: number | undefined): void {
    if (at < 0 || consignment()) return
    this.placed = this.placed.with(at, uid)
    this.draw()
  }

  private draw(): void {
    const { pair } = this
    const running = !!consignment()
    const price = running || mismatch(pair) ? undefined : priceOfPair(pair)
    for (const [at, slot] of this.slots.entries()) slot.setData({ uid: pair[at] })
    this.write(
      'txtHappiness',
      spoken(
        running ? ['幸福度', 'Happiness', '행복도'] : ['初始幸福度', 'Starting happiness', '초기 행복도'],
      ),
    )
    this.shown('btnConsign', !running)
    this.shown('cost', !!price)
    this.part('cost', Cost).show(price)
    this.drawBench()
    if (running) this.schedule(this.drawProgress, TICK)
    this.drawProgress()
  }

  private readonly drawProgress = (): void => {
    const record = consignment()
    const happiness = record ? happinessNow(record) : happinessOf(this.placed)
    const waiting = record && happiness !== HAPPIEST
    if (!waiting) this.unschedule(this.drawProgress)
    this.part('happiness', Gauge).show(happiness ?? 0, HAPPIEST, happiness === undefined ? '' : undefined)
    this.write('txtCounter', record ? happiness : 0)
    this.write(
      'txtTimer',
      waiting ? zqx.CodeBase.getTimeDownStrAtTimeStamp(record.time, true) : text(NO_TIME),
    )
    this.shown('btnCancel', waiting)
    this.shown('btnClock', waiting)
    this.shown('btnGet', record && !waiting)
  }

  private drawBench(page = this.bench.page): void {
    const creatures = candidates(this.tabs.entry?.type ?? 0, this.pair)
    this.bench.show(creatures, page * this.bench.size < creatures.length ? page : 0)
  }

  clickLeft(): void {
    this.bench.clickDelFunc()
  }

  clickRight(): void {
    this.bench.clickAddFunc()
  }

  didClickBtn(): void {
    const { placed } = this
    const why = mismatch(placed)
    const price = priceOfPair(placed)
    if (why) return refuse(why)
    if (price && heldOf(price.id) < price.count) return refuse(SHORT_OF_ITEMS)
    const cardList = placed.filter((uid) => uid !== undefined)
    if (this.asking.ask(Proto_MAP.PetHouse.MsgPetHouseLayCardReq, { cardList })) this.offered = price
  }

  didClickClock(): void {
    const record = consignment()
    if (!record) return
    const missing = HAPPIEST - happinessNow(record)
    const count = record.free ? 0 : missing * configNumber(PRICE_OF_A_POINT)
    confirm(NOTICE, text(SPEED_UP, count, missing), () => {
      if (canPay([{ id: DIAMONDS, count }]))
        this.asking.ask(Proto_MAP.PetHouse.MsgPetHouseLayCardBuyHappyReq, { posList: [record.pos] })
    })
  }

  didClickCancel(): void {
    confirm(NOTICE, CANCEL, () => {
      const record = consignment()
      if (!record) return
      // Their egg may have come while the question was open.
      if (happinessNow(record) >= HAPPIEST) return tell(EGG_CAME)
      this.asking.ask(Proto_MAP.PetHouse.MsgPetHouseCancelLayCardReq, { posList: [record.pos] })
    })
  }

  didClickGet(): void {
    const record = consignment()
    if (record) this.asking.ask(Proto_MAP.PetHouse.MsgPetHouseGetPetEggReq, { posList: [record.pos] })
  }
}
