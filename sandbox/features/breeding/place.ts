import { landOf } from '../../art/world/lands'
import type { Tables } from '../../tables'
import { button, level, NOWHERE, petHouse } from '../main/button'
import { scene } from '../map/maps'
import type { People } from '../map/npcs'

export const BREEDING_HOUSE = 16002
const CITY = 20001
const LAND = 'nursery-1'

const { folk, gate } = landOf(LAND).places

export const tables: Tables = {
  map: { [BREEDING_HOUSE]: scene(171, ['饲育屋', 'Breeding room', '사육장'], LAND) },
  buttonsort: {
    1140: button(NOWHERE, 0, 'egg-3', ['饲育屋', 'Breeding room', '사육장'], level(25)),
    1143: button(NOWHERE, 0, 'seed', ['饲育屋扩建', 'Room upgrades', '사육장 증축'], petHouse(1), 221),
    1144: button(NOWHERE, 0, 'egg-7', ['寄养', 'Day care', '위탁'], petHouse(1), 222),
    1145: button(NOWHERE, 0, 'paw-7', ['宠物房', 'Pet room', '펫 룸'], petHouse(1), 223),
  },
}

export const people: People = {
  1011001: {
    scene: BREEDING_HOUSE,
    name: ['饲育屋 ${str0}级', 'Keeper Olive · Lv.${str0}', '관리인 올리브 Lv.${str0}'],
    figure: 'f22',
    at: folk.keeper!,
    way: 221,
    button: 1143,
  },
  1011002: {
    scene: BREEDING_HOUSE,
    name: ['寄养员雨果', 'Hugo’s day care', '위탁 담당 휴고'],
    figure: 'm26',
    at: folk.matchmaker!,
    way: 222,
    button: 1144,
  },
  1011003: {
    scene: BREEDING_HOUSE,
    name: ['宠物保姆波比', 'Poppy’s pet room', '펫 돌보미 포피'],
    figure: 'f30',
    at: folk.nanny!,
    way: 223,
    button: 1145,
  },
  1011004: {
    scene: BREEDING_HOUSE,
    name: ['回城', 'To the city', '마을로'],
    figure: '',
    at: gate,
    leadsTo: CITY,
  },
}
