/*
 * Paints one of two scenes, the city if the path names it and the realm otherwise. Both are joined
 * from back to front: sky, far shapes, ground, and then what stands on it, so a layer moved
 * forward would cover the rest. The realm ends with a posed figure, while the city has none.
 */
import { Dice } from '../dice'
import { posed } from '../figures'
import type { Painter } from '../painter'
import { at, box, flat, glow, oval, shaded } from '../svg'
import { thing } from '../world/things'

// Where the great bosses are fought: the edge of the city under a storm, and a volcano with its drake.

export const path: Painter['path'] = /^boss\/(city|realm)$/
export const samples = ['boss/city', 'boss/realm']

const WIDTH = 900

function city() {
  // A new Dice from a fixed number for each call, handed to the things one after another, so
  // nothing carries over from an earlier picture.
  const dice = new Dice(3)
  const street = [
    ['blueHouse', 90, 400, 0.9],
    ['redHouse', 810, 400, 0.9],
    ['lamp', 220, 430, 1.1],
    ['lamp', 680, 430, 1.1],
    ['crates', 70, 480, 1.2],
  ] as const
  return {
    width: WIDTH,
    height: 550,
    markup:
      shaded(box(0, 0, WIDTH, 400), ['#2B2860', '#5A4FAB', '#E8909A']) +
      flat(oval(160, 120, 220, 40) + oval(760, 170, 240, 44) + oval(480, 40, 260, 40), '#17133F', 0.3) +
      glow(450, 320, 280, ['#FFE27A/0.6', '#FFE27A/0']) +
      shaded('M0 370Q200 290 420 350T900 330V400H0Z', ['#5B4880', '#4A3A78']) +
      shaded(`M0 385Q450 360 900 385V550H0Z`, ['#C9B3B0', '#8A7490']) +
      street.map(([name, x, y, scale]) => at(x, y, thing(name).draw(dice), scale)).join(''),
  }
}

/** Wide enough that a tablet's card cuts off nothing above. */
function realm() {
  const dice = new Dice(9)
  // Sky and ground follow this width, but the mountains have 1260 written into their path and must
  // be changed along with it.
  const width = 1260
  return {
    width,
    height: 440,
    markup:
      shaded(box(0, 0, width, 360), ['#2B1B45', '#8F3A5C', '#F2685A', '#FFD59A']) +
      shaded(
        'M0 350V260L70 220L180 320L310 170H370L510 350ZM740 350L900 130H970L1090 300L1190 210L1260 270V350Z',
        ['#4A2448', '#A8504A'],
      ) +
      glow(935, 120, 90, ['#FFB02A/0.6', '#FFB02A/0']) +
      shaded(
        'M900 130H970Q980 146 984 172Q982 186 973 178Q964 152 954 156Q948 164 948 226Q940 244 930 226Q930 172 920 164Q908 166 898 188Q888 196 884 178Q888 148 900 130Z',
        ['#FFE27A', '#F58A4A'],
      ) +
      glow(630, 220, 260, ['#FFFBE0/0.9', '#FFE27A/0.4', '#FFE27A/0']) +
      shaded(`M0 345Q630 295 ${width} 345V440H0Z`, ['#7A3446', '#3D2040']) +
      at(430, 370, thing('rock').draw(dice), 1.3) +
      at(850, 365, thing('rock').draw(dice)) +
      posed('realm-boss', 620, 362, 370, 'left'),
  }
}

export const paint: Painter['paint'] = ([, name]) => (name === 'city' ? city() : realm())
