import { field } from '../../art/world/field'
import { rewards } from '../../rewards'
import { type Tables, words } from '../../tables'

const WORKSHOP = 1
const STATUE = 2
const LEVELS = 5

interface House {
  name: [zh: string, en: string]
  about: [zh: string, en: string]
  kind: number
  /** What a workshop makes, and how much at a time. */
  makes?: [item: number, count: number]
}

const HOUSES: House[] = [
  {
    name: ['烘焙坊', 'Bakery'],
    about: ['每天能卖出${str0}枚金币的面包。', 'Its bread earns ${str0} coins a day.'],
    kind: WORKSHOP,
    makes: [2, 200],
  },
  {
    name: ['药草园', 'Herb garden'],
    about: ['每天长出${str0}株药草。', 'It grows ${str0} herbs a day.'],
    kind: WORKSHOP,
    makes: [6051, 1],
  },
  {
    name: ['星砂磨坊', 'Star mill'],
    about: ['每天磨出${str0}份星砂。', 'It grinds ${str0} measures of stardust a day.'],
    kind: WORKSHOP,
    makes: [6034, 1],
  },
  {
    name: ['提灯人雕像', 'The lamplighter'],
    about: ['每天带来${str0}点好心情。', 'It brings ${str0} cheer a day.'],
    kind: STATUE,
  },
]

export const tables: Tables = {
  buildposition: Object.fromEntries(
    field.places.wild
      .slice(0, 8)
      .map((position, i) => [
        i + 1,
        { position, limit: Math.floor(i / 2), type: i % 4 === 3 ? STATUE : WORKSHOP },
      ]),
  ),
  build: Object.fromEntries(
    HOUSES.map(({ name, about, kind }, i) => [
      i + 1,
      {
        name: words(...name),
        describe: words(...name),
        builtdescribe: words(...about),
        icon: String(i + 1),
        animpathid: 0,
        buildtype: kind,
        nummax: 3,
      },
    ]),
  ),
  homeBuild: Object.fromEntries(
    HOUSES.flatMap(({ makes }, i) =>
      Array.from({ length: LEVELS + 1 }, (_, level) => [
        (i + 1) * 100 + level,
        {
          type: i + 1,
          level,
          expend: level < LEVELS ? rewards([2, 5000 * (level + 1)]) : [],
          everyday: makes ? makes[1] * level * 48 : 10 * level,
          capacity: makes ? makes[1] * level * 24 : 0,
          yield: makes ? rewards([makes[0], makes[1] * level]) : [],
          time: makes ? [30] : [],
        },
      ]),
    ),
  ),
}

export const placeholder = true
