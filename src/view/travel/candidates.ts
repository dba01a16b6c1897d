import { factsOf } from '../../core/kit'
import { creatureOf } from '../../mgrs/code_base/creatures'
import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'
import { agency, TRAVELLING } from './agency'

export interface Candidate {
  item: BaseType.CardInfo
  /** Of its battle team, else 0. */
  teamId: number
  rest: number
}

function merits(creature: BaseType.CardInfo): number[] {
  const facts = factsOf(creature)
  return [facts?.level ?? 0, facts?.card.quality ?? 0, facts?.card.allup ?? 0, creature.id]
}

function bestFirst(a: BaseType.CardInfo, b: BaseType.CardInfo): number {
  const ofA = merits(a)
  return (
    merits(b)
      .map((merit, at) => merit - ofA[at]!)
      .find(Boolean) ?? 0
  )
}

/** Who is at home: the teams, then the best of the others, and last those who rest. */
export function candidates(): Candidate[] {
  const { cardBag = [] } = zqx.NewStore.getData('bagInfo')
  const { getTeamTravelFunc, getTeamTravelFollow } = zqx.CodeBase
  const idle = cardBag.filter(({ enter }) => !enter).sort(bestFirst)
  return [...getTeamTravelFunc(), ...getTeamTravelFollow(), ...idle.map((cfg) => ({ cfg, teamId: 0 }))]
    .flatMap(({ cfg, teamId }) => {
      const { status, rest = 0 } =
        agency().velkariStatus?.find(({ velkariUid }) => velkariUid === cfg.uid) ?? {}
      return status === TRAVELLING ? [] : { item: creatureOf(cfg.uid) ?? cfg, teamId, rest }
    })
    .sort((a, b) => a.rest - b.rest)
}
