import { type Pet, PetGrowth } from '../../rules/pet'
import { isSick } from './record'

/** The team that the pets were opened for. */
export interface Placing {
  /** 0 for the battle teams, else the team type of a mode. */
  type: number
  /** The mode's team, from 0. */
  teamCount: number
}

export const BATTLE_TEAMS = 1

/** A pet whose health is unknown looks sick, but is let in. */
export const isUnfit = (pet: Pet) =>
  pet.cultureAttr.some(({ type }) => type === PetGrowth.health) && isSick(pet)
