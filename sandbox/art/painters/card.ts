/*
 * Turns the name in the path into a card: land, podium and figure are joined into one scene, which
 * is cut to an inner rounded box and laid on a brass frame. The same name decides the seed, the
 * mood and the facing. Later markup covers earlier, so the scene must follow the frame.
 */
import { elementOf } from '../beings/creature'
import { INK } from '../colours'
import { ELEMENTS } from '../elements'
import { isTrainer, posed } from '../figures'
import { landscape } from '../landscape'
import { seedOf } from '../names'
import type { Painter } from '../painter'
import { podium } from '../scenery'
import { at, box, clipped, flat, line, shaded } from '../svg'

// A being in its country, framed in brass.

const [WIDTH, HEIGHT] = [480, 640]

export const path: Painter['path'] = /^card\/([^/]+)$/
export const samples = ['card/fox-2', 'card/minnow-0', 'card/f12', 'card/stag', 'card/world-boss']

export const paint: Painter['paint'] = ([, name]) => {
  const seed = seedOf(name!)
  const person = isTrainer(name!)
  // A trainer takes daylight without an element being looked up.
  const mood = person ? 'day' : ELEMENTS[elementOf(name!)]!.mood
  const scene =
    landscape(seed, mood, WIDTH, HEIGHT, 340) +
    at(WIDTH / 2, 528, podium()) +
    posed(name!, WIDTH / 2, 530, 420, person ? 'front' : 'right')
  // One outline both cuts the scene and carries the ink line that covers the cut.
  const inner = box(16, 16, WIDTH - 32, HEIGHT - 32, 30)
  return {
    width: WIDTH,
    height: HEIGHT,
    markup:
      flat(box(0, 0, WIDTH, HEIGHT, 46), INK) +
      shaded(box(4, 4, WIDTH - 8, HEIGHT - 8, 42), ['#FFEDB0', '#F5C04E', '#BC7A1F']) +
      clipped(inner, scene) +
      line(inner, INK, 5),
  }
}
