import type { NodeProps, NodeRecord } from '#engine'
import { lacking, StatGrid, type StatValue, Txt } from '../../../core/kit'
import { Growth, growthOf } from '../../../mgrs/code_base/creatures'
import { refuse, tellInRed, text } from '../../../mgrs/code_base/say'
import { attributeOf, regrown } from '../../../mgrs/code_base/stats'
import { Proto_MAP } from '../../../protocol'
import { textColor } from '../../../skin/look'
import { zqx } from '../../../zqx'
import { ACTION, Bill } from '../steps/bill'
import { FodderSlot } from '../steps/fodder_slot'
import { BlockStats, FOOT, GrowthBlock, MIDDLE } from '../steps/growth_block'
import { Need } from '../steps/need'
import { BREAKTHROUGH_CARDS } from '../steps/spares'
import { LEVEL_TOO_LOW, TOO_FEW_ITEMS } from '../steps/step_cost'
import { BASIC_STATS, type Subject } from '../steps/subject'
import { TopNote } from '../steps/top_note'
import { firstPage, pageCount, type RankStep, rankStepOf } from './breakthrough_rules'
import {
  copiesOf,
  creaturesIn,
  type Fodder,
  idleOfQuality,
  kinBonus,
  stillOffered,
  TOO_FEW_PICKED,
  Use,
} from './fodder'
import { RankGauge } from './rank_gauge'
import { RankPages } from './rank_pages'

const CANNOT = 1001958
const AT_THE_TOP = 1001886
const [INJECT, BREAK_THROUGH] = [1001406, 1001729]
const REQUIRES = 1001399
const NEEDS_AWAKENING = 1001823
/** The names of fodder, from quality 2 on. */
const FODDER_NAMES = 1001400
const CHOOSE = 1001822
const NOT_AWAKE = 1001839
const [SUCCEEDED, FAILED] = [1001820, 1001821]

/** An injection raises the attributes that its row lists. */
function injected({ creature }: Subject, { row }: RankStep): StatValue[] {
  const after = regrown(creature, Growth.RANK, { exp: growthOf(creature, Growth.RANK).exp + 1 })
  return creature.attrList.slice(0, BASIC_STATS).map(({ type, value = 0 }, at) => {
    const rises = !row.change && row.attributes?.some(([attribute]) => attribute === at + 1)
    return { type, value, next: rises ? attributeOf(after, at) : undefined }
  })
}

const offeredFor = (subject: Subject, { row, quality }: RankStep) =>
  row.change ? copiesOf(subject, BREAKTHROUGH_CARDS) : idleOfQuality(subject, quality)

/** Raises a creature's rank: injections, which may fail, and at last a breakthrough. */
export class BreakthroughBlock extends GrowthBlock {
  static layout = (props: NodeProps): NodeRecord => (
    <node cover {...props}>
      <node name="ndStep" cover>
        <BlockStats />
        <RankPages name="pages" {...MIDDLE} />
        <Bill name="bill" text={INJECT} indent={222} />
        <node {...FOOT}>
          <RankGauge name="gauge" left={0} />
          <FodderSlot name="slot" left={116} />
          <column right={0} top={6} width={ACTION} gap={2}>
            <Need name="rate" text={['成功率', 'Chance', '성공률']} />
            <Txt name="txtLevel" as="label" width={ACTION - 8} />
            <Txt name="txtAwakening" as="label" width={ACTION - 8} />
          </column>
        </node>
      </node>
      <TopNote name="top" height={444} />
      <TopNote name="barred" height={444} barred />
    </node>
  )

  private chosen: Fodder[] = []
  /** The last request was for an injection. */
  private injecting = false

  override initWidget(): void {
    this.addStateLister(
      ({ list, type }) => type === Use.breakthrough && this.keep(list),
      'didAwakeningAddBtn',
    )
    this.addStateLister(({ result }) => this.answered(result), 'MsgCardRankRsp')
  }

  protected draw(subject: Subject): void {
    const { card, grown } = subject
    const step = rankStepOf(subject)
    const barred = (card.maxrank ?? 0) <= 0
    this.part('barred', TopNote).show(barred && CANNOT)
    this.part('top', TopNote).show(!barred && !step && AT_THE_TOP)
    this.shown('ndStep', !!step)
    if (!step) return
    const { change, lv = 0, awakening = 0 } = step.row
    this.part('stats', StatGrid).show(injected(subject, step))
    this.part('pages', RankPages).show(firstPage(step.row), pageCount(card.assess))
    this.part('gauge', RankGauge).show(subject, step)
    this.part('bill', Bill).show(step.cost, () => this.press(), change ? BREAK_THROUGH : INJECT)
    this.showNeed('txtLevel', `${text(REQUIRES)}Lv.${lv}`, grown(Growth.LEVEL) >= lv)
    this.showNeed('txtAwakening', text(NEEDS_AWAKENING, awakening), grown(Growth.AWAKENING) >= awakening)
    this.shown('txtAwakening', awakening > 0)
    this.shown('rate', !change)
    this.keep(this.chosen)
  }

  protected override beginAnew(): void {
    this.chosen = []
    this.part('pages', RankPages).page = undefined
  }

  private showNeed(part: string, words: string, met: boolean): void {
    this.write(part, words)
    this.part(part).color = textColor.onPage[met ? 'enough' : 'short']
  }

  private keep(list: readonly Fodder[]): void {
    const { subject } = this
    const step = subject && rankStepOf(subject)
    if (!step) return
    const chosen = stillOffered(list, offeredFor(subject, step))
    this.chosen = chosen
    const { row, need, quality } = step
    const { id } = subject.creature
    const [first] = chosen
    this.part('slot', FodderSlot).show({
      face: first?.type === 0 ? first.cfg.id : first || row.change ? id : undefined,
      name: row.change
        ? `${zqx.CodeBase.getConfigRealStr(subject.card, 'name')} x${need}`
        : text(FODDER_NAMES + quality - 2),
      quality,
      need,
      chosen: chosen.length,
      tap: () => this.choose(),
    })
    this.part('rate', Need).say(`${((row.successrate ?? 0) + kinBonus(chosen, id)) / 100}%`, true)
  }

  private choose(): void {
    const { subject } = this
    const step = subject && rankStepOf(subject)
    if (!step) return
    zqx.ViewMgr.showUI('elves_system_awakening_consumption_pop', null, 0, {
      cfg: offeredFor(subject, step),
      need: step.need,
      type: Use.breakthrough,
      name: text(CHOOSE),
      isSelect: this.chosen,
      value: step.row.successrate ?? 0,
      own: subject.creature,
    })
  }

  private press(): void {
    const { subject, chosen } = this
    const step = subject && rankStepOf(subject)
    if (!step) return
    const { uid, grown } = subject
    const { row, need, cost } = step
    if (chosen.length < need) return refuse(TOO_FEW_PICKED)
    if (grown(Growth.LEVEL) < (row.lv ?? 0)) return refuse(LEVEL_TOO_LOW)
    if ([cost.price, ...cost.items].some(lacking)) return refuse(TOO_FEW_ITEMS)
    if (grown(Growth.AWAKENING) < (row.awakening ?? 0)) return refuse(NOT_AWAKE)
    const uidList = creaturesIn(chosen).map((copy) => copy.uid)
    if (!this.ask(Proto_MAP.Card.MsgCardRankReq, { uid, uidList })) return
    this.injecting = !row.change
    if (row.change)
      this.celebrate('elves_system_breakthrough_success_pop', { uid, lv: grown(Growth.RANK), type: row })
    const fodder = chosen.toSorted((a, b) => a.type - b.type).map(({ cfg }) => ({ id: cfg.id, count: 1 }))
    for (const spent of [...fodder, ...cost.items]) zqx.ViewMgr.showConsumeItemTips([spent])
    this.keep([])
  }

  private answered(result: number): void {
    if (!this.injecting) return
    this.injecting = false
    // A failure changes nothing of the creature.
    if (result !== 1) this.asking.end()
    tellInRed(result === 1 ? SUCCEEDED : FAILED)
    if (this.subject) this.draw(this.subject)
  }
}
