import { Button } from '../../core/component/button'
import { ofCreature, Pending } from '../../core/component/pending'
import {
  Btn,
  type Caption,
  Chip,
  Chips,
  EmptyNote,
  Figure,
  Footer,
  LinkBtn,
  lacking,
  PieceBtn,
  painted,
  pressable,
  Stand,
  Txt,
  worded,
} from '../../core/kit'
import { DIAMONDS } from '../../global'
import { priceAfter } from '../../mgrs/code_base/counts'
import { CREATURE_BAG, creatureOf } from '../../mgrs/code_base/creatures'
import { remaining } from '../../mgrs/code_base/limits'
import { refuse, text } from '../../mgrs/code_base/say'
import { canUseTeam, SLOTS } from '../../mgrs/code_base/teams'
import { type BaseType, Proto_MAP } from '../../protocol'
import { configNumbers } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { boughtRoom, roomRules, rosterRoom } from '../mail'
import { view_base } from '../view_base'
import { elves_roster_detail_unit } from './elves_roster_detail_unit'
import { elves_system_backpack_item_unit } from './elves_system_backpack_item_unit'
import { elvesFlags, type LitCell, openOver } from './events'
import { GearReturn, isMember } from './gear_return'
import { type GearKind, openGear } from './gear_ways'
import { RosterCarrying } from './roster_carrying'
import { assistCreatures, RosterOrder, rosterCreatures } from './roster_list'
import { TOO_FEW_DIAMONDS } from './steps/step_cost'
import { HeadStrip, STRIP_END } from './team_strip'

type Creature = BaseType.CardInfo

const PAGE = 8
const COLUMNS = 4
const CELLS = Array.from({ length: PAGE }, (_, at) => at)
const FOOTER = 138
const LIST = 482
const GAP = 8
/** The room of the cells, while there are none. */
const NOTE = { width: 624, height: 380 }
const NOBODY = [
  '这里还没有精灵。任务、扭蛋和猎场会带来新伙伴',
  'No creatures here yet. Tasks, capsules and the hunting grounds bring new ones.',
  '아직 정령이 없습니다. 임무, 캡슐, 사냥터에서 얻을 수 있습니다',
] as const

const FILTERS: Caption[] = [
  ['全部', 'All', '전체'],
  ['助战', 'Assist', '지원'],
]
/** By `RosterOrder`. */
const ORDERS: Caption[] = [
  ['按品质', 'Quality', '등급순'],
  ['按等级', 'Level', '레벨순'],
]

export const layout = (
  <node cover fields={{ winFull: true, seeThrough: true }} use={{ type: 'block' }}>
    <PieceBtn name="btnBack" is="back" click="close" left={8} top={0} />
    <HeadStrip
      team={(team) => <node width={128} height={60} use={pressable(['clickTeamFunc', `${team}`])} />}
      slot={(slot, size) => <node name={`area${slot}`} width={size} height={size} />}
    />
    <node left={16} right={16} top={STRIP_END + GAP} bottom={FOOTER + LIST + 2 * GAP}>
      <prefab is="elves_roster_detail_unit" name="detail" cover />
    </node>
    <node
      name="ndList"
      left={16}
      right={16}
      bottom={FOOTER + GAP}
      height={LIST}
      use={[painted('card'), { type: 'block' }]}
    >
      <Chips name="filters" left={24} top={2} width={272} />
      <LinkBtn text={['排序', 'Sort', '정렬']} click="clickSetSort" left={312} top={18} />
      <row right={8} top={2} gap={0}>
        <Txt name="txtRoom" as="label" role="note" />
        <PieceBtn name="btnRoom" is="plus" click="didClickGetElves" scale={0.8} />
      </row>
      <grid centerX={0} top={88} width={624} columns={COLUMNS} gap={8}>
        {CELLS.map((at) => (
          <prefab is="elves_system_backpack_item_unit" name={`cell${at}`} nickName={at + 1} />
        ))}
      </grid>
      <EmptyNote name="ndNobody" centerY={-36} hidden />
      <PieceBtn name="btnLeft" is="arrow-left" click="clickLeft" scale={0.8} left={-18} centerY={-36} />
      <PieceBtn name="btnRight" is="arrow-right" click="clickRight" scale={0.8} right={-18} centerY={-36} />
      <column
        name="ndSort"
        left={270}
        top={76}
        padding={{ left: 16, right: 16, top: 16, bottom: 22 }}
        gap={28}
        hidden
        use={[painted('tooltip'), { type: 'block' }]}
      >
        {ORDERS.map((_, order) => (
          <Chip name={`order${order}`} />
        ))}
      </column>
    </node>
    <Footer height={FOOTER}>
      <row centerX={0} centerY={-4} gap={16}>
        <Btn kind="red" width={200} text={['放生', 'Release', '놓아주기']} click="didClickSetFree" />
        <Btn width={200} text={['碎片', 'Fragments', '조각']} click="didClickElvesDebris" />
        <Btn kind="gold" width={240} text={['培养', 'Raise', '육성']} click="didClickCultivate" />
      </row>
    </Footer>
    <Stand name="ghost" hidden />
  </node>
)

const BATTLE = 1
const ASSIST = 5
const PRICES = 10220

const ROOM = 1001942
const BUY_ROOM = 1001946
const NO_MORE_ROOM = 1001716
const NO_STONES = 1002570
const NO_GEAR = 1002571

const RELEASE_WAY = 218
const FRAGMENTS_WAY = 29
const CREATURES_WAY = 21
export interface RosterData {
  /** The battle team that is shown, from 0. */
  teamNum?: number
  close?: string
  /** The creature whose gear the player came from. */
  choice?: Creature
  /** Openers say which creature they show; the roster makes its own choice. */
  data?: number
  first?: boolean
}

/** The creatures outside the battle teams; they are carried into the teams above, and back. */
export class elves_system_backpack_sys extends view_base {
  private readonly cells = CELLS.map((at) => this.part(`cell${at}`, elves_system_backpack_item_unit))
  private readonly areas = SLOTS.map((slot) => this.part(`area${slot}`))

  private readonly buying = new Pending(this)
  /** For the creature on show. */
  private locking = this.lockGuard()

  private team = 0
  private order = RosterOrder.quality
  private onlyAssist = false
  private page = 0
  private sorted: Creature[] = []
  private selected: number | undefined
  private onShow: Creature | undefined
  private litCell: LitCell | undefined
  private gear = new GearReturn()
  private readonly carrying = new RosterCarrying(
    {
      root: this.node,
      slots: this.areas,
      list: this.part('ndList'),
      cells: this.cells.map(({ node }) => node),
    },
    this.part('ghost', Figure),
    (uid, cell) => this.swap(uid, cell),
  )

  override initData(data?: RosterData | number): void {
    const { teamNum = 0, close = '', choice } = typeof data === 'object' ? data : {}
    this.team = teamNum
    this.gear = new GearReturn(close, choice)
  }

  override initWidget(): void {
    this.addStateLister(({ uid, sprite }) => this.select(uid, sprite), 'clickBackElves')
    this.addStateLister(({ uid, pos }) => {
      const creature = creatureOf(uid)
      if (creature) this.carrying.fromList(creature, pos)
    }, 'clickMoveElves')
    this.addStateLister(({ list }) => this.renew(list[0]), 'MsgUpdateCardBagRsp')
    this.addStateLister(() => this.showRoom(), 'MsgBuyGridRsp')
    // Once it is covered, the creature screen lights its own choice.
    this.addStateLister(({ openState }) => {
      if (openState) zqx.NewStore.triggerDesignListener('selectModel', { uid: this.onShow?.uid, bol: true })
    }, 'openWashs')
    for (const [slot, area] of this.areas.entries()) {
      area.on('touch-move', ({ finger }) => this.carrying.fromTeam(this.member(slot), finger))
      area.on('touch-end', () => !this.carrying.isCarrying && this.tapSlot(slot))
    }
    this.part('filters', Chips).show(FILTERS, (filter) => this.clickBtnTypeFunc(filter))
    // Or a drag would change a team that the strip doesn't show.
    zqx.NewStore.triggerDesignListener('changeTeamCount', { id: this.team, type: 1 })
    this.addStateLister(() => this.hearTeam(), 'MsgUpdateOneCardDataRsp')
    this.nowAndAt(this.refresh, 'MsgUpdateCardDataRsp', 'MsgBagDataRsp')
  }

  private member = (slot: number) => zqx.CodeBase.getTeamFunc(BATTLE, this.team)?.[slot]

  // The list

  /** Sorts anew and chooses the first creature, or the one given. */
  private rebuild(chosen?: Creature): void {
    this.sorted = rosterCreatures(this.order)
    const creature = chosen ?? this.sorted[0] ?? this.member(0)
    this.selected = creature?.uid
    if (creature) this.showDetail(creature.uid)
    this.showPage()
    this.showRoom()
  }

  /** What comes by itself leaves the choice to the player. */
  private refresh(): void {
    this.rebuild(this.onShow && creatureOf(this.onShow.uid))
  }

  /** When the chosen creature joins a team, the list's first takes its place. */
  private hearTeam(): void {
    const wasListed = this.sorted.some(({ uid }) => uid === this.selected)
    if (wasListed && isMember(this.selected)) this.rebuild()
    else this.refresh()
  }

  private showPage(): void {
    const list = this.onlyAssist ? assistCreatures() : this.sorted
    if (this.page * PAGE >= list.length) this.page = 0
    const first = this.page * PAGE
    for (const [at, cell] of this.cells.entries()) {
      const creature = list[first + at]
      cell.node.active = !!creature
      if (!creature) continue
      cell.initData(first + at, creature)
      if (creature.uid === this.selected) this.select(creature.uid, cell)
    }
    this.shown('ndNobody', !list.length)
    if (!list.length) this.part('ndNobody', EmptyNote).show(worded(NOBODY), NOTE.width, NOTE.height)
    this.shown('btnLeft', this.page > 0)
    this.shown('btnRight', list.length > first + PAGE)
  }

  private select(uid: number, cell?: LitCell): void {
    if (cell) {
      if (this.litCell?.isValid) this.litCell.light(false)
      this.litCell = cell
      cell.light(true)
      zqx.NewStore.triggerDesignListener('selectModel', { uid, bol: true })
    }
    this.selected = uid
    if (creatureOf(uid) !== this.onShow) this.showDetail(uid)
  }

  private showDetail(uid: number): void {
    const creature = creatureOf(uid)
    if (!creature) return
    if (uid !== this.onShow?.uid && this.locking.waiting) {
      this.locking.abandon()
      this.locking = this.lockGuard()
    }
    this.onShow = creature
    if (isMember(uid)) {
      this.gear.choice = creature
      if (this.litCell?.isValid) this.litCell.light(false)
      zqx.NewStore.triggerDesignListener('selectModel', { uid, bol: true })
    }
    this.part('detail', elves_roster_detail_unit).setData(creature, this)
  }

  /** The lock of the creature on show changes nothing else. */
  private renew(change: { opt: number; item: Creature } | undefined): void {
    const { onShow: shown } = this
    const item = change?.item
    if (change?.opt !== 2 || !shown || item?.uid !== shown.uid || !item.lock === !shown.lock) {
      return this.refresh()
    }
    this.sorted = this.sorted.map((creature) => (creature === shown ? item : creature))
    this.showDetail(item.uid)
    zqx.NewStore.triggerDesignListener('backpack_elves_lock', { data: !!item.lock, uid: item.uid })
  }

  clickSetSort(): void {
    this.shown('ndSort', !this.part('ndSort').active)
    for (const [order, text] of ORDERS.entries())
      this.part(`order${order}`, Chip).show({ text }, order === this.order, () =>
        this.clickSortQualityFunc(order),
      )
  }
  clickSortQualityFunc(order: RosterOrder): void {
    this.shown('ndSort', false)
    this.order = order
    this.rebuild()
  }
  clickBtnTypeFunc(filter: number): void {
    this.onlyAssist = filter === 1
    this.page = 0
    this.showPage()
  }
  clickLeft(): void {
    this.page -= 1
    this.showPage()
  }
  clickRight(): void {
    this.page += 1
    this.showPage()
  }

  // Room

  private showRoom(): void {
    const { held, room } = rosterRoom()
    this.write('txtRoom', `${text(ROOM)}${held}/${room}`)
  }

  didClickGetElves(): void {
    const { purchases, step, most } = roomRules()
    const bought = boughtRoom()
    if (!remaining(purchases, bought) || rosterRoom().room >= most) return refuse(NO_MORE_ROOM)
    const price = priceAfter(configNumbers(PRICES), bought) ?? 0
    zqx.ViewMgr.showAlert({
      describe: text(BUY_ROOM, price, step),
      sureCallback: () => {
        // A late answer has raised the price since the question.
        if (boughtRoom() !== bought) return
        if (lacking({ id: DIAMONDS, count: price })) refuse(TOO_FEW_DIAMONDS)
        else this.buying.ask(Proto_MAP.Bag.MsgBuyGridReq, { type: CREATURE_BAG })
      },
    })
  }

  // The team

  clickTeamFunc(_event: unknown, id: string): void {
    const team = Number(id)
    if (!canUseTeam(team)) return
    this.team = team
    zqx.NewStore.triggerDesignListener('changeTeamCount', { id: team, type: 1 })
    // The strip changes first.
    this.delayFunction(() => {
      const first = this.member(0)
      if (first) this.showDetail(first.uid)
    }, 0.05)
  }

  private tapSlot(slot: number): void {
    const member = this.member(slot)
    if (!member) return
    elvesFlags.isClickBackpack = true
    zqx.NewStore.triggerDesignListener('selectModel', { uid: member.uid, bol: true })
    zqx.NewStore.triggerDesignListener('selectElvesPos', { pos: slot })
    this.showDetail(member.uid)
  }

  /** Two creatures change places until the list is sorted again. */
  private swap(uid: number, cell: number): void {
    const from = this.sorted.findIndex((creature) => creature.uid === uid)
    const to = this.page * PAGE + cell
    if (this.onlyAssist || cell < 0 || from < 0 || from === to) return
    const { sorted } = this
    ;[sorted[from], sorted[to]] = [sorted[to]!, sorted[from]!]
    this.showPage()
  }

  private lockGuard(): Pending {
    return new Pending(this).untilDiffers(ofCreature('lock'))
  }

  didLockFunc(): void {
    if (!this.onShow) return
    const { uid, lock } = this.onShow
    this.locking.ask(Proto_MAP.Bag.MsgLockReq, { bagType: CREATURE_BAG, uid, ...(lock ? {} : { lock: 1 }) })
  }

  // Ways out

  didClickXQ(): void {
    if (!this.onShow) return
    const data = { id: this.onShow.id, type: 2, teamNum: this.team }
    openOver('elves_system_details_sys', data, { opened: () => super.close() })
  }

  didClickXDQ(): void {
    this.openGear('carried')
  }
  didClickPLS(): void {
    this.openGear('stones', NO_STONES)
  }
  didClickJLZB(): void {
    if (!zqx.Net.requests.awaits(Proto_MAP.CardTeam.MsgReplaceCardReq)) this.openGear('equipment', NO_GEAR)
  }

  /** `refusal` is for a creature that stands in no team that fights. */
  private openGear(kind: GearKind, refusal?: number): void {
    const creature = this.onShow
    if (!creature) return
    const fights = creature.enter && !zqx.CodeBase.getTeamSpriteEnterFunc(ASSIST, creature.uid)[0]
    const data = { data: creature, type: 'su_view', close: 'backpack' }
    if (openGear(kind, data, fights ? undefined : refusal)) super.close()
  }

  didClickCultivate(): void {
    if (!this.onShow) return
    zqx.NewStore.triggerDesignListener('openCultivate', { data: this.onShow })
    elvesFlags.isBackBagElves = true
    super.close()
    this.uncover()
  }
  didClickSetFree(): void {
    zqx.CodeBase.openDesignatedUI(RELEASE_WAY)
  }
  didClickElvesDebris(): void {
    zqx.CodeBase.openDesignatedUI(FRAGMENTS_WAY, { backViewId: CREATURES_WAY, backData: { open: 2 } })
  }

  override close(): void {
    const { gear, onShow: shown } = this
    const first = this.member(0)
    const data = gear.creature(shown, first)
    super.close()
    if (gear.way) return zqx.CodeBase.openDesignatedUI(gear.way, { data })
    if (!isMember(shown?.uid))
      zqx.NewStore.triggerDesignListener('selectModel', { uid: first?.uid, bol: true })
    this.uncover()
  }

  private uncover(): void {
    zqx.NewStore.triggerDesignListener('openWashs', { openState: false })
  }

  // The guide

  isSlotTaken(slot: number): boolean {
    return !!this.member(slot)
  }
  stopAllClick(): void {
    this.allowClicks(false)
  }
  recoverAllClick(): void {
    this.allowClicks(true)
  }
  private allowClicks(allowed: boolean): void {
    this.node.find((node) => {
      const button = node.getComponent(Button)
      if (button) button.interactable = allowed
      return false
    })
  }
}
