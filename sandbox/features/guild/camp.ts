import { campPlaces } from '../../art/world/camp'
import type { Tables } from '../../tables'
import { scene } from '../map/maps'
import type { People } from '../map/npcs'

export const CAMP = 30001

export const tables: Tables = {
  map: {
    [CAMP]: { ...scene(301, ['公会营地', 'Guild Camp', '길드 야영지'], 'camp'), ground: 'autumn-2' },
  },
}

export const people: People = {
  19: {
    scene: CAMP,
    name: ['秘境之门', 'To the guild wilds', '길드 비경으로'],
    figure: '',
    at: campPlaces.gate,
    leadsTo: 30002,
  },
}
