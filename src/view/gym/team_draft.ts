import { SLOTS } from '../../mgrs/code_base/teams'
import type { BaseType } from '../../protocol'

export type Creature = BaseType.CardInfo

const padded = (uids: readonly number[]) => SLOTS.map((at) => uids[at] ?? 0)

/** A team while it is edited. Its members fill the first slots; the lineup changes `form` in place. */
export class TeamDraft {
  readonly form: { formId: number; stand: number[] }

  /** Without a formation they stand in the first one, and without places in the order of their slots. */
  constructor(
    public members: readonly Creature[],
    form?: BaseType.FormationTeamData,
  ) {
    const stand = form?.stand.some(Boolean) ? form.stand : this.slots
    this.form = { formId: form?.formId || 1, stand: padded(stand) }
  }

  /** The uid in each slot, 0 for none. */
  get slots(): number[] {
    return padded(this.members.map(({ uid }) => uid))
  }

  /** -1 for a creature outside the team. */
  slotOf({ uid }: Creature): number {
    return this.members.findIndex((member) => member.uid === uid)
  }

  /** Slots and spots close up. */
  remove({ uid }: Creature): void {
    this.members = this.members.filter((member) => member.uid !== uid)
    this.form.stand = padded(this.form.stand.filter((other) => other && other !== uid))
  }

  /** It takes slot and spot of whoever is there, or else the first free ones. */
  put(creature: Creature, slot: number): void {
    const leaver = this.members[slot]
    this.members = leaver ? this.members.with(slot, creature) : [...this.members, creature]
    const spot = this.form.stand.indexOf(leaver?.uid ?? 0)
    if (spot >= 0) this.form.stand[spot] = creature.uid
  }
}
