import { assistConditions, assistMembers, assistSlotOf } from '../../code_base/assist'

/** What the assist team adds to the attributes of all others. */
export function getCheerTeamPos(): [attribute: number, amount: number][] {
  const sums = new Map<number, number>()
  for (const member of assistMembers()) {
    for (const { attribute, rate, met } of assistConditions(assistSlotOf(member), member)) {
      const own = member.attrList.find(({ type }) => type === attribute)
      if (own && met) sums.set(attribute, (sums.get(attribute) ?? 0) + ((own.value ?? 0) * rate) / 10000)
    }
  }
  return [...sums]
}
