import type { PetTalentRow } from './pettalent'

export type PetHaloRow = PetTalentRow
