import type { NodeProps, NodeRecord } from '#engine'
import { Gauge, painted, StatGrid, Txt } from '../../../core/kit'
import { lang } from '../../../global'
import { Growth } from '../../../mgrs/code_base/creatures'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import type { EvolutionRow } from '../../../tables/rows/cardevolution'
import { zqx } from '../../../zqx'
import { ACTION, Bill } from '../steps/bill'
import { Grown } from '../steps/elves_system_elvesStar_pop'
import { BlockStats, confirmStep, FOOT, GrowthBlock, MIDDLE } from '../steps/growth_block'
import { LEVEL, Need } from '../steps/need'
import { checkCost, LEVEL_TOO_LOW, stepCost, tellSpent } from '../steps/step_cost'
import { colouredName, preview, Step, type Subject, subjectOf } from '../steps/subject'
import { TopNote } from '../steps/top_note'
import { evolutionGoal, evolutionRow, isBranchStep, isComplete, successorOf } from './evolution_rules'

/** Diamonds can't stand in for it. */
const PRICELESS = 6088
const SOUND = 1306
const ARE_YOU_SURE = 1001905
const TOO_SHY = 1001885

/** What the player saw when the button was pressed; a push may change the panel before the confirmation. */
interface Order {
  uid: number
  row: EvolutionRow
  direction: number
  makeUp: boolean
  price: number
}

/** Evolves a creature: by steps within its species, then into one of those that follow. */
export class EvolutionBlock extends GrowthBlock {
  static layout = (props: NodeProps): NodeRecord => (
    <node cover {...props}>
      <BlockStats />
      <node {...MIDDLE} use={painted('inset')}>
        <Txt text={['进化进度', 'Evolution steps', '진화 단계']} as="label" left={20} top={10} />
        <Gauge name="progress" left={16} right={16} bottom={12} />
      </node>
      <node name="ndCost" cover>
        <node {...FOOT}>
          <row name="ndNeeds" right={0} top={2} gap={8}>
            <Need name="level" text={LEVEL} width={140} />
            <Need name="intimacy" text={['亲密度', 'Friendship', '친밀도']} width={ACTION - 148} />
          </row>
        </node>
        <Bill name="bill" text={['进化', 'Evolve', '진화']} priceless={PRICELESS} />
      </node>
      <TopNote name="top" />
    </node>
  )

  readonly bill = this.part('bill', Bill)
  /** The next press asks no question. */
  sure = false
  private direction = 0

  override initWidget(): void {
    this.addStateLister((direction) => {
      if (direction !== this.direction) this.showWay(direction)
    }, 'selectEvolutionWay')
    this.addStateLister(({ result }) => result && this.showWay(this.direction), 'MsgUseMapBagItemRsp')
  }

  protected draw(subject: Subject): void {
    const complete = isComplete(subject)
    const [count, goal] = [subject.grown(Growth.EVOLUTION), evolutionGoal(subject.card)]
    this.part('progress', Gauge).show(count, goal, `${count}/${goal}`)
    this.part('top', TopNote).show(complete && ['已完全进化', 'Fully evolved', '진화를 모두 마쳤습니다'])
    this.showWay(0)
  }

  /** What a branch brings and takes. */
  private showWay(direction: number): void {
    const { subject } = this
    if (!subject) return
    const { card, grown } = subject
    const complete = isComplete(subject)
    const row = complete ? undefined : evolutionRow(subject)
    const into = successorOf(subject, direction)
    this.direction = direction
    this.part('stats', StatGrid).show(preview(subject, Step.evolution, complete, into))
    this.shown('ndCost', !!row)
    if (!row) return
    this.bill.show(stepCost(row.consume?.[direction]), () => this.press())
    this.shown('ndNeeds', isBranchStep(card, grown(Growth.EVOLUTION)))
    this.part('level', Need).show(grown(Growth.LEVEL), row.needlv)
    this.part('intimacy', Need).show(grown(Growth.INTIMACY), row.qmlv)
  }

  press(): void {
    const { subject, direction, sure } = this
    const row = subject && !isComplete(subject) && evolutionRow(subject)
    this.sure = false
    if (!row) return
    const { ticked, warning, price } = this.bill.makeUp
    const order = { uid: subject.uid, row, direction, makeUp: ticked, price }
    if (sure) this.evolve(order)
    else confirmStep(text(ARE_YOU_SURE, colouredName(subject)) + warning, () => this.evolve(order))
  }

  private evolve({ uid, row, direction, makeUp, price }: Order): void {
    const subject = subjectOf(uid)
    if (!subject || !this.isValid) return
    // A late answer may have taken the step meanwhile, or what it needs.
    if (evolutionRow(subject) !== row || this.bill.makeUp.price > price) return refuse(lang.ClickOver)
    if (subject.grown(Growth.LEVEL) < row.needlv) return refuse(LEVEL_TOO_LOW)
    if (subject.grown(Growth.INTIMACY) < row.qmlv) return refuse(TOO_SHY)
    const cost = stepCost(row.consume?.[direction])
    if (!checkCost(cost, makeUp)) return
    if (!this.ask(Proto_MAP.Card.MsgEvolutionReq, { uid, index: direction + 1 })) return
    zqx.SoundMgr.playMusicByPath(SOUND)
    const step = { uid, lv: row.lv, type: Grown.evolution, direction, cardId: row.cardid }
    this.celebrate('elves_system_elvesStar_pop', step)
    tellSpent(cost.items)
  }
}
