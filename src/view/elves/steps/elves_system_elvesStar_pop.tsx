import { Awakenings, type Caption, Moment, Stars, worded } from '../../../core/kit'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { isBranchStep } from '../evolution/evolution_rules'
import { subjectOf } from './subject'
import { Triumph } from './triumph'

export const layout = (
  <Triumph>
    <Stars name="stars" size={84} hidden />
    <Awakenings name="pips" size={110} hidden />
  </Triumph>
)

export const Grown = { star: 0, awakening: 1, evolution: 2 } as const

const TITLES: readonly Caption[] = [
  ['升星成功', 'A new star!', '새로운 별!'],
  ['觉醒成功', 'Awakened!', '각성 성공'],
  ['进化成功', 'Evolved!', '진화 성공'],
]
const BURST = 10003
const CHANGE = 10024
/** Seconds until the new star or pip comes. */
const ADD_AFTER = 0.5

interface StepTaken {
  uid: number
  type: (typeof Grown)[keyof typeof Grown]
  /** Stars, awakenings or evolutions before the step. */
  lv: number
  /** Of an evolution: its branch, from 0, and the species before it. */
  direction?: number
  cardId?: number
}

/** Shows a creature getting a star, awakening or evolving. The store may be a step ahead of it. */
export class elves_system_elvesStar_pop extends view_base {
  private step: StepTaken = { uid: 0, type: Grown.star, lv: 0 }
  private readonly moment = this.part('moment', Moment)

  override initData(step: StepTaken): void {
    this.step = step
  }

  override initWidget(): void {
    const { uid, type, lv, cardId = subjectOf(uid)?.creature.id ?? 0 } = this.step
    this.write('txtTitle', worded(TITLES[type]))
    this.part('ndAnim').addChild(zqx.ResMgr.createAnimById(type === Grown.evolution ? CHANGE : BURST, 1))
    if (type === Grown.evolution) return this.evolve(cardId)
    this.moment.show(cardId)
    const marks = type === Grown.star ? this.part('stars', Stars) : this.part('pips', Awakenings)
    marks.node.active = true
    marks.show(lv)
    this.delayFunction(() => marks.show(lv + 1), ADD_AFTER)
  }

  private evolve(from: number): void {
    const { lv, direction = 0 } = this.step
    const card = Config('card')?.[from]
    const into = (card && isBranchStep(card, lv) && card.cardid?.[direction]) || undefined
    if (into && into !== from) this.moment.evolve(from, into)
    else this.moment.show(from, into || lv < 0 ? '' : `+${lv + 1}`)
  }
}
