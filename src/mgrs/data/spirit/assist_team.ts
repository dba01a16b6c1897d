import type { BaseType } from '../../../protocol'
import { Config } from '../../../tables'
import { Growth, growthOf, teamsOf } from '../../code_base/creatures'

const ASSIST = 5

/** What a kind of condition looks at; others are always met. */
const measures: Record<number, (creature: BaseType.CardInfo) => number> = {
  1: (creature) => growthOf(creature, Growth.LEVEL).value,
  2: ({ id }) => Config('card')?.[id]?.quality ?? 0,
  3: (creature) => growthOf(creature, Growth.STAR).value,
  4: (creature) => growthOf(creature, Growth.AWAKENING).value,
  5: ({ selfAttr }) => selfAttr.reduce((sum, { value = 0 }) => sum + value, 0),
}

/** What the assist team adds to the attributes of all others. */
export function getCheerTeamPos(): [attribute: number, amount: number][] {
  const sums = new Map<number, number>()
  const members = teamsOf(ASSIST)[0]?.info.filter((member) => member !== undefined) ?? []
  for (const member of members) {
    const place = member.team?.pos[ASSIST - 1] ?? 0
    for (const [kind, threshold, attribute, rate] of Config('spiritHelp')?.[place]?.condition ?? []) {
      const own = member.attrList.find(({ type }) => type === attribute)
      if (!own || (measures[kind] && measures[kind](member) < threshold)) continue
      sums.set(attribute, (sums.get(attribute) ?? 0) + ((own.value ?? 0) * rate) / 10000)
    }
  }
  return [...sums]
}
