import { type Tables, words } from '../../tables'

export const FIRST_PET = 9001
const FIRST_ANIMATION = 11601

/** One pet of each type, with the name of its picture. */
const PETS: [picture: string, zh: string, en: string, kr: string][] = [
  ['17', '团团', 'Puffet', '몽실이'],
  ['75', '啾啾', 'Chirrup', '짹짹이'],
  ['21', '泡泡', 'Bobble', '방울이'],
  ['12', '豆豆', 'Nibbin', '콩이'],
  ['9', '绒绒', 'Tuftle', '보송이'],
  ['304', '点点', 'Speckle', '점박이'],
]

export const tables: Tables = {
  pet: Object.fromEntries(
    PETS.map(([, ...name], i) => [
      FIRST_PET + i,
      { name: words(...name), type: i + 1, batanimapathid: FIRST_ANIMATION + i },
    ]),
  ),
  animpath: Object.fromEntries(
    PETS.map(([picture], i) => [FIRST_ANIMATION + i, { type: 1, path: `pet/${picture}` }]),
  ),
}
