/*
 * Generates the guild's fossil, stone and badge tables by formula. Each table is one flat run of
 * rows numbered from 1, in which every ten rows are the levels of one thing. Two helpers split a
 * row number into that thing and its level.
 */
import { onAll, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'

const LEVELS = 10
const PLACES = [1, 2, 3, 4, 5, 6]

/** The three fossils of a suit, 1 to 4. */
const suitPieces = (suit: number) => [1, 2, 3].map((piece) => 9000 + suit * 10 + piece)

/**
 * Row 10 is level 10 of group 0, and row 11 is level 1 of group 1. Subtracting 1 first keeps the
 * tenth row in its own group.
 */
const levelOf = (row: number) => ((row - 1) % LEVELS) + 1
const groupOf = (row: number) => Math.floor((row - 1) / LEVELS)

export const tables: Tables = {
  alliancefossilsuit: rows(4 * LEVELS, (row) => ({
    type: groupOf(row) + 1,
    lv: levelOf(row),
    suit: suitPieces(groupOf(row) + 1),
    attr: onAll(20 * levelOf(row)),
    extraattr: levelOf(row) === LEVELS ? onAll(200, 1) : [],
  })),
  alliancefossil: rows(12 * LEVELS, (row) => {
    // Twelve pieces, three to a suit: row 120 is piece 11, thus suit 4 and its third fossil, 9043,
    // at level 10.
    const piece = groupOf(row)
    return {
      itemid: suitPieces(Math.floor(piece / 3) + 1)[piece % 3]!,
      lv: levelOf(row),
      position: PLACES,
      consume: rewards([11, 50 * levelOf(row)]),
      attr: onAll(5 * levelOf(row)),
    }
  }),
  alliburrstone: rows(6, (row) => ({ itemid: 9100 + row, type: 1, attribute: [row, 500, 1] })),
  alliburrstonelvup: rows(LEVELS, (lv) => ({ attr: onAll(10 * lv) })),
  allibadgelvup: rows(3 * LEVELS, (row) => ({
    itemid: 9201 + groupOf(row),
    level: levelOf(row),
    located: PLACES,
    material: levelOf(row) === LEVELS ? [] : rewards([11, 100 * levelOf(row)]),
    attr: onAll(8 * levelOf(row)),
  })),
  allibadgecharacter: rows(LEVELS, (level) => ({ itemid: 9101, level, special: onAll(10 * level) })),
}

export const placeholder = true
