/*
 * Supplies the pages of the collection book: captions for the filters, and the table rows that
 * pass a filter, sorted from the highest quality down. Items are filtered by quality and species
 * by `type`, and in both 0 lets everything through. A table that isn't there gives an empty page.
 */
import { type Caption, worded } from '../../core/kit'
import { Config } from '../../tables'
import { configNumbers } from '../../tables/config_value'

export const ALL: Caption = ['全部', 'All', '전체']
export const CREATURES: Caption = ['精灵', 'Creatures', '정령']
/** By a species' `type`; 0 stands for all. */
export const GROUPS: readonly Caption[] = [ALL, ['陆地', 'Land', '육지'], 1001625, 1001626, 1001627]

/** The books of items, each with the constant that lists its qualities. */
export const ITEM_BOOKS = [
  { name: ['装备', 'Gear', '장비'], table: 'equipment', qualities: 10230 },
  { name: ['特产', 'Delicacies', '특산품'], table: 'specialty', qualities: 10231 },
  { name: ['武器', 'Weapons', '무기'], table: 'weapon', qualities: 10232 },
  { name: ['坐骑', 'Rides', '탈것'], table: 'mount', qualities: 10233 },
  { name: ['首饰', 'Jewels', '장신구'], table: 'jewely', qualities: 10234 },
] as const
export type ItemBook = (typeof ITEM_BOOKS)[number]

const FIRST_QUALITY = 1001541
const QUALITIES = [0, 1, 2, 3, 4, 5, 6]

/**
 * Quality 1 reads text 1001541 and quality 3 reads 1001541 + 3 - 1 = 1001543.
 */
export const qualityName = (quality: number) => worded(quality ? FIRST_QUALITY + quality - 1 : ALL)

/** 0 stands for all; a constant that holds anything but qualities offers only that. */
export function qualitiesOf(book: ItemBook): number[] {
  // One value outside 0 to 6 rejects the whole list, so [0, 3, 9] gives [0].
  const listed = configNumbers(book.qualities)
  return listed.every((quality) => QUALITIES.includes(quality)) ? listed : [0]
}

/**
 * A row without a quality counts as 0 and sorts last; rows of equal quality keep the order of
 * their ids.
 */
const bestFirst = (rows: Record<number, { quality?: number }>) =>
  Object.entries(rows)
    .map(([id, { quality = 0 }]) => ({ id: Number(id), quality }))
    .sort((a, b) => b.quality - a.quality)

export const itemsOf = ({ table }: ItemBook, wanted: number) =>
  bestFirst(Config(table) ?? {}).filter(({ quality }) => !wanted || quality === wanted)

export function speciesOf(group: number) {
  const cards = Config('card') ?? {}
  // Cards with `lead` set are left out of every group, even of the one for all.
  return bestFirst(cards).filter(({ id }) => !cards[id]?.lead && (!group || cards[id]?.type === group))
}
