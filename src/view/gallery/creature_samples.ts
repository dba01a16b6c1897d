/*
 * Makes up to twelve sample creatures; by position, power falls from 18920 in steps of 900, and
 * stars run 4, 7, 10, 2.
 */
import { Growth } from '../../mgrs/code_base/creatures'

const SPECIES = [1013, 1022, 1033, 1041, 1052, 1063, 1072, 1083, 1091, 1101, 1111, 1121]

/** So many creatures of the stand-in world. */
export const someCreatures = (length: number) =>
  SPECIES.slice(0, length).map((id, at) => ({
    id,
    sex: 1 + (at % 2),
    power: 18920 - 900 * at,
    cultureAttr: [
      { type: Growth.LEVEL, value: 42 - 2 * at },
      { type: Growth.STAR, value: (4 + 3 * at) % 11 },
    ],
  }))
