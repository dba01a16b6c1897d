import { Position } from '../../../mgrs/code_base/guild'
import { NO_RIGHT } from '../guild_facts'
import { Move, Raise } from '../questions/question'

const LOWEST_ALREADY = 1002757

/** What somebody in one position may do to somebody in another: the text that says why not, or how it is asked. */
export function judge(move: number, own: number, other: number): { refusal: number } | { btnType?: number } {
  if (move === Move.up) {
    if (own === Position.leader && other === Position.deputy) return { btnType: Raise.handOver }
    return other - 1 <= own ? { refusal: NO_RIGHT } : { btnType: Raise.promote }
  }
  if (other <= own) return { refusal: NO_RIGHT }
  return move === Move.down && other >= Position.member ? { refusal: LOWEST_ALREADY } : {}
}
