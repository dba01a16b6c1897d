/*
 * Gives a player a ready-made set of twelve pets in different states, along with goods to raise
 * and reroll them. Each row goes through newPet and adopt like any other pet. Calling it again
 * adds the whole set once more.
 */
import { DAY, HOUR } from '../../clock'
import type { Player } from '../../player'
import { rewards } from '../../rewards'
import { giveAll } from '../item/goods'
import { adopt } from './house'
import { FIRST_PET } from './kinds'
import { BISCUIT, RIBBON } from './levels'
import { type Grown, newPet } from './pets'
import { SOAP } from './wash'

/** By the kind's place. The first is ready to advance, the third is sick, the fourth dirty. */
const PETS: [kind: number, grown: Grown, cleanFor?: number][] = [
  [0, { level: 10, aptitude: 2, halos: 2, intimacy: 3 }],
  [1, { level: 19, aptitude: 3, halos: 4, intimacy: 4 }],
  [2, { level: 7, aptitude: 2, halos: 2, intimacy: 2, health: -HOUR }],
  [3, { level: 3, aptitude: 1, health: DAY }, -HOUR],
  [5, { level: 12, aptitude: 4, halos: 3, intimacy: 3 }],
  [6, { level: 4, aptitude: 2, halos: 2 }],
  [0, { aptitude: 1 }],
  [13, { level: 2, aptitude: 3, halos: 2 }],
  [0, { aptitude: 1, halos: 2 }],
  [16, { level: 5, aptitude: 1 }],
  [0, { aptitude: 2 }],
  [0, { level: 2, aptitude: 3, halos: 3 }],
]

export function veteran(player: Player) {
  // The kind counts from FIRST_PET, so 13 is pet 9014, the Red Chirrup. A negative time, as in
  // -HOUR, puts the end of health or cleanness an hour back.
  for (const [kind, grown, cleanFor = DAY] of PETS)
    adopt(player, newPet(FIRST_PET + kind, grown), { cleanFor })
  giveAll(player, rewards([BISCUIT, 240], [RIBBON, 30], [SOAP, 40]))
}
