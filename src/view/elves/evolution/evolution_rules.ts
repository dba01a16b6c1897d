import { Growth, growthOf } from '../../../mgrs/code_base/creatures'
import { Config } from '../../../tables'
import { configList, configNumber } from '../../../tables/config_value'
import type { SpeciesRow } from '../../../tables/rows/card'
import { zqx } from '../../../zqx'
import { BASIC_STATS, Step, type Subject } from '../steps/subject'

/** The sub-tabs of the evolution tab. */
export const Form = { evolution: 0, giant: 1, ancient: 2 } as const

declare module '../../../newStore' {
  interface DesignEvents {
    /** The lower half shows this sub-tab. */
    elvesEvolutionBtnType: number
    /** The upper half shows this branch, from 0. */
    selectEvolutionWay: number
  }
}

const stepsTaken = ({ maxevolution = 0 }: SpeciesRow, count: number) => count >= maxevolution

/** After so many evolutions the next one makes it another species. */
export const isBranchStep = (card: SpeciesRow, count: number) => stepsTaken(card, count) && !!card.cardid?.[0]

/** The species that its next evolution leads to by a branch, from 0; nothing for a step within its own. */
export const successorOf = ({ card, grown }: Subject, branch: number) =>
  (isBranchStep(card, grown(Growth.EVOLUTION)) && card.cardid?.[branch]) || undefined

export const isComplete = ({ card, grown }: Subject) =>
  stepsTaken(card, grown(Growth.EVOLUTION)) && !card.cardid?.[0]

/** The evolutions that fill the bar, and open the giant form. */
export const evolutionGoal = ({ maxevolution = 0 }: SpeciesRow) => Math.max(1, maxevolution)

export const evolutionRow = ({ creature, grown }: Subject) =>
  Object.values(Config('cardevolution') ?? {}).findLast(
    ({ cardid, lv }) => cardid === creature.id && lv === grown(Growth.EVOLUTION),
  )

const GIANT_CAP = 10312

/** The direction, 0 for none, with the present level and the next. Taking a direction leads to level 0. */
export function giantOf({ creature }: Pick<Subject, 'creature'>) {
  const { value: direction, exp: level } = growthOf(creature, Growth.GIANT)
  const next = direction ? level + 1 : 0
  const cap = configNumber(GIANT_CAP)
  return { direction, level, next, cap, atTop: next > cap }
}

export const giantRow = (direction: number, level: number) =>
  Object.values(Config('cardgiant') ?? {}).find(({ type, lv }) => type === direction && lv === level)

export const ANCIENT_SKILL = 70001

/** What leads to the next super-ancient level; nothing at the top, after which no row comes. */
export function ancientRow({ grown }: Subject) {
  const level = grown(Growth.ANCIENT)
  const { [level]: row, [level + 1]: next } = Config('superancient') ?? {}
  return row?.cardnum === undefined || !next ? undefined : { cardnum: row.cardnum, consume: row.consume }
}

/** By sub-tab. */
const FORMS = [
  { step: Step.evolution, atTop: isComplete },
  { step: Step.giant, atTop: (subject: Subject) => giantOf(subject).atTop },
  { step: Step.ancient, atTop: (subject: Subject) => !ancientRow(subject) },
]

export const isAtTop = (subject: Subject, form: number) => FORMS[form]?.atTop(subject) ?? true

/** For each attribute, what a point of it adds to the power, and what it adds by itself. */
const POWER_WEIGHTS = 10165
const POWER_BASES = 10384

/** After the next step of a form; `into` is the species that it leads to. */
export function powerAfter({ uid, creature }: Subject, form: number, into?: number): number {
  const [weights, bases] = [configList(POWER_WEIGHTS), configList(POWER_BASES)]
  const parts = creature.attrList.map(({ value = 0 }, at) => {
    const after =
      at < BASIC_STATS ? zqx.CodeBase.getUpLevelFunc(uid, FORMS[form]?.step ?? -1, at, into) : value
    return after * (Number(weights[at]) || 0) + (Number(bases[at]) || 0)
  })
  return Math.floor(parts.reduce((sum, part) => sum + part, 0))
}
