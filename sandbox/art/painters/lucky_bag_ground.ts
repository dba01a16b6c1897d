import drawing from '../lucky_bag.svg?raw'
import type { Painter } from '../painter'
import { contentOf } from '../svg'

// The land of the lucky bag: a tree of wishes in the snow.

export const path: Painter['path'] = /^other\/icon_zsfd_bj$/
export const samples = ['other/icon_zsfd_bj']

export const paint: Painter['paint'] = () => ({
  width: 960,
  height: 1560,
  markup: contentOf(drawing),
})
