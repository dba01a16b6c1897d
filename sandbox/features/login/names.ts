import type { Tables } from '../../tables'
import { pictureOf } from '../wardrobe/outfits'

/** In letters that every trainer can read and type. */
const GIRLS =
  'Mira Luna Ivy Wren Posy Hazel Nell Faye Juno Elodie Clover Maeve Tansy Orla Pearl Sage Willa Bryony Cora Dahlia ' +
  'Esme Freya Gwen Isla Laurel Marnie Opal Petra Rosie Thea'
const BOYS =
  'Finn Otto Ronan Tate Jasper Milo Hector Kit Leo Arlo Basil Conrad Dorian Elliot Felix Gabe Heath Ivo Jonah Kai ' +
  'Linus Moss Ned Orin Perry Quill Robin Silas Toby Wilf'

const girls = GIRLS.split(' ')
const boys = BOYS.split(' ')

export const tables: Tables = {
  randomrolename: {
    ...Object.fromEntries(girls.map((girl, i) => [i + 1, { qFemalename: girl, qMalename: boys[i]! }])),
    10000: { qFemalename: girls.length, qMalename: boys.length },
  },
  roleimage: {
    1: { job: 1, sex: 1, image: 'm1', res: pictureOf(1), story: '', name: '', pic: 'm1' },
    2: { job: 1, sex: 2, image: 'f2', res: pictureOf(2), story: '', name: '', pic: 'f2' },
  },
}
