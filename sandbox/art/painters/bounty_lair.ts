/*
 * Paints a single fixed scene from back to front: sky, glow, far hills, the two near walls, the
 * ground and then the camp.
 */
import { Dice } from '../dice'
import type { Painter } from '../painter'
import { at, box, flat, glow, shaded } from '../svg'
import { thing } from '../world/things'

// A canyon at sundown, with the camp of those who are after the boss.

const [WIDTH, HEIGHT] = [880, 680]

export const path: Painter['path'] = /^bounty\/lair$/
export const samples = ['bounty/lair']

export const paint: Painter['paint'] = () => {
  const dice = new Dice(7)
  const camp = [
    ['rock', 60, 470, 1.6],
    ['tent', 130, 520, 1],
    ['sign', 770, 470, 1.3],
    ['dryGrass', 840, 540, 1.8],
    ['campfire', 80, 590, 1.1],
  ] as const
  // The walls reach down to y = 460, while the ground begins at 440 at the sides and rises to 420
  // in the middle. Painted after them, it covers their feet.
  return {
    width: WIDTH,
    height: HEIGHT,
    markup:
      shaded(box(0, 0, WIDTH, 460), ['#3D2A68', '#8F3A5C', '#F2685A', '#FFD59A']) +
      glow(440, 380, 300, ['#FFFBE0/0.9', '#FFE27A/0.4', '#FFE27A/0']) +
      shaded('M0 440V330H150L180 290H290L320 390H560L590 310H700L730 350H880V440Z', ['#B0566A', '#E8906A']) +
      shaded('M0 460V170H70L96 230H130L170 460ZM880 460V140H800L776 220H740L700 460Z', [
        '#6B2448',
        '#A8504A',
      ]) +
      shaded(`M0 440Q440 400 880 440V${HEIGHT}H0Z`, ['#F0B070', '#C9782E', '#8C5247']) +
      flat('M220 470h120l-30 10h-70ZM600 500h130l-40 12h-60ZM300 640h160l-50 12h-80Z', '#8C5247', 0.35) +
      camp.map(([name, x, y, scale]) => at(x, y, thing(name).draw(dice), scale)).join(''),
  }
}
