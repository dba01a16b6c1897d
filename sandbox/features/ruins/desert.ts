/*
 * Runs a sliding puzzle of 15 tiles on a 4 by 4 board, from deal to prize. The info request deals,
 * the battle request spends an attempt and starts the clock, and moves are taken until the tiles
 * match GOAL. The board is an array by position from 0, with 0 for the gap, while the messages
 * count positions from 1.
 */
import { now } from '../../clock'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { useCount } from '../item/counts'
import { placeIn } from '../rank/ranks'
import { bestOf, DESERT, finish, puzzleOf } from './ruins'

const SIDE = 4
const GOAL = Array.from({ length: SIDE * SIDE }, (_, at) => (at + 1) % (SIDE * SIDE))
/** Odd, so that no deal is the goal. */
const SHUFFLES = 11
const RISEN = 1

/**
 * Positions 3 and 4 follow each other but lie in different rows, so their distance is 3 + 1 and
 * they don't touch.
 */
const touch = (a: number, b: number) =>
  Math.abs((a % SIDE) - (b % SIDE)) + Math.abs(Math.floor(a / SIDE) - Math.floor(b / SIDE)) === 1

function slide(tiles: number[], at: number) {
  tiles[tiles.indexOf(0)] = tiles[at]!
  tiles[at] = 0
}

/** By slides from the goal: half of all orders can't be solved. */
function deal(): number[] {
  const tiles = [...GOAL]
  let last = -1
  for (let left = SHUFFLES; left > 0; left--) {
    const blank = tiles.indexOf(0)
    slide(tiles, dice.pick([...tiles.keys()].filter((at) => at !== last && touch(at, blank))))
    // The tile just moved lies here now; barring it keeps the next slide from undoing this one.
    last = blank
  }
  return tiles
}

const boardOf = (tiles: number[]) => ({
  blankPos: tiles.indexOf(0) + 1,
  gridInfo: tiles.flatMap((gridId, at) => (gridId ? { gridId, pos: at + 1 } : [])),
})

export const messages: Handlers = {
  'AncientRuins.MsgDesertRuinsInfoReq'(player) {
    const puzzle = puzzleOf(player)
    if (!puzzle.since) puzzle.tiles = deal()
    player.send('AncientRuins.MsgDesertRuinsInfoRsp', {
      ...boardOf(puzzle.tiles),
      bestRecord: bestOf(player, DESERT),
    })
  },

  'AncientRuins.MsgBattleDesertReq'(player) {
    const puzzle = puzzleOf(player)
    if (!puzzle.tiles.length || puzzle.since) return player.refuse()
    if (!useCount(player, DESERT.count)) return
    puzzle.since = now()
    player.send('AncientRuins.MsgBattleDesertRsp', { result: true })
  },

  'AncientRuins.MsgMoveGridReq'(player, { pos }) {
    const puzzle = puzzleOf(player)
    const { tiles, since } = puzzle
    // The gap gives 0 and a position off the board undefined, so both are refused below.
    const [gridId, blank] = [tiles[pos - 1], tiles.indexOf(0)]
    if (!since || !gridId || !touch(pos - 1, blank)) return player.refuse()
    slide(tiles, pos - 1)
    const moved = { ...boardOf(tiles), grid: { gridId, pos: blank + 1 } }
    if (tiles.some((tile, at) => tile !== GOAL[at]))
      return player.send('AncientRuins.MsgMoveGridRsp', { ...moved, result: false })

    // Taken before finish stores the result, or there would be no change of place to see.
    const before = placeIn(DESERT.ranking, player)
    Object.assign(puzzle, { tiles: [], since: undefined })
    // A best of 0 means no game yet, so the shortest time counts as 1.
    finish(player, DESERT, Math.max(1, now() - since))
    const curRanking = placeIn(DESERT.ranking, player)
    player.send('AncientRuins.MsgMoveGridRsp', {
      ...moved,
      result: true,
      bestRecord: bestOf(player, DESERT),
      curRanking,
      rankStatus: curRanking === before ? 0 : RISEN,
    })
  },
}
