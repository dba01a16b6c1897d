/** A picture as it is drawn: SVG markup for an area of this size, and what the files beside it say. */
export interface Drawing {
  width: number
  height: number
  markup: string
  /** Of an animation, as `.json`. */
  description?: object
  /** Of a map, as `.tmx`. */
  tiles?: string
}

export type Language = 'zh' | 'en' | 'kr'

/** A file in `painters/` exports this. It is found by its place in that folder alone. */
export interface Painter {
  /** The paths it draws, without language folder and file ending. */
  path: RegExp
  /** Some of these paths, for tests and to look at. */
  samples: readonly string[]
  paint(match: RegExpExecArray, language: Language): Drawing
}
