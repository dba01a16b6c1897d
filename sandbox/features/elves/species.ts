import { rewards } from '../../rewards'
import { type Rows, words } from '../../tables'
import { TRAITS, traitOf } from './traits'

/** A line of creatures: the picture's number, its element and quality, and the names of its forms. */
const LINES: [picture: number, element: number, quality: number, ...names: [string, string][]][] = [
  [848, 1, 2, ['烛狐', 'Wickit'], ['灯狐', 'Lampfox'], ['炎狐', 'Blazefox']],
  [232, 2, 2, ['露鳍', 'Dewfin'], ['潮鳍', 'Tidefin'], ['沧鳍', 'Surgefin']],
  [647, 3, 2, ['葱芽', 'Sproutle'], ['葱团', 'Leekling'], ['葱王', 'Grandleek']],
  [635, 4, 1, ['闪兔', 'Sparkhop'], ['电兔', 'Volthare'], ['雷兔', 'Thunderhare']],
  [58, 5, 1, ['石团', 'Pebblin'], ['岩团', 'Rockling'], ['巨岩', 'Boulderon']],
  [146, 6, 1, ['风雏', 'Breezling'], ['风羽', 'Gustwing'], ['岚羽', 'Galewing']],
  [377, 7, 3, ['光蛾', 'Glimmoth'], ['辉蛾', 'Shinemoth'], ['曜蛾', 'Dawnmoth']],
  [131, 8, 3, ['夜蜷', 'Duskoil'], ['暮龙', 'Gloamdrake'], ['玄龙', 'Nightdrake']],
  [189, 3, 5, ['森鹿', 'Grovestag']],
  [725, 2, 5, ['湖龟', 'Mereshell']],
  [70, 4, 4, ['铛甲虫', 'Clangbug']],
  [260, 8, 6, ['幽母', 'Umbrelle']],
]

/** Creature ids: line 3, second form is 1032. */
const idOf = (line: number, form: number) => 1000 + (line + 1) * 10 + form + 1

/** Every species here has these columns. */
type Species = Rows['card'] & { head: string; changeway: number[]; maxevolution: number }

function species(line: number, form: number): Species {
  const [picture, element, quality, ...names] = LINES[line]!
  const forms = names.map((_, i) => idOf(line, i))
  const grown = quality + form * 2
  const base = (favoured: number) => 40 + grown * 9 + (element % 6 === favoured ? 18 : 0)
  return {
    name: words(...names[form]!),
    quality: Math.min(7, quality + form),
    assess: Math.min(11, grown + 2),
    attribute: [element],
    image: forms[form]!,
    model: forms[form]!,
    head: `${picture}-${names.length === 1 ? 2 : form}`,
    hp: base(0) + 20,
    phyattack: base(1),
    speattack: base(2),
    phydefense: base(3),
    spedefense: base(4),
    speed: base(5),
    changeway: forms,
    cardid: [forms[form + 1] ?? 0],
    sameId: [line + 1],
    maxstar: 10,
    maxawaken: 5,
    maxrank: 6,
    maxevolution: form < names.length - 1 ? 1 : 0,
    allup: 80 + grown * 8,
    egg: 1 + (line % 6),
    charactername: TRAITS[element - 1]!.name,
    character: Array.from({ length: 11 }, (_, star) => traitOf(element, star)),
    reborncost: rewards([1, 50]),
  }
}

export const card: Record<number, Species> = Object.fromEntries(
  LINES.flatMap(([, , , ...names], line) => names.map((_, form) => [idOf(line, form), species(line, form)])),
)

/** The three lines that a new trainer chooses from. */
export const STARTERS = [idOf(0, 0), idOf(1, 0), idOf(2, 0)]
