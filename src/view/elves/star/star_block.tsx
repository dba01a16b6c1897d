import type { NodeProps, NodeRecord } from '#engine'
import { List, painted, StatGrid } from '../../../core/kit'
import { lang } from '../../../global'
import { Growth } from '../../../mgrs/code_base/creatures'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { traitAt } from '../skill/abilities'
import { Bill } from '../steps/bill'
import { Grown } from '../steps/elves_system_elvesStar_pop'
import { BlockStats, confirmStep, FOOT, GrowthBlock, MIDDLE } from '../steps/growth_block'
import { LEVEL, Need } from '../steps/need'
import { checkCost, LEVEL_TOO_LOW, stepCost, tellSpent } from '../steps/step_cost'
import { colouredName, preview, Step, type Subject, subjectOf } from '../steps/subject'
import { TopNote } from '../steps/top_note'
import {
  elves_system_upgradeStar_down_des_unit,
  type StarLine,
} from './elves_system_upgradeStar_down_des_unit'

/** Diamonds can't stand in for it. */
const PRICELESS = 6075
/** From this star on each one asks for the level of the one before. */
const LAST_GATE = 15
const SOUND = 1307
const ARE_YOU_SURE = 1001838
const AT_THE_TOP = 1001846
const NO_MORE_STARS = 1001737

const starRow = (star: number) => Config('cardstar')?.[star]

/** Raises a creature's stars. */
export class StarBlock extends GrowthBlock {
  static layout = (props: NodeProps): NodeRecord => (
    <node cover {...props}>
      <BlockStats />
      <node {...MIDDLE} use={painted('inset')}>
        <List
          name="vwStars"
          cell="elves_system_upgradeStar_down_des_unit"
          {...{ left: 6, right: 6, top: 5, bottom: 4, gap: 0 }}
          empty={false}
          enterAnim={false}
        />
      </node>
      <node name="ndCost" cover>
        <node {...FOOT}>
          <Need name="level" text={LEVEL} right={0} top={2} />
        </node>
        <Bill name="bill" text={['升星', 'Star up', '별 올리기']} priceless={PRICELESS} free />
      </node>
      <TopNote name="top" />
    </node>
  )

  private readonly bill = this.part('bill', Bill)
  /** The list begins at the star that the creature has; then the player scrolls it. */
  private scrolls = false

  protected override beginAnew(): void {
    this.scrolls = true
  }

  protected draw(subject: Subject): void {
    const star = subject.grown(Growth.STAR)
    const next = star < (subject.card.maxstar ?? 0) ? starRow(star + 1) : undefined
    this.part('stats', StatGrid).show(preview(subject, Step.star, !next))
    this.showStars(subject)
    this.shown('ndCost', !!next)
    this.part('top', TopNote).show(!next && AT_THE_TOP)
    if (!next) return
    this.part('level', Need).show(subject.grown(Growth.LEVEL), next.lv ?? 0)
    this.bill.show(stepCost(next.consume), () => this.press())
  }

  /** The present trait stands between the stars that are reached and those to come. */
  private showStars({ card, grown }: Subject): void {
    const star = grown(Growth.STAR)
    const trait = (at: number, column: 'des' | 'describe') =>
      zqx.CodeBase.getConfigRealStr(traitAt(card, at), column)
    const lines = Array.from({ length: card.maxstar ?? 0 }, (_, at): StarLine => {
      return { lv: at + 1, character: trait(at + 1, 'describe'), ok: star > at, next: star === at }
    })
    this.list('vwStars', elves_system_upgradeStar_down_des_unit).showItem(
      lines.toSpliced(star, 0, { character: trait(star, 'des') }),
      this.scrolls ? star : undefined,
    )
    this.scrolls = false
  }

  private press(): void {
    const { subject } = this
    if (!subject) return
    const { warning, price } = this.bill.makeUp
    const star = subject.grown(Growth.STAR)
    confirmStep(text(ARE_YOU_SURE, colouredName(subject)) + warning, () =>
      this.raise(subject.uid, star, price),
    )
  }

  private raise(uid: number, star: number, price: number): void {
    const subject = subjectOf(uid)
    if (!subject || !this.isValid) return
    // A late answer may have taken the step meanwhile, or what it needs.
    if (subject.grown(Growth.STAR) !== star || this.bill.makeUp.price > price) return refuse(lang.ClickOver)
    if (star >= (subject.card.maxstar ?? 0)) return refuse(NO_MORE_STARS)
    const needed = starRow(star >= LAST_GATE ? star : star + 1)?.lv ?? 0
    if (subject.grown(Growth.LEVEL) < needed) return refuse(LEVEL_TOO_LOW)
    const cost = stepCost(starRow(star + 1)?.consume)
    if (!checkCost(cost, this.bill.makeUp.ticked)) return
    if (!this.ask(Proto_MAP.Card.MsgCardUpStarReq, { uid })) return
    zqx.SoundMgr.playMusicByPath(SOUND)
    this.celebrate('elves_system_elvesStar_pop', { uid, lv: star, type: Grown.star })
    tellSpent(cost.items)
  }
}
