import { TextColor } from '../../entity/monster/tint'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'

const SAME_FORMATION = 1002223
const DAMAGE = 1002224
const PetText = { even: 1003807, weaker: 1003808, stronger: 1003809, rivals: 1003812 } as const
/** A pet's bonus that changes nothing. */
const NEUTRAL = 10000

export interface Verdict {
  caption: string
  color: number
}

/** The text may have a place for the change. */
function damage(change: string): string {
  const words = text(DAMAGE, change)
  return words.includes(change) ? words : words + change
}

/** How the player's formation and the other fare against each other; nothing unless both are known. */
export function formationVerdicts(ownId = 0, otherId = 0): [own: Verdict, other: Verdict] | undefined {
  const [own, other] = [ownId, otherId].map((id) => Config('emconter')?.[id])
  if (!own || !other) return undefined
  const even = { caption: text(SAME_FORMATION), color: TextColor.plain }
  if (ownId === otherId) return [even, even]
  const gain = (amount = 0) => ({ caption: damage(`+${amount / 100}%`), color: TextColor.green })
  const loss = (amount = 0) => ({ caption: damage(`-${amount / 100}%`), color: TextColor.red })
  return own.counter?.includes(otherId)
    ? [gain(own.counteradd), loss(other.counterred)]
    : [loss(own.counterred), gain(other.counteradd)]
}

function petBonus(attacker: number, defender: number): number {
  const types = [attacker, defender].map((id) => Config('pet')?.[id]?.type)
  const rows = Object.values(Config('petconter') ?? {})
  return rows.find((row) => row.attacktype === types[0] && row.defencetype === types[1])?.damageadd ?? NEUTRAL
}

/** How a pet fares against the other side's, if that has one. */
export function petVerdict(pet: number, other: number | undefined): Verdict {
  const [own, its] = other ? [petBonus(pet, other), petBonus(other, pet)] : [NEUTRAL, NEUTRAL]
  const say = (id: number, color: number) => ({ caption: text(id), color })
  if (own > NEUTRAL)
    return its > NEUTRAL ? say(PetText.rivals, TextColor.plain) : say(PetText.stronger, TextColor.green)
  if (its > NEUTRAL) return say(PetText.weaker, TextColor.red)
  return own === NEUTRAL && its === NEUTRAL
    ? say(PetText.even, TextColor.plain)
    : { caption: '', color: TextColor.plain }
}
