import { levelSkill } from '../../sandbox/features/battle/skills'
import { type Cue, elementOf, type Team } from '../../sandbox/features/battle/teams'

export const FOX = 1011
export const FISH = 1021
export const LEEK = 1031

const PLACES = [2, 1, 3]

/**
 * A team with stats of its own, so that no balancing reaches the tests. The mightier is faster, and of two equals the
 * first; equals fell each other in about five blows. Nobody has luck in the first turns.
 */
export function troop(species: number[], might: number, { boss = false } = {}): Team {
  const [attack, defence] = [10 * might, 10 * might]
  const fighters = species.map((id, i) => {
    const [strike, bolt] = [levelSkill(elementOf(id), 1), levelSkill(elementOf(id), 2)]
    const cues = new Array<Cue>(3).fill([strike, PLACES[0]!])
    const stats = { maxHp: 20 * might, attack, magic: attack, defence, ward: defence, speed: might }
    return {
      species: id,
      pos: PLACES[i]!,
      ...stats,
      sex: 1,
      skills: [strike, bolt],
      traits: [],
      cues,
      boss: boss && !i,
    }
  })
  return { fighters, formation: 1 }
}
