/*
 * Puts a pet into a team or takes it out again. One request does both: naming the pet that is
 * already there removes it. seat changes the teams and works out each touched pet's enter and
 * team, then the handler pushes those pets and regroups the teams.
 */
import { PetGrowth, petGrowth } from '../../../src/rules/pet'
import { now } from '../../clock'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import { regroup } from '../elves/roster'
import { type Lineup, lineupOf, lineupsOf, TeamType } from '../formation/teams'
import type { Entry } from '../item/bag'
import { petBag } from './pets'

const SICK = refusal('宠物生病了', 'This pet is sick', '펫이 아픕니다')

const teamsWith = (player: Player, { uid }: Entry) => lineupsOf(player).filter(({ pet }) => pet?.uid === uid)

/** Gives a team a pet or none, without a word; the pet leaves its other team of that type. Tells what has changed. */
function seat(player: Player, lineup: Lineup, pet?: Entry) {
  const left = pet ? teamsWith(player, pet).filter(({ teamType }) => teamType === lineup.teamType) : []
  // Gathered before the teams change, because the pet being replaced can only be found while the
  // lineup still holds it.
  const pets = petBag.of(player).filter((each) => each === pet || each.uid === lineup.pet?.uid)
  for (const other of left) other.pet = undefined
  lineup.pet = pet
  for (const each of pets) {
    const teams = teamsWith(player, each)
    // One place for each value of TeamType, holding the number of the team the pet is in, or 0 for
    // none.
    const index = Object.values(TeamType).map(
      (type) => teams.find(({ teamType }) => teamType === type)?.index ?? 0,
    )
    // Releasing pets relies on enter, so it must be set anew for the pet that leaves as well.
    Object.assign(each, { enter: teams.length > 0, team: { index, pos: [] } })
  }
  return { pets, lineups: [...left, lineup] }
}

export const messages: Handlers = {
  'CardTeam.MsgReplacePetReq'(player, { teamType, index, uid }) {
    if (index === 0) return
    const pet = petBag.find(player, uid)
    const lineup = lineupOf(player, teamType, index)
    if (!pet || !lineup) return player.refuse()
    const joins = lineup.pet?.uid !== uid
    // The health entry's exp is the time it runs out. Only joining is barred, so a sick pet can
    // still be taken out.
    if (joins && now() > petGrowth(pet, PetGrowth.health).exp) return player.refuse(SICK)
    const { pets, lineups } = seat(player, lineup, joins ? pet : undefined)
    petBag.together(player, () => {
      for (const each of pets) petBag.changed(player, each)
    })
    for (const each of lineups) regroup(player, each)
  },
}
