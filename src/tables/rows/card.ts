import type { RewardList, TextColumn } from '../columns'

export interface SpeciesRow extends TextColumn<'name' | 'charactername'> {
  /** Its pictures in table `image`. */
  model?: number | string
  /** Its picture in cells. */
  head?: number | string
  hp: number
  phyattack: number
  speattack: number
  phydefense: number
  spedefense: number
  speed: number
  quality: number
  /** The assessment, from 1. */
  assess: number
  /** 1 keeps it out of the index. */
  block?: number
  /** In the collection book: 1 keeps it out, its page, and the sign on its cell. */
  lead?: number
  type?: number
  group?: number
  /** The trainer's degree from which the index shows it. */
  unlock?: number
  maxstar?: number
  maxawaken?: number
  maxrank?: number
  maxevolution?: number
  /** It has a giant form, which takes an evolution first; a super-ancient form. */
  cangiant?: number
  superancient?: number
  /** What it evolves into. */
  cardid?: number[]
  /** Its line of evolution, from the first form on; a list where the line branches. */
  changeway?: (number | number[])[]
  /** Species that count as the same. */
  sameId?: number[]
  /** Elements, 1 to 8: fire, water, leaf, spark, stone, wind, light, night. Rarer ones have no part in `conter`. */
  attribute?: number[]
  /** Its row in the table `image`. */
  image: number
  /** How much it grows, and the group whose eggs it lays. */
  allup?: number
  egg?: number
  /** Its trait by stars, the row of the strength first. */
  character?: (number | number[])[]
  /** What it learns: the row, by level (1) or awakening (4), from when; a fourth number marks a trait. */
  skill?: number[][]
  /** The items that raise its intimacy. */
  loveitem?: number[]
  reborncost?: RewardList
}
