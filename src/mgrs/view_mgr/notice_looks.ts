import type { PieceName } from '../../skin/piece'

/** In the header of a view, over a window, on the game itself, or a festive page for what was gained. */
export type NoticeLook = 'header' | 'strip' | 'pill' | 'page'

interface Look {
  ground: PieceName
  width: number
  height: number
  /** From one notice to the next. */
  step: number
}

export const NOTICE_LOOKS: Record<NoticeLook, Look> = {
  header: { ground: 'pill', width: 496, height: 42, step: 42 },
  strip: { ground: 'tooltip', width: 512, height: 68, step: 76 },
  pill: { ground: 'pill', width: 480, height: 44, step: 52 },
  page: { ground: 'gain', width: 440, height: 60, step: 62 },
}

export interface NoticePlace {
  look: NoticeLook
  /** The upper edges of the notices that have room, the first one's first; from the upper edge of the view layer. */
  tops: number[]
}
