/*
 * Paints the battle ground named by the path, and passes on whether night/ stood before the name.
 */
import { battleGround, HEIGHT, WIDTH } from '../battle/grounds'
import type { Painter } from '../painter'

export const path: Painter['path'] = /^background\/(night\/)?([^/]+)$/
export const samples = [
  'field',
  'autumn-1',
  'beach-1',
  'rock-1',
  'snow-1',
  'city',
  '1012',
  'night/field',
].map((land) => `background/${land}`)

export const paint: Painter['paint'] = ([, night, name]) => ({
  width: WIDTH,
  height: HEIGHT,
  markup: battleGround(name!, !!night),
})
