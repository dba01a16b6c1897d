import { rewards } from '../../rewards'
import { type Rows, type Said, words } from '../../tables'
import { learnedBy } from '../battle/skills'
import { STRENGTHS, TRAITS, traitOf } from './traits'

/** A line of creatures: the picture's name, its elements and quality, and the names of its forms. */
// biome-ignore format: a table
const LINES: [picture: string, elements: number[], quality: number, ...names: Said[]][] = [
  ['fox', [1], 2, ['烛狐', 'Wickit', '촛불여우'], ['灯狐', 'Lampfox', '등불여우'], ['炎狐', 'Blazefox', '화염여우']],
  ['minnow', [2, 9], 2, ['露鳍', 'Dewfin', '이슬핀'], ['潮鳍', 'Tidefin', '물결핀'], ['沧鳍', 'Surgefin', '해일핀']],
  ['leek', [3], 2, ['葱芽', 'Sproutle', '파싹'], ['葱团', 'Leekling', '파뭉치'], ['葱王', 'Grandleek', '대파왕']],
  ['hare', [4, 18], 1, ['闪兔', 'Sparkhop', '반짝토끼'], ['电兔', 'Volthare', '전기토끼'], ['雷兔', 'Thunderhare', '천둥토끼']],
  ['rock', [5, 15], 1, ['石团', 'Pebblin', '조약돌이'], ['岩团', 'Rockling', '바위돌이'], ['巨岩', 'Boulderon', '큰바위']],
  ['bird', [6, 17], 1, ['风雏', 'Breezling', '산들새'], ['风羽', 'Gustwing', '바람깃'], ['岚羽', 'Galewing', '폭풍깃']],
  ['moth', [7, 11], 3, ['光蛾', 'Glimmoth', '빛나방'], ['辉蛾', 'Shinemoth', '반짝나방'], ['曜蛾', 'Dawnmoth', '새벽나방']],
  ['drake', [8, 12], 3, ['夜蜷', 'Duskoil', '밤또리'], ['暮龙', 'Gloamdrake', '노을룡'], ['玄龙', 'Nightdrake', '흑야룡']],
  ['stag', [3, 13], 5, ['森鹿', 'Grovestag', '숲사슴']],
  ['turtle', [2, 16], 5, ['湖龟', 'Lakeshell', '호수거북']],
  ['beetle', [4, 10], 4, ['铛甲虫', 'Clangbeetle', '쨍풍뎅이']],
  ['jelly', [8, 14], 6, ['幽母', 'Umbrelle', '그늘해파리']],
]

/** Lines whose last stage branches: the other form's picture, its elements and its name. */
const BRANCHES: Record<number, [picture: string, elements: number[], name: Said]> = {
  6: ['dusk', [8, 7], ['暮蛾', 'Duskmoth', '황혼나방']],
}

/** Creature ids: line 3, second form is 1032. A branch's other form comes after the last. */
const idOf = (line: number, form: number) => 1000 + (line + 1) * 10 + form + 1

/** The species of each line. */
export const LINEAGES = LINES.map(([, , , ...names], line) =>
  Array.from({ length: names.length + (line in BRANCHES ? 1 : 0) }, (_, form) => idOf(line, form)),
)

/** What raises intimacy: a treat that the species loves, then what all of them like. */
export const TREATS = [7020, 7021, 7022]
export const BISCUIT = 7019

/** Every species here has these columns. */
export type Species = Rows['card'] & { head: string; maxevolution: number }

function species(line: number, form: number): Species {
  const [ownPicture, ownElements, quality, ...names] = LINES[line]!
  const last = names.length - 1
  const stage = Math.min(form, last)
  const [picture, elements, name] = form > last ? BRANCHES[line]! : [ownPicture, ownElements, names[form]!]
  const element = elements[0]!
  const forms = LINEAGES[line]!
  const stages = line in BRANCHES ? [...forms.slice(0, last), forms.slice(last)] : forms
  const grown = quality + stage * 2
  const base = (favoured: number) => 40 + grown * 9 + (element % 6 === favoured ? 18 : 0)
  return {
    name: words(...name),
    quality: Math.min(7, quality + stage),
    assess: Math.min(11, grown + 2),
    attribute: elements,
    image: forms[form]!,
    model: forms[form]!,
    head: last ? `${picture}-${stage}` : picture,
    hp: base(0) + 20,
    phyattack: base(1),
    speattack: base(2),
    phydefense: base(3),
    spedefense: base(4),
    speed: base(5),
    changeway: stages,
    cardid: [stages[stage + 1] ?? 0].flat(),
    sameId: [line + 1],
    maxstar: 10,
    // Grey creatures have to evolve first.
    maxawaken: quality + stage > 1 ? 5 : 0,
    maxrank: quality + stage > 1 ? 6 : 0,
    // The first evolution of a line is a new form.
    maxevolution: stage === 0 && last ? 0 : 1,
    cangiant: stage === last ? 1 : 0,
    superancient: stage === last && quality + stage >= 4 ? 1 : 0,
    allup: 80 + grown * 8,
    egg: 1 + (line % 6),
    charactername: TRAITS[element - 1]!.name,
    character: STRENGTHS.map((_, star) => traitOf(element, star)),
    skill: learnedBy(element),
    loveitem: [TREATS[line % TREATS.length]!, BISCUIT],
    reborncost: rewards([1, 50]),
  }
}

export const card: Record<number, Species> = Object.fromEntries(
  LINEAGES.flatMap((forms, line) => forms.map((id, form) => [id, species(line, form)])),
)

/** The three lines that a new trainer chooses from. */
export const STARTERS = [idOf(0, 0), idOf(1, 0), idOf(2, 0)]
