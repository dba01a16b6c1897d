/*
 * Provides the names, looks and table rows of robots. Twelve translated names fill `arearankname`,
 * while five plain names make the `robot` rows that the single pool refers to by id. `robotLook`
 * works from the row number: row 1 gets sex 1 and stranger look 35, row 2 gets sex 2 and look 36.
 */
import { rows } from '../../rewards'
import { type Said, type Tables, words } from '../../tables'
import { strangerLook } from '../wardrobe/outfits'

const NAMES: Said[] = [
  ['哨兵阿铜', 'Sentry Copper', '보초 코퍼'],
  ['巡林员苔丝', 'Ranger Tess', '순찰대원 테스'],
  ['学徒塔姆', 'Apprentice Tam', '견습생 탐'],
  ['船长伊内丝', 'Captain Ines', '선장 이네스'],
  ['矿工科宾', 'Miner Corbin', '광부 코빈'],
  ['信使小燕', 'Courier Wren', '전령 렌'],
  ['渔夫老乔', 'Angler Joss', '낚시꾼 조스'],
  ['园丁艾薇', 'Gardener Ivy', '정원사 아이비'],
  ['铁匠布兰', 'Smith Bran', '대장장이 브란'],
  ['观星者露娜', 'Stargazer Luna', '별지기 루나'],
  ['牧羊人科尔', 'Shepherd Cole', '양치기 콜'],
  ['学者奥拉', 'Scholar Orla', '학자 올라'],
]

/** Their rows count from 1. */
export const ROBOT_NAMES = NAMES.length

/** Odd ones are men. None looks like a stroller. */
export const robotLook = (row: number) => ({ sex: 2 - (row % 2), outfit: strangerLook(34 + row) })

const POOLED = ['Bramble', 'Cinder', 'Dusty', 'Ember', 'Fennel']

/**
 * Row ids count from 1, hence the `id - 1` lookups. Robot 5 is Fennel, with head m24, power 2500
 * and level 25.
 */
export const tables: Tables = {
  arearankname: rows(ROBOT_NAMES, (id) => ({ name: words(...NAMES[id - 1]!) })),
  robot: rows(POOLED.length, (id) => ({
    name: POOLED[id - 1]!,
    head: `m${id + 19}`,
    power: 500 * id,
    lv: 5 * id,
  })),
  robotpool: { 1: { robotid: POOLED.map((_, i) => [i + 1, i + 1]) } },
}
