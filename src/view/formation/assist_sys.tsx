import { instantiate } from '#engine'
import {
  BENCH_HEIGHT,
  Bench,
  type Caption,
  type Drop,
  Gauge,
  PageMarks,
  PageView,
  Panel,
  Piece,
  PieceBtn,
  pressable,
  RoundBtn,
  Stage,
  spoken,
  TeamGrip,
  Txt,
} from '../../core/kit'
import { ASSIST, assistConditions, assistMembers } from '../../mgrs/code_base/assist'
import { creatureOf } from '../../mgrs/code_base/creatures'
import { tell } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import type { PanelData } from '../common/common_uibase_sys'
import { view_base } from '../view_base'
import { AssistConditions } from './assist_conditions'
import { type assist_middle_page_item_unit, SLOT_HEIGHT } from './assist_middle_page_item_unit'
import { assist_middle_page_unit } from './assist_middle_page_unit'
import {
  assistantOn,
  assistTotal,
  byQuality,
  type Creature,
  hasKinInTeams,
  slotCount,
  slotOf,
} from './assist_team'
import { attributeName } from './effects'

declare module '../../newStore' {
  interface DesignEvents {
    /** A creature is touched; `id` is its slot, or its cell on the bench's page, from 1. */
    assist_btnSprite: { type: number; id: number; cfg: Creature }
  }
}

const ATTRIBUTES = [1, 2, 3, 4, 5, 6]
const Lines = ({
  name,
  title,
  ...place
}: {
  name: string
  title: Caption
  left?: number
  right?: number
}) => (
  <Panel
    name={name}
    is="tooltip"
    bottom={16}
    padding={{ left: 14, right: 14, top: 8, bottom: 12 }}
    {...place}
  >
    <Txt text={title} as="badge" role="stressed" dark />
    {ATTRIBUTES.map((type) => (
      <Txt
        name={`${name}${type}`}
        as="badge"
        dark
        width={166}
        height={23}
        valign="center"
        overflow="shrink"
      />
    ))}
  </Panel>
)

// The slots stay above the middle of the view: a drop below it takes a creature out.
export const layout = (
  <node cover needs={['assist_middle_page_unit']}>
    <PageView name="pages" centerX={0} top={0} width={584} height={SLOT_HEIGHT} />
    <node centerX={0} top={50} width={704} height={88}>
      <PieceBtn name="btnPrevious" is="arrow-left" left={-8} click="clickMiddleDelFunc" clickDelay={0} />
      <PieceBtn name="btnNext" is="arrow-right" right={-8} click="clickMiddleAddFunc" clickDelay={0} />
    </node>
    <PageMarks of="pages" centerX={0} top={SLOT_HEIGHT - 8} scale={0.7} />
    <Stage name="stage" land="dusk" left={0} right={0} top={SLOT_HEIGHT + 14} bottom={BENCH_HEIGHT + 2}>
      <Lines name="own" title={['精灵属性', 'Its stats', '정령 능력치']} left={16} />
      <Lines name="total" title={['助战加成', 'Assist bonus', '지원 보너스']} right={16} />
      <RoundBtn
        name="btnRaise"
        icon="cur-exp"
        text={['培养', 'Raise', '육성']}
        size={76}
        centerX={88}
        bottom={14}
        click="clickOpenSpriteView"
      />
      <node
        name="btnDesc"
        right={18}
        top={56}
        width={240}
        height={44}
        use={pressable('clickCloseOrOpenDescFunc')}
      >
        <node name="ndReward" x={97} scale={0.45} />
        <Gauge name="progress" left={0} width={204} />
        <Piece is="search" right={0} width={46} height={46} />
      </node>
      <AssistConditions name="conditions" left={0} right={0} top={0} height={304} hidden>
        <PieceBtn
          name="btnCloseDesc"
          is="close"
          right={0}
          top={0}
          scale={0.8}
          click="clickCloseOrOpenDescFunc"
        />
      </AssistConditions>
    </Stage>
    <Bench
      name="bench"
      cell="assist_backpack_item_unit"
      hint={['把精灵拖到助战位上', 'Drag a creature onto a slot', '정령을 지원 칸으로 끌어 놓으세요']}
      empty={['没有空闲的精灵', 'No creatures are free to assist', '지원할 수 있는 정령이 없습니다']}
      left={0}
      right={0}
      bottom={0}
    />
    <TeamGrip name="drag" screen="assist" />
  </node>
)

const KIN_IN_TEAM = 1002191
const ASSIST_BUTTON = 1049
const CREATURES_WAY = 21
const ALL_MET_ANIMATION = 10016
const REACH = 100

const CONDITIONS = ['条件', 'Conditions', '조건'] as const

const freeCreatures = () => byQuality(({ enter }) => !enter)

/** The team that doesn't fight: each of its slots lends a share of one attribute. */
export class assist_sys extends view_base {
  private readonly bench = this.part('bench', Bench)
  private readonly pages = this.part('pages', PageView)
  private readonly slots: assist_middle_page_item_unit[] = []
  private gymsPassed = 0
  private selected: number | undefined
  private describing = false

  override initData({ initData: { opentype, cfg } }: PanelData & { initData: { cfg?: Creature } }): void {
    if (opentype === 1) this.selected = cfg?.uid
  }

  override initWidget(): void {
    const drag = this.part('drag', TeamGrip)
    this.buildSlots(drag)
    this.bench.obey({ drag, marks: ({ uid }) => ({ lit: uid === this.selected }) })
    this.pages.node.on('page-turned', () => this.updateMiddleFunc())
    this.updateMiddleFunc()
    this.addStateLister(({ type, data: cfg }) => {
      const id =
        slotOf(cfg.uid) || (freeCreatures().findIndex(({ uid }) => uid === cfg.uid) % this.bench.size) + 1
      zqx.NewStore.triggerDesignListener('assist_btnSprite', { type, id, cfg })
    }, 'assist_btnStart_bag')
    this.addStateLister(({ cfg }) => this.select(cfg.uid), 'assist_btnSprite')
    this.addStateLister(({ data, drop }) => drop && this.drop(data, drop), 'assist_btnEnd_bag')
    this.part('ndReward').addChild(zqx.ResMgr.createAnimById(ALL_MET_ANIMATION))
    this.addStateLister(({ count }) => this.openSlots(count), 'MsgGetPassCountRsp')
    this.addStateLister(({ cfg }) => {
      this.describing = true
      this.select(cfg.uid)
    }, 'assist_desc')
    this.follow(this.draw)
    this.bench.reveal(this.selected ?? 0)
    this.scheduleOnce(() => this.pages.turnTo(Math.max(0, Math.ceil(slotOf(this.selected) / 2) - 1)), 0)
    zqx.Net.request(Proto_MAP.Budokan.MsgGetPassCountReq)
  }

  private buildSlots(drag: TeamGrip): void {
    while (this.slots.length < slotCount()) {
      const page = instantiate('assist_middle_page_unit')
      this.pages.addPage(page)
      this.slots.push(...page.getComponent(assist_middle_page_unit)!.slots)
    }
    for (const slot of this.slots) {
      drag.grip(slot.cell.node, () => {
        const { creature } = slot
        return creature && { creature, head: true, lifted: (away) => slot.cell.showHead(!away) }
      })
    }
  }

  private openSlots(gymsPassed: number): void {
    this.gymsPassed = gymsPassed
    this.draw()
    if (!zqx.NewStore.getData('getOpenRed').list?.includes(ASSIST_BUTTON))
      zqx.Net.request(Proto_MAP.OpenFunction.MsgSetOpenRedPointReq, { id: ASSIST_BUTTON })
  }

  private select(uid: number): void {
    this.selected = uid
    this.draw()
  }

  private draw(): void {
    const free = freeCreatures()
    if (!creatureOf(this.selected)) this.selected = (free[0] ?? assistMembers()[0])?.uid
    const { gymsPassed, selected } = this
    for (const [at, cell] of this.slots.entries()) {
      const slot = at + 1
      cell.show({ slot, creature: assistantOn(slot), gymsPassed, lit: slot === slotOf(selected) })
    }
    this.bench.show(free)
    this.drawSelection(creatureOf(selected))
  }

  private drawSelection(creature: Creature | undefined): void {
    this.part('stage', Stage).show(creature, { power: undefined })
    for (const part of ['btnRaise', 'own']) this.shown(part, !!creature)
    for (const type of ATTRIBUTES) {
      this.write(`own${type}`, `${attributeName(type)}: ${creature?.attrList[type - 1]?.value ?? 0}`)
      this.write(`total${type}`, `${attributeName(type)}: ${assistTotal(type)}`)
    }
    const slot = slotOf(creature?.uid)
    const conditions = assistConditions(slot, creature)
    const met = conditions.filter(({ met }) => met).length
    this.describing &&= slot > 0
    this.shown('btnDesc', slot > 0)
    this.shown('conditions', this.describing)
    this.shown('ndReward', met > 0 && met === conditions.length)
    if (!creature || !slot) return
    this.part('progress', Gauge).show(
      met,
      conditions.length,
      `${spoken(CONDITIONS)} ${met} / ${conditions.length}`,
    )
    this.part('conditions', AssistConditions).show(slot, creature)
  }

  private drop(creature: Creature, { below, near }: Drop): void {
    const from = slotOf(creature.uid)
    const change = { teamType: ASSIST, index: 1, uid: creature.uid }
    const { MsgReplaceCardReq } = Proto_MAP.CardTeam
    if (from && below) {
      zqx.Net.request(MsgReplaceCardReq, { ...change, replace: false, pos: from })
      return
    }
    const targets = this.slots.map((slot, at) => (slot.open && at + 1 !== from ? slot.cell.node : undefined))
    const pos = near(targets, REACH) + 1
    if (!pos) return
    if (!from && hasKinInTeams(creature)) return tell(KIN_IN_TEAM)
    zqx.Net.request(MsgReplaceCardReq, { ...change, replace: true, taruid: assistantOn(pos)?.uid, pos })
  }

  clickMiddleDelFunc(): void {
    this.pages.turnTo(this.pages.getCurrentPageIndex() - 1)
  }
  clickMiddleAddFunc(): void {
    this.pages.turnTo(this.pages.getCurrentPageIndex() + 1)
  }

  updateMiddleFunc(): void {
    const page = this.pages.getCurrentPageIndex()
    this.shown('btnPrevious', page > 0)
    this.shown('btnNext', page < this.pages.pageCount - 1)
  }

  clickCloseOrOpenDescFunc(): void {
    this.describing = !this.describing
    this.draw()
  }

  clickOpenSpriteView(): void {
    const cfg = creatureOf(this.selected)
    if (cfg) zqx.CodeBase.openDesignatedUI(CREATURES_WAY, { type: 'peiyang', cfg, close: 'assist' })
  }
}
