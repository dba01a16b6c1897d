/*
 * Gives each species a fragment item and turns enough fragments into the creature. The item table,
 * the bag, the shop shelf and the composing request all use the same conversion between species
 * and fragment, so they agree on the ids without a list of them.
 */
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { card } from '../elves/species'
import { bags } from '../item/bag'
import { charge, type Goods, give, reward, stackedIn } from '../item/goods'
import { about, item } from '../item/items'
import type { Wares } from '../shop/mall'
import { type Line, shelf } from '../shop/shelves'

const FIRST = 911601
/**
 * The place in this list makes the fragment's id. JavaScript lists whole-number keys in ascending
 * order, so a species added with a lower id shifts the fragments of those after it.
 */
const SPECIES = Object.keys(card).map(Number)

export const fragmentOf = (species: number) => FIRST + SPECIES.indexOf(species)
/**
 * Ids outside the range give undefined, as does the 0 of a missing id; the bag and `when` rely on
 * this to tell fragments from other things.
 */
const speciesOf = (fragment = 0) => SPECIES[fragment - FIRST]
const neededFor = (species: number) => 10 * card[species]!.quality

export const tables: Tables = {
  item: Object.fromEntries(
    SPECIES.map((species) => {
      const { name, quality, head } = card[species]!
      const needed = neededFor(species)
      return [
        fragmentOf(species),
        item('CHIP', quality, head, ['', '', ''], {
          name: words(`${name.zh}碎片`, `${name.en} fragment`, `${name.kr} 조각`),
          ...about(
            `集齐${needed}个可在图鉴中合成精灵。`,
            `Collect ${needed}, then combine them in your codex to win the creature.`,
            `${needed}개를 모으면 도감에서 정령을 합성할 수 있습니다.`,
          ),
          effecttype: 'CARDCHIP',
          effectvalue: [needed, species],
        }),
      ]
    }),
  ),
}

export const goods: Goods = { fragment: stackedIn(bags.chipBag, (id) => !!speciesOf(id)) }

const STORE = 1

export const wares: Wares = shelf(
  STORE,
  9116011,
  [1012, 1023, 1074, 1042].map(
    (species): Line => [fragmentOf(species), 5, DIAMONDS, 25 * card[species]!.quality],
  ),
)

/** Enough for the Lampfox that its first set lacks. */
export function veteran(player: Player) {
  for (const [species, count] of [
    [1012, 36],
    [1023, 22],
    [1074, 8],
    [1042, 15],
  ] as const)
    give(player, fragmentOf(species), count)
}

/** Has composed that one. */
export const caughtUp = (player: Player) => void charge(player, rewards([fragmentOf(1012), neededFor(1012)]))

export const messages: Handlers = {
  'Bag.MsgComposeReq': {
    when: ({ formulaId }) => !!speciesOf(formulaId),
    answer(player, { formulaId = 0, count = 1 }) {
      const species = speciesOf(formulaId)!
      // The price is that of one creature, 30 fragments at quality 3, with the count handed over
      // beside it. If the charge fails, no creature is given.
      if (!charge(player, rewards([formulaId, neededFor(species)]), count)) return
      reward(player, rewards([species, count]))
      player.send('Bag.MsgComposeRsp', { result: true })
    },
  },
}
