import { type Columns, type Said, type Tables, words } from '../../tables'
import { STRENGTHS, traitOf } from '../elves/traits'
import { buff, type Extra, type Stat, stats } from './extras'
import { ANCIENT_SKILL } from './skills'

/** What a trait does in a battle. */
export interface Trait {
  /** At the start, after each of its turns, when a skill hits it, once below half its HP, or when it falls. */
  when?: 'start' | 'turn' | 'hit' | 'low' | 'fall'
  /** In percent; always unless set. */
  chance?: number
  extras?: Extra[]
  /** It works without being named. */
  quiet?: boolean
  /** What it adds to stats for good, in percent. */
  gains?: { [Name in keyof typeof Stat]?: number }
  /** Percent of the blows that miss it besides. */
  dodge?: number
  /** What becomes of a bad buff that is meant for it. */
  wards?: 'BuffImm' | 'ReflectBuff'
}

const LASTING = 99
const own = (extra: Extra): Extra => ({ ...extra, on: 'self' })

/** The trait that each element is born with, by its strength. */
const INBORN: ((strength: number) => Trait)[] = [
  (strength) => ({ when: 'low', extras: [own(stats(LASTING, strength, 'attack'))] }),
  (share) => ({ when: 'turn', extras: [{ does: 'heal', share, on: 'self' }] }),
  (strength) => ({ gains: { defence: strength, ward: strength } }),
  (chance) => ({ when: 'hit', chance, extras: [buff('numb', 2)] }),
  (strength) => ({ gains: { defence: strength } }),
  (strength) => ({ when: 'start', extras: [own(stats(1, strength, 'speed'))] }),
  (dodge) => ({ dodge }),
  (strength) => ({ gains: { attack: strength, magic: strength } }),
]

/** The traits that awakening brings, one for each element, from 101. */
// biome-ignore format: a table
const AWAKENED: [name: Said, des: Said, Trait][] = [
  [['余爆', 'Last Spark', '마지막 불꽃'], ['倒下时炸伤击倒它的对手。', 'When it falls, it blasts whoever felled it.', '쓰러질 때 상대에게 폭발을 일으킨다.'], { when: 'fall', extras: [{ does: 'wound', share: 15, tag: 'BoomSelf' }] }],
  [['水镜', 'Mirror Pool', '물거울'], ['把异常状态还给对手。', 'Sends ailments back where they came from.', '상태 이상을 상대에게 되돌린다.'], { wards: 'ReflectBuff' }],
  [['荆棘', 'Brambles', '가시덤불'], ['击中它的对手会被刺伤。', 'Pricks whoever hits it.', '자신을 때린 상대를 찌른다.'], { when: 'hit', extras: [{ does: 'wound', share: 4, tag: 'Thorns' }] }],
  [['蓄电', 'Capacitor', '축전'], ['生命过半后恢复SP，并延长自身状态。', 'At half HP it gains SP, and its effects last longer.', '체력이 절반이 되면 SP를 얻고 효과가 길어진다.'], { when: 'low', extras: [{ does: 'sp', amount: 30, tag: 'ModEvent', on: 'self' }, { does: 'prolong', rounds: 1, on: 'self' }] }],
  [['磐石', 'Steadfast', '반석'], ['不会陷入异常状态。', 'No ailment can touch it.', '상태 이상에 걸리지 않는다.'], { wards: 'BuffImm' }],
  [['蜕变', 'Moulting', '탈바꿈'], ['生命过半后变为下一形态，并学会远古回响。', 'At half HP it takes its next form and learns Elder Echo.', '체력이 절반이 되면 다음 모습이 되고 태고의 메아리를 배운다.'], { when: 'low', extras: [{ does: 'grow', on: 'self' }, { does: 'learn', skill: ANCIENT_SKILL, on: 'self' }] }],
  [['重燃', 'Second Wind', '재기'], ['生命过半后恢复一次生命。', 'Once, at half HP, it heals itself.', '체력이 절반이 되면 한 번 회복한다.'], { when: 'low', extras: [{ does: 'heal', share: 10, tag: 'Relive', on: 'self' }, { does: 'heal', share: 15, on: 'self' }] }],
  [['拟态', 'Mimicry', '의태'], ['生命过半后变成对手的属性。', 'At half HP it takes on its foe’s type.', '체력이 절반이 되면 상대의 속성이 된다.'], { when: 'low', extras: [{ does: 'mirror', on: 'self' }] }],
]

/** Whoever has a giant skill gathers rage. */
export const FURY = 100

export const TRAITS: Record<number, Trait> = {
  [FURY]: { when: 'turn', quiet: true, extras: [{ does: 'rage', amount: 2, on: 'self' }] },
  ...Object.fromEntries(AWAKENED.map(([, , trait], i) => [101 + i, trait])),
  ...Object.fromEntries(
    INBORN.flatMap((trait, i) => STRENGTHS.map((strength, star) => [traitOf(i + 1, star), trait(strength)])),
  ),
}

export const tables: Tables = {
  cardcharacter: Object.fromEntries(
    AWAKENED.map(([name, des], i) => [
      101 + i,
      { name: words(...name), des: words(...des), describe: words(...des), icon: `${101 + i}` },
    ]),
  ),
}

/** In a battle a trait is called by its name; what it does at the start shows no label. */
export const columns: Columns = {
  cardcharacter: ({ name }, id) => ({ des2: name, hide: TRAITS[id]?.when === 'start' ? 1 : 0 }),
}
