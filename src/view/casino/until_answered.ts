import type { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import type { Events } from '../../newStore'

/** The guard of a request that goes out again on a new connection, and may be refused there. */
export function untilAnswered(
  owner: BaseComponent,
  answers: keyof Events | (keyof Events)[],
  refused: () => void,
): Pending {
  const guard: Pending = new Pending(owner, answers, (how) => {
    if (how === 'refused') refused()
    if (how === 'reconnected') guard.begin()
  })
  return guard
}
