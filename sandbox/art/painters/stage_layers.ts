/*
 * Returns one layer of a scene per path, all of the same size so that they can be stacked. The
 * first fills the whole area; the others are hills, transparent above their ridge.
 */
import type { Painter } from '../painter'

// The landscape of the older scene screen, in five layers from the sky to the foreground.

const [WIDTH, HEIGHT] = [960, 1680]

const SKY = `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#5DB4F0"/><stop offset=".6" stop-color="#FFF3D0"/></linearGradient><rect width="${WIDTH}" height="${HEIGHT}" fill="url(#sky)"/><circle cx="680" cy="480" r="70" fill="#FFF8DC"/>`

const HILLS: [top: number, swing: number, colour: string][] = [
  [760, 170, '#A9C7E0'],
  [920, -130, '#8CCB9A'],
  [1090, 110, '#66B56E'],
  [1290, -90, '#43965A'],
]

export const path: Painter['path'] = /^map\/[^/]+\/([1-5])$/
export const samples = ['map/hills/1', 'map/hills/3']

export const paint: Painter['paint'] = ([, layer]) => {
  // Layer 1 gives index -1, which holds nothing and so means the sky; layers 2 to 5 use entries 0
  // to 3.
  const hill = HILLS[Number(layer) - 2]
  // Two mirrored curves of 480 span the width. With a top of 760 and a swing of 170 the ridge
  // peaks at 675 and dips to 845.
  const markup = hill
    ? `<path d="M0 ${hill[0]}q240 ${-hill[1]} 480 0t480 0V${HEIGHT}H0Z" fill="${hill[2]}"/>`
    : SKY
  return { width: WIDTH, height: HEIGHT, markup }
}
