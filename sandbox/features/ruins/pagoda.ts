/*
 * Plays a game of pairs with sixteen cards. A battle request spends an attempt and lays a fresh
 * table; each accepted flip then counts as a step until the map is empty and finish pays by the
 * number of steps.
 */
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { state } from '../../player'
import { useCount } from '../item/counts'
import { finish, PAGODA } from './ruins'

const PAIRS = 8

interface Table {
  /** The pair of each card that is still there, by its position. */
  cards: Map<number, number>
  /** The position of the card that waits for a second; 0 for none. */
  open: number
  steps: number
}

const tableOf = state((): Table => ({ cards: new Map(), open: 0, steps: 0 }))

export const messages: Handlers = {
  'AncientRuins.MsgTowerBattleReq'(player) {
    if (!useCount(player, PAGODA.count)) return
    const pairs = dice.shuffled(Array.from({ length: 2 * PAIRS }, (_, at) => 1 + (at % PAIRS)))
    const cards = new Map(pairs.map((pair, at) => [at + 1, pair]))
    Object.assign(tableOf(player), { cards, open: 0, steps: 0 })
    const gridInfo = [...cards].map(([pos, gridId]) => ({ gridId, pos }))
    player.send('AncientRuins.MsgTowerBattleRsp', { result: true, gridInfo })
  },

  'AncientRuins.MsgFlopGridReq'(player, { pos }) {
    const table = tableOf(player)
    const { cards, open } = table
    const flop = cards.get(pos)
    // The open card can't be its own partner, and cards that left the table can't be turned.
    if (!flop || pos === open) return player.refuse()
    const steps = ++table.steps
    // With no card open this looks up position 0, which holds none, so a first card never matches.
    const result = cards.get(open) === flop
    if (result) for (const each of [open, pos]) cards.delete(each)
    table.open = open ? 0 : pos
    if (!cards.size) finish(player, PAGODA, steps)
    player.send('AncientRuins.MsgFlopGridRsp', { flop, steps, result, isFinish: !cards.size })
  },
}
