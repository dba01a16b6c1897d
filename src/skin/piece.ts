import type pieces from './skin.json'

/** The pieces from which every screen is painted. */
export type PieceName = keyof typeof pieces

export interface Insets {
  t: number
  l: number
  r: number
  b: number
}

/** One piece, in design units. */
export interface Piece {
  width: number
  height: number
  /** Insets of the nine-slice; without one the piece scales evenly. */
  slice?: Insets
  /** Room to leave around the content. */
  pad?: Insets
  /** Tiles both ways; such a piece fills a page of its own. */
  repeat?: boolean
  /** Seen before the player is in the game: its page is loaded first. */
  login?: boolean
  /** A large one that screens can do without for a moment: it comes when it is first seen, or once the game rests. */
  late?: boolean
  /** Only few screens show it: its page is fetched when it is first seen. */
  rare?: boolean
  /** Page pixels per design unit, where the usual ones are more than it needs. */
  density?: number
  /** What it is for. */
  use?: string
}

/**
 * Where a piece lies in its page, in pixels.
 * A sliced piece is kept narrower than `width` when its middle only repeats one column: always draw it sliced.
 */
export interface Frame extends Piece {
  page: number
  x: number
  y: number
  w: number
  h: number
  /** The middle of its slices is empty. */
  hollow?: boolean
}
