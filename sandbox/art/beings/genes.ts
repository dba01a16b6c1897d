/*
 * Turns a seed into the full set of traits that the body plans draw from. One `Dice` is made from
 * the seed and asked in a fixed order, so the same seed gives the same being. A new object comes
 * back on each call, which lets `creature` change crest, coat and main colour for a later stage
 * without touching anyone else's genes.
 */
import { mix } from '../colours'
import { Dice } from '../dice'

/** What a being's number decides: colours, and which kind of each part it has. */
export interface Genes {
  /**
   * Runs from 0 to 7. The battle tables keep their first place for no element, so fire is 0 here
   * and 1 there.
   */
  element: number
  main: string
  second: string
  accent: string
  belly: string
  inner: string
  socks: string
  horn: string
  cheek: string
  iris: string
  ear: number
  tail: number
  crest: number
  coat: number
  eye: number
  mouth: number
  mask: boolean
}

/** By element, each with its main colours, its second colours (in the same order) and its accents. */
const COLOURS: readonly (readonly [main: string[], second: string[], accent: string[]])[] = [
  [
    ['#FF9350', '#F2685A', '#F7B04A'],
    ['#C9403F', '#8F3A5C', '#D9622E'],
    ['#FFD95A', '#FFEFC0'],
  ],
  [
    ['#58B4F2', '#5FD0DE', '#7C9CF7'],
    ['#2F74C9', '#3A9BB8', '#5A5FD0'],
    ['#FFB0CC', '#FFE68A'],
  ],
  [
    ['#86CC58', '#4FC08D', '#B7CE4E'],
    ['#3F9142', '#2E8F76', '#7F9A30'],
    ['#FF9DB5', '#FFE16A'],
  ],
  [
    ['#F0A24A', '#6C7FEA', '#EBD3AE'],
    ['#4C55B8', '#F2B83A', '#C9782E'],
    ['#FFE04A', '#7FE3F5'],
  ],
  [
    ['#CDA077', '#B1A7B8', '#DDB98A'],
    ['#8C6247', '#7A7090', '#A9764A'],
    ['#6FDCC8', '#FFB36B'],
  ],
  [
    ['#93E2D0', '#BFDDF8', '#D6F0C4'],
    ['#4DB3A6', '#7FA6E0', '#86C08A'],
    ['#FFB3C4', '#FFF0A0'],
  ],
  [
    ['#FFEBC0', '#FFE0C8', '#F6F3FF'],
    ['#F2B54E', '#E59A72', '#B9A8EE'],
    ['#FFC83D', '#8FDDF5'],
  ],
  [
    ['#8168CC', '#5E63B0', '#A96FD0'],
    ['#4E3A94', '#3A3F80', '#7A3F9E'],
    ['#FF9AD5', '#FFE07A'],
  ],
]

export function genesOf(seed: number): Genes {
  const dice = new Dice(seed)
  const element = dice.below(8)
  const [mains, seconds, accents] = COLOURS[element]!
  // One draw picks both colours, so main and second stay matched: element 0 with shade 1 gives
  // #F2685A with #8F3A5C. Both lists need three entries.
  const shade = dice.below(3)
  const [main, second] = [mains[shade]!, seconds[shade]!]
  // The properties are evaluated from top to bottom and most of them draw from the dice, so
  // moving, adding or removing a draw changes the traits after it for existing seeds.
  const genes = {
    element,
    main,
    second,
    accent: dice.pick(accents),
    belly: dice.pick(['#FFF6E0', mix(main, '#FFFFFF', 0.72), '#FFFDF4']),
    ear: dice.below(6),
    tail: dice.below(5),
    crest: dice.below(5),
    coat: dice.below(4),
    eye: dice.below(3),
    mouth: dice.below(3),
    mask: dice.roll() < 0.6,
    horn: dice.pick(['#FFF0CF', '#F5D08A', '#E9E2F5']),
    cheek: element === 0 || element === 6 ? '#FF6F6F' : '#FF8FA6',
    iris: dice.pick(['#5FA8F0', '#8E6BE8', '#3FB58F', '#E8823C', '#D9598C']),
  }
  return {
    ...genes,
    inner: mix(genes.belly, '#FF9DAE', 0.45),
    socks: dice.pick([second, main, genes.belly, second]),
  }
}
