import { expect } from 'vitest'
import type { Node } from '#engine'
import { recordsOf, servedTables } from '../../sandbox/features/elves/stats'
import { lineupOf } from '../../sandbox/features/formation/teams'
import { bags } from '../../sandbox/features/item/bag'
import { held } from '../../sandbox/features/item/goods'
import { Stat } from '../../src/core/kit'
import { bonusesOf } from '../../src/rules/stat_bonuses'
import { growthValues } from '../../src/rules/stats'
import { member } from '../elves/steps'
import { nodeOf, player, type Target, texts } from '../play'

export type Numbers = Record<string, number>

const NAMES = [
  'HP',
  'Attack',
  'Magic',
  'Defence',
  'Ward',
  'Speed',
  'Accuracy',
  'Dodge',
  'Crit',
  '',
  '',
  'Damage boost',
]
const CURRENCIES = Array.from({ length: 20 }, (_, at) => at + 1)

/** All that the player has, by id, also what is worn. */
export function purse(): Numbers {
  const all: Numbers = {}
  for (const id of CURRENCIES) all[id] = held(player, id)
  for (const { id, count } of Object.values(bags).flatMap((bag) => bag.of(player)))
    all[id] = (all[id] ?? 0) + count
  return all
}

/** What one of them has more of than the other. */
export function beyond(more: Numbers, less: Numbers): Numbers {
  const parts = Object.entries(more).map(([id, count]) => [id, count - (less[id] ?? 0)] as const)
  return Object.fromEntries(parts.filter(([, count]) => count > 0))
}

/** The last number of a text such as "310/25", "(+12%)" or "-5". */
export function numberIn(text = ''): number {
  const [, digits, thousands] = /(-?\d[\d.]*)(K?)\D*$/.exec(text) ?? []
  return Number(digits) * (thousands ? 1000 : 1)
}

/** The price that stands there. */
export const priceAt = (target: Target) =>
  numberIn(texts(target).find((text) => /^([\d.]+[KM]? ?\/ ?)?[\d.]+K?$/.test(text)))

const statsBelow = (node: Node): Node[] =>
  node.getComponent(Stat) ? [node] : node.children.filter(({ active }) => active).flatMap(statsBelow)

const tilesOf = (target: Target) => statsBelow(nodeOf(target)).map((tile) => texts(tile))

/** What the tiles there say that each attribute becomes; those that stay are left out. */
export const tiles = (target: Target): Numbers =>
  Object.fromEntries(
    tilesOf(target).flatMap(([name = '', value, next]) => {
      if (!next) return []
      return [[name, /^\(?[+-]/.test(next) ? numberIn(value) + numberIn(next) : numberIn(next)]]
    }),
  )

/** What they say now. */
export const shownNow = (target: Target): Numbers =>
  Object.fromEntries(tilesOf(target).map(([name = '', value]) => [name, numberIn(value)]))

/** The attributes of a creature of the first team, as the world has them. */
export const attributes = (slot: number): Numbers =>
  Object.fromEntries(
    member(slot).attrList.map(({ value = 0 }, at) => [NAMES[at], at === 11 ? value / 100 : value]),
  )

/** By how much its percentages raise each of its attributes. */
function rates(slot: number) {
  const [creature, records] = [member(slot), recordsOf(player)]
  const store = (key: keyof typeof records) => records[key] ?? {}
  const place = lineupOf(player)!.stand.indexOf(creature.uid) + 1
  const basis = { tables: servedTables, store, creature, growth: growthValues(creature), place, assist: [] }
  const shares = bonusesOf(basis as never).filter(([, , flag]) => flag)
  return (name: string) =>
    shares.reduce((sum, [type, value]) => sum + (NAMES[type - 1] === name ? value / 10000 : 0), 1)
}

/** What a creature's attributes become with these "+12" and "+5%" on top; a rounding may come between. */
export function withBonuses(
  slot: number,
  bonuses: readonly (readonly [name: string, bonus: string])[],
  now = attributes(slot),
) {
  const rate = rates(slot)
  const sums = new Map<string, [flat: number, share: number]>()
  for (const [name, bonus] of bonuses) {
    const [flat, share] = sums.get(name) ?? [0, 0]
    const more = numberIn(bonus)
    sums.set(name, bonus.endsWith('%') ? [flat, share + more / 100] : [flat + more, share])
  }
  const after = [...sums].map(([name, [flat, share]]) => {
    const whole = (now[name]! / rate(name) + flat) * (rate(name) + share)
    return [name, expect.closeTo(whole, -0.5)]
  })
  return Object.fromEntries(after) as object
}

/** The bonuses that a line tells of, such as "2  Defence: +9%  Speed: -3%". */
export const bonusesSaid = (line: string) =>
  [...line.matchAll(/(\w+):? ([+-][\d.]+%?)/g)].map(([, name = '', bonus = '']) => [name, bonus] as const)

/** The bonuses that tiles tell of: name and value. */
export const bonusesIn = (target: Target) =>
  tilesOf(target).map(([name = '', value = '']) => [name.replace(/ bonus$/, ''), value] as const)

/** The same, each with what is to come on top in place of the value. */
export const risesIn = (target: Target) =>
  tilesOf(target).flatMap(([name = '', value, next = '']) => {
    if (!next) return []
    const more = /^\(/.test(next) ? next.replace(/[()]/g, '') : `+${numberIn(next) - numberIn(value)}`
    return [[name, more] as const]
  })
