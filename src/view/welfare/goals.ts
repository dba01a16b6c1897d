import { ClaimStatus } from '../../core/kit'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'

export interface Goal {
  cfg: RewardRow
  status: number
}

/** The rows for which the server has a state at the same place; the claimed ones last. */
export function goalsOf(rows: readonly RewardRow[], states: readonly { status: number }[] = []): Goal[] {
  const goals = rows.flatMap((cfg) => {
    const state = states[cfg.key - 1]
    return state ? [{ cfg, status: state.status }] : []
  })
  const isClaimed = ({ status }: Goal) => Number(status === ClaimStatus.claimed)
  return goals.sort((a, b) => isClaimed(a) - isClaimed(b))
}
