import type { TextColumn } from '../columns'
import type { PetHaloRow } from './pethalo'

/** Its `name` has room for the talent's strength; `name1` is its title in the catalogue. */
export interface PetTalentRow extends PetHaloRow, TextColumn<'name1'> {}
