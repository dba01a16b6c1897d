import type { Tables } from '../../tables'

const GIRLS =
  'Mira Luna Ivy Wren Poppy Hazel Nell Faye Juno Elodie Clover Maeve Tansy Orla Pearl Sage Willa Bryony Cora Dahlia ' +
  'Esme Fern Greta Isla Laurel Marnie Olive Petra Rosie Thea 小满 阿棠 星野 云雀 阿萤 青禾 若灯 小柚 听雨 阿橙 晚晴 拾光 小鹿 知夏'
const BOYS =
  'Finn Otto Rowan Theo Jasper Milo Hugo Kit Leo Arlo Basil Cedric Dorian Elliot Felix Gus Heath Ivo Jonah Kai ' +
  'Linus Moss Ned Oscar Perry Quill Robin Silas Toby Wilf 小舟 阿岚 北斗 松间 阿燃 远山 提灯 小野 听风 阿竹 青石 逐星 小北 长庚'

const girls = GIRLS.split(' ')
const boys = BOYS.split(' ')

export const tables: Tables = {
  randomrolename: {
    ...Object.fromEntries(girls.map((girl, i) => [i + 1, { qFemalename: girl, qMalename: boys[i]! }])),
    10000: { qFemalename: girls.length, qMalename: boys.length },
  },
  roleimage: {
    1: { job: 1, sex: 1, image: 'm1', res: 1, story: '', name: '', pic: 'm1' },
    2: { job: 1, sex: 2, image: 'f2', res: 2, story: '', name: '', pic: 'f2' },
  },
}
