import type { Tables } from '../../tables'

declare module '../../tables' {
  interface Rows {
    /** Row 10000 counts the names, the rows from 1 hold them. */
    randomrolename: { qFemalename: string | number; qMalename: string | number }
    /** The looks of a new trainer, by sex. */
    roleimage: {
      job: number
      sex: number
      image: string
      res: number
      story: string
      name: string
      pic: string
    }
  }
}

const GIRLS = 'Mira Luna 小满 Ivy 阿棠 Wren 星野 Poppy 云雀 Hazel 阿萤 Nell 青禾 Faye 若灯 Juno'.split(' ')
const BOYS = 'Finn Otto 小舟 Rowan 阿岚 Theo 北斗 Jasper 松间 Milo 阿燃 Hugo 远山 Kit 提灯 Leo'.split(' ')

export const tables: Tables = {
  randomrolename: {
    ...Object.fromEntries(GIRLS.map((girl, i) => [i + 1, { qFemalename: girl, qMalename: BOYS[i]! }])),
    10000: { qFemalename: GIRLS.length, qMalename: BOYS.length },
  },
  roleimage: {
    1: { job: 1, sex: 1, image: 'm1', res: 1, story: '', name: '', pic: 'm1' },
    2: { job: 1, sex: 2, image: 'f2', res: 2, story: '', name: '', pic: 'f2' },
  },
}
