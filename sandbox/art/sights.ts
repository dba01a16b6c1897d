/*
 * Builds the SVG markup laid over a landscape, one entry of `SIGHTS` for each land. An entry is a
 * function, so its markup is made when it is called. Within it the strings are joined from back to
 * front, because what comes later is painted over what came before.
 */
import { Dice } from './dice'
import { tree } from './scenery'
import { at, box, flat, glow, line, shaded, solid } from './svg'
import { crystal, fir, glowcap, palm, rock, shell, stump, tallGrass } from './world/plants'

type Spot = readonly [x: number, y: number, scale: number]

/**
 * The markup is made once, so copies differ in place and size alone. A spot tells where the
 * markup's own (0, 0) lands: with [70, 290, 1.3] a point at (0, -10) comes to y = 290 - 13 = 277.
 */
const all = (markup: string, ...spots: Spot[]) =>
  spots.map(([x, y, scale]) => at(x, y, markup, scale)).join('')

/**
 * The count also goes into the dice, so another count can move all the lights.
 */
function fireflies(count: number): string {
  const dice = new Dice(count)
  const one = () =>
    glow(dice.between(30, 450), dice.between(150, 290), 13, ['#FFFFFF', '#FFF27A', '#FFF27A/0'])
  return Array.from({ length: count }, one).join('')
}

/** What tells a land from the others in its small view of 480 x 320; it lies over the landscape. */
export const SIGHTS: Record<string, () => string> = {
  field: () => all(tallGrass(), [70, 290, 1.3], [200, 310, 1.1], [400, 296, 1.4]) + fireflies(16),
  // Foam and sand have the same kind of edge, 12 apart (232 and 244 on the left), which leaves a
  // white strip. The sand must follow the sea, whose box ends at 262.
  beach: () =>
    shaded(box(0, 102, 480, 160), ['#3D9BE0', '#62D0EA', '#C4F5F0']) +
    line('M40 150h50M190 136h40M150 190h60M300 172h50', '#FFFFFF', 4, 0.7) +
    solid('M262 142H306L298 154H270Z', '#B5713F', 4) +
    solid('M284 138V96L308 138Z', '#FFFDF3', 4) +
    flat('M0 232Q120 206 250 226T480 204V320H0Z', '#FFFFFF', 0.85) +
    shaded('M0 244Q120 218 250 238T480 216V320H0Z', ['#FFF3D2', '#EBCB94']) +
    all(palm(), [410, 280, 1.6], [56, 284, 1.2]) +
    all(shell(), [180, 290, 1.2], [290, 276, 0.9]),
  woods: () =>
    shaded(box(0, 0, 480, 320), ['#BFF0D8/0.5', '#2F8B6B/0.85', '#1F5A52']) +
    all(fir(['#4FA58A', '#23685F']), ...[30, 110, 190, 270, 350, 440].map((x): Spot => [x, 205, 1.5])) +
    flat('M226 204H250Q250 260 320 320H170Q240 260 226 204Z', '#D9B47E') +
    all(tree('green', false), [120, 250, 1.4], [366, 252, 1.5]) +
    all(fir(), [30, 310, 2.3], [456, 314, 2.2]) +
    all(glowcap(), [140, 300, 0.9]) +
    all(stump(), [350, 300, 1]),
  rock: () =>
    shaded(
      'M0 110L70 96L96 150H170L196 196H300L330 140H392L420 88L480 100V320H0Z',
      ['#A99CBD', '#5E5280'],
      5,
    ) +
    shaded('M0 250Q240 216 480 250V320H0Z', ['#8C7FA6', '#54487A']) +
    all(rock(), [70, 276, 1.6], [300, 296, 1]) +
    all(crystal(new Dice(3)), [400, 286, 1.5], [190, 272, 1]),
  snow: () =>
    all(fir(['#FFFFFF', '#6FA9C4']), [96, 262, 1.2], [30, 300, 1.7], [384, 258, 1.2], [452, 304, 1.8]),
}
