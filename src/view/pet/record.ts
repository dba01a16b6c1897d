import { type StatValue, spoken } from '../../core/kit'
import { globals } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { aptitudeOf, type Pet, PetGrowth, petGrowth, petLevel } from '../../rules/pet'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

const LEVEL = 1002390
const TYPES = 1002396
const APTITUDES = 1002403
const HP = 1002418

export const allPets = (): readonly Pet[] => zqx.NewStore.getData('bagInfo').petBag ?? []
export const petOf = (uid: number | undefined) => allPets().find((pet) => pet.uid === uid)

export const isSick = (pet: Pet) => zqx.CodeBase.getServTime() > petGrowth(pet, PetGrowth.health).exp

export function petName({ id }: Pet): string {
  const row = Config('pet')?.[id]
  if (!row) console.error(`There is no pet of the kind ${id}.`)
  return row ? zqx.CodeBase.getConfigRealStr(row, 'name') : ''
}

export const petQuality = ({ id }: Pet) => Config('item')?.[id]?.quality ?? 1
export const petType = ({ id }: Pet) => Config('pet')?.[id]?.type
export const petHeadPath = (kind: number | string) => `${globals.ResNetPath}pet/head/${kind}`
export const levelRow = (pet: Pet, ahead = 0) => Config('petlevel')?.[petLevel(pet) + ahead]

export const levelLine = (pet: Pet) => text(LEVEL, petLevel(pet))
export const typeName = (type: number) => text(TYPES + type - 1)
export const aptitudeName = (aptitude: number) => (aptitude ? text(APTITUDES + aptitude - 1) : '')
export const aptitudeLine = (pet: Pet) =>
  spoken(['资质：', 'Aptitude: ', '자질: ']) + aptitudeName(aptitudeOf(pet))

/** The tile of a pet's HP; the number is that of the tile. */
export const hpTile = (value = 0): StatValue => ({ name: text(HP, '').trim(), icon: 'stat-health', value })

/** HP and aptitude, for a `StatGrid`. */
export const petStats = (pet: Pet): StatValue[] => [
  hpTile(levelRow(pet)?.hp),
  { name: spoken(['资质', 'Aptitude', '자질']), icon: 'icon-rank', value: aptitudeName(aptitudeOf(pet)) },
]
