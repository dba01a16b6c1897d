import { type Rows, type Said, type Tables, words } from '../../tables'
import { buff, type Extra, stats } from './extras'

/** Everybody has it, and it costs nothing. */
export const FREE_BLOW = 40003
const STRAY_BLOW = 40002
export const ANCIENT_SKILL = 70001

export const Range = { self: 1, one: 2, row: 3, all: 4 } as const
export const Kind = { physical: 1, special: 2, guard: 3, heal: 4, boost: 5, hex: 6 } as const
export const Rank = { ordinary: 0, awakening: 1, giant: 2 } as const

export type Skill = Rows['skill'] & {
  /** How often it can be used in a battle. */
  uses: number
  extras: Extra[]
}

type Form = Omit<Skill, 'name' | 'des' | 'attribute' | 'extras'>
type Row = [name: Said, des: Said, extras?: Extra[], differs?: Partial<Form>]

const CAST = 11100
const PROJECTILE = 11200
const FIELD = 11300
const HIT = 11400
const SOUND = 1400
const SHOT_SOUND = 1420

const plain = (element: number) => ({
  skilltype: Rank.ordinary,
  atktype: Kind.special,
  type: Range.one,
  targetnum: 1,
  friend: 1,
  uses: 30,
  action: 2,
  act: 1,
  effect4: HIT + element,
  music: [SOUND + element],
})
const strike = (element: number): Form => ({
  ...plain(element),
  atktype: Kind.physical,
  power: 60,
  sp: 10,
  action: 1,
})
const bolt = (element: number): Form => ({
  ...plain(element),
  power: 80,
  sp: 20,
  effect1: CAST + element,
  effect2: PROJECTILE + element,
  music: [SHOT_SOUND + element],
})
const volley = (element: number): Form => ({
  ...bolt(element),
  type: Range.row,
  targetnum: 3,
  power: 55,
  sp: 35,
  act: 2,
})
const support = (element: number): Form => ({
  ...plain(element),
  friend: 2,
  power: 0,
  sp: 25,
  uses: 5,
  act: 2,
  effect1: CAST + element,
})
const awakening = (element: number): Form => ({
  ...plain(element),
  skilltype: Rank.awakening,
  type: Range.all,
  targetnum: 6,
  power: 55,
  sp: 60,
  uses: 3,
  act: 2,
  effect1: CAST + element,
  effect3: FIELD + element,
  dark: [1, 0, 0.2, 1.1, 0.3],
  shake: 1,
  music: [1411],
})
const giant = (element: number): Form => ({
  ...awakening(element),
  skilltype: Rank.giant,
  power: 75,
  sp: 70,
  uses: 2,
  act: 3 + (element % 2),
  light: [4, 0, 2],
  music: [1412],
})

const HEAL = { atktype: Kind.heal, effect4: 11501, music: [1410] }
const BOOST = { atktype: Kind.boost, effect4: 11502 }
const HEX = { atktype: Kind.hex, effect4: 11503, friend: 1 }
const TEAM = { type: Range.all, targetnum: 6 }

/** For each element: its strike, its bolt, its volley and its support. */
// biome-ignore format: a table
const LEVEL_SKILLS: Row[][] = [
  [
    [['火爪', 'Ember Claw', '불꽃 발톱'], ['灼热的一爪，可能造成灼伤。', 'A red-hot swipe that may leave a burn.', '뜨거운 일격. 화상을 입힐 수 있다.'], [buff('burn', 2, 40)]],
    [['火球', 'Fireball', '화염구'], ['爆开的火球会波及身旁的对手。', 'Bursts, and splashes a foe nearby.', '터지면서 옆의 상대에게도 튄다.'], [{ does: 'strike', power: 25, tag: 'Splash', on: 'beside' }]],
    [['烈焰', 'Flare', '플레어'], ['火焰扫过一排，可能造成灼伤。', 'Flames sweep a row and may leave a burn.', '불길이 한 줄을 휩쓴다. 화상을 입힐 수 있다.'], [buff('burn', 2, 20)]],
    [['唤日', 'Sun Call', '해 부르기'], ['天空放晴，全队攻击提高。', 'Clears the sky and fires up the team.', '하늘이 개고 팀의 공격이 오른다.'], [stats(3, 20, 'attack'), { does: 'weather', id: 1, on: 'self' }], { ...BOOST, ...TEAM }],
  ],
  [
    [['连鳍', 'Fin Flurry', '지느러미 연타'], ['快速的拍击，常常连击两次。', 'A quick slap that often lands twice.', '빠른 일격. 두 번 맞힐 때가 많다.'], [{ does: 'strike', power: 25, tag: 'Combo', chance: 50 }]],
    [['水弹', 'Water Shot', '물대포'], ['高压水弹，可能降低特防。', 'A hard jet that may wash away Ward.', '센 물줄기. 특방을 낮출 수 있다.'], [{ ...stats(2, -20, 'ward'), chance: 50 }]],
    [['潮涌', 'Breaker', '큰 파도'], ['大浪拍向一排对手。', 'A wave crashes over a whole row.', '파도가 한 줄을 덮친다.']],
    [['清泉', 'Spring', '맑은 샘'], ['治疗一名同伴并解除异常。', 'Heals an ally and cures its ailments.', '동료를 치료하고 상태 이상을 없앤다.'], [{ does: 'heal', share: 35 }, { does: 'cleanse' }], HEAL],
  ],
  [
    [['吸根', 'Root Sip', '뿌리 흡수'], ['吸取伤害的一部分作为生命。', 'Drinks part of the damage as HP.', '준 피해의 일부를 체력으로 흡수한다.'], [{ does: 'leech', share: 35, on: 'self' }]],
    [['眠种', 'Doze Seed', '졸음 씨앗'], ['射出种子，可能让对手睡着。', 'A seed that may put the foe to sleep.', '상대를 재울 수 있는 씨앗을 쏜다.'], [buff('sleep', 1, 30)]],
    [['叶刃', 'Leaf Fan', '잎날 부채'], ['锋利的叶片飞向一排对手。', 'Sharp leaves fly at a whole row.', '날카로운 잎이 한 줄로 날아간다.']],
    [['花开', 'Bloom', '개화'], ['为全队恢复少量生命。', 'Heals the whole team a little.', '팀 전체를 조금 치료한다.'], [{ does: 'heal', share: 15 }], { ...HEAL, ...TEAM }],
  ],
  [
    [['电踢', 'Zap Kick', '전기 차기'], ['带电的一踢，可能造成麻痹。', 'A crackling kick that may numb.', '전기를 띤 발차기. 마비시킬 수 있다.'], [buff('numb', 1, 25)]],
    [['夺电', 'Siphon', '전력 흡수'], ['命中后夺取对手的SP。', 'Steals SP from the foe it hits.', '맞은 상대의 SP를 빼앗는다.'], [{ does: 'sp', amount: -10, tag: 'StealSp' }, { does: 'sp', amount: 10, on: 'self' }]],
    [['连锁闪电', 'Chain Bolt', '연쇄 번개'], ['闪电在一排对手间跳跃。', 'Lightning leaps from foe to foe.', '번개가 상대 사이를 뛰어다닌다.'], [], { isshoot: 1 }],
    [['充能', 'Recharge', '충전'], ['为一名同伴恢复SP和技能次数。', 'Gives an ally SP and more skill uses.', '동료의 SP와 스킬 횟수를 채운다.'], [{ does: 'sp', amount: 40 }, { does: 'uses', count: 1 }], { ...BOOST, incude: 1 }],
  ],
  [
    [['岩撞', 'Rock Ram', '바위 박치기'], ['沉重的撞击，可能降低物防。', 'A heavy charge that may crack Defence.', '묵직한 돌진. 방어를 낮출 수 있다.'], [{ ...stats(2, -20, 'defence'), chance: 50 }], { shake: 1 }],
    [['飞石', 'Skip Stone', '물수제비'], ['石块会弹向身旁的对手。', 'The stone bounces on to a foe nearby.', '돌이 옆의 상대에게 튕긴다.'], [{ does: 'strike', power: 25, tag: 'Jump', on: 'beside' }]],
    [['落石', 'Rockfall', '낙석'], ['巨石砸向一排对手。', 'Boulders pound a whole row.', '바위가 한 줄을 내리친다.'], [], { shake: 1 }],
    [['挑衅', 'Dare', '도발'], ['引一名对手攻击自己，并获得护盾。', 'Draws one foe to itself and gains a shield.', '상대 하나를 도발하고 보호막을 얻는다.'], [buff('taunt', 2), { does: 'shield', share: 25, on: 'self' }], HEX],
  ],
  [
    [['疾翼', 'Swift Wing', '빠른 날개'], ['迅捷的一击，可能再次行动。', 'So fast that it may act again.', '아주 빨라서 한 번 더 행동할 수 있다.'], [{ does: 'again', on: 'self', chance: 20 }]],
    [['风刃', 'Air Blade', '바람 칼날'], ['风刃可能追加一次伤害。', 'A cutting gust that may cut once more.', '한 번 더 벨 수 있는 바람 칼날.'], [{ does: 'strike', power: 25, tag: 'Extra', chance: 50 }]],
    [['狂风', 'Squall', '돌풍'], ['狂风卷过一排对手。', 'A gale tears through a whole row.', '돌풍이 한 줄을 휩쓴다.']],
    [['乘风', 'Updraft', '상승 기류'], ['提高自身攻击，并立即再次行动。', 'Raises its Attack, then acts again.', '공격을 올리고 바로 다시 행동한다.'], [stats(3, 30, 'attack'), { does: 'again', on: 'self' }], { ...BOOST, type: Range.self, incude: 2 }],
  ],
  [
    [['闪击', 'Glint', '섬광'], ['耀眼的一击，可能降低物攻。', 'A dazzling blow that may lower Attack.', '눈부신 일격. 공격을 낮출 수 있다.'], [{ ...stats(2, -20, 'attack'), chance: 50 }]],
    [['光矛', 'Sun Lance', '빛의 창'], ['光矛附带额外的元素伤害。', 'A beam with extra elemental damage.', '원소 피해가 더해지는 빛줄기.'], [{ does: 'strike', power: 15, tag: 'Element' }]],
    [['星雨', 'Starfall', '별똥비'], ['星光洒向一排对手。', 'Stars rain down on a whole row.', '별빛이 한 줄에 쏟아진다.']],
    [['光幕', 'Halo', '빛의 장막'], ['为全队加上护盾。', 'Shields the whole team.', '팀 전체에 보호막을 씌운다.'], [{ does: 'shield', share: 15 }], { ...BOOST, ...TEAM, atktype: Kind.guard }],
  ],
  [
    [['影咬', 'Shade Bite', '그림자 물기'], ['从暗处咬下，吸取少量生命。', 'Bites from the dark and drinks a little HP.', '어둠 속에서 물고 체력을 조금 흡수한다.'], [{ does: 'leech', share: 20, on: 'self' }]],
    [['咒弹', 'Hex Orb', '저주 구슬'], ['暗色的光球，可能留下诅咒。', 'A dark orb that may leave a curse.', '저주를 남길 수 있는 검은 구슬.'], [buff('curse', 2, 50)]],
    [['夜幕', 'Nightfall', '땅거미'], ['黑暗笼罩一排对手。', 'Darkness swallows a whole row.', '어둠이 한 줄을 삼킨다.'], [], { dark: [2, 0, 0.15, 0.4, 0.25] }],
    [['摇篮曲', 'Lullaby', '자장가'], ['多半能让一名对手睡着。', 'Most likely sings one foe to sleep.', '상대 하나를 높은 확률로 재운다.'], [buff('sleep', 2, 80)], HEX],
  ],
]

// biome-ignore format: a table
const GREAT_NAMES: [awakening: Said, giant: Said][] = [
  [['落日', 'Sunfall', '낙일'], ['焚天', 'Inferno', '업화']],
  [['海啸', 'Tidal Roar', '해일'], ['沧溟', 'Deluge', '대홍수']],
  [['荆棘园', 'Wildwood', '가시 숲'], ['世界树', 'World Tree', '세계수']],
  [['雷暴', 'Storm Cloud', '뇌우'], ['天雷', 'Skybreaker', '천둥벼락']],
  [['地裂', 'Quake', '지진'], ['山崩', 'Landslide', '산사태']],
  [['龙卷', 'Cyclone', '회오리'], ['天岚', 'Tempest', '폭풍']],
  [['破晓', 'Daybreak', '여명'], ['极光', 'Supernova', '초신성']],
  [['月蚀', 'Eclipse', '월식'], ['永夜', 'Long Night', '영원한 밤']],
]
const AWAKENING: Said = [
  '攻击所有对手，可能引发元素暴击。',
  'Hits every foe and may spark an elemental crit.',
  '모든 상대를 공격한다. 원소 치명타가 터질 수 있다.',
]
const GIANT: Said = [
  '化身巨兽压倒所有对手，耗尽怒气。',
  'Towers over every foe and spends all its rage.',
  '거대해져 모든 상대를 짓누르고 분노를 다 쓴다.',
]
const ELEMENT_CRIT: Extra = { does: 'strike', power: 20, tag: 'ElementCrit', chance: 30 }
const GIANT_EXTRAS: Extra[] = [
  { does: 'strike', power: 15, tag: 'Prowess', chance: 40 },
  { does: 'rage', amount: -10, on: 'self' },
]

/** `place` 1 to 4: strike, bolt, volley, support. */
export const levelSkill = (element: number, place: number) => 10000 + element * 100 + place
export const awakeningSkill = (element: number) => 20001 + element * 100
/** A book raises it to the levels 2 and 3. */
export const giantSkill = (element: number, level = 1) => 30000 + element * 100 + level

function skill(attribute: number, form: (element: number) => Form, row: Row): Skill {
  const [name, des, extras = [], differs] = row
  const texts = { name: words(...name), des: words(...des) }
  return { ...form(attribute), ...differs, ...texts, ...(attribute > 0 && { attribute }), extras }
}

export const SKILLS: Record<number, Skill> = {
  [FREE_BLOW]: skill(0, strike, [
    ['撞击', 'Tackle', '몸통 박치기'],
    ['普通的撞击，不消耗SP。', 'A plain blow that costs no SP.', 'SP가 들지 않는 평범한 공격.'],
    [],
    { power: 40, sp: 0, uses: 99 },
  ]),
  [STRAY_BLOW]: skill(0, strike, [
    ['乱撞', 'Flail', '마구 날뛰기'],
    ['晕头转向地乱撞。', 'Lashes out in a daze.', '어지러운 채로 마구 부딪친다.'],
    [],
    { power: 40, sp: 0 },
  ]),
  [ANCIENT_SKILL]: skill(7, awakening, [
    ['远古回响', 'Elder Echo', '태고의 메아리'],
    ['远古的力量席卷所有对手。', 'A power of old rolls over every foe.', '태고의 힘이 모든 상대를 휩쓴다.'],
    [],
    { power: 70 },
  ]),
}
for (const [i, rows] of LEVEL_SKILLS.entries()) {
  const element = i + 1
  const [awakened, grown] = GREAT_NAMES[i]!
  for (const [place, form] of [strike, bolt, volley, support].entries())
    SKILLS[levelSkill(element, place + 1)] = skill(element, form, rows[place]!)
  SKILLS[awakeningSkill(element)] = skill(element, awakening, [awakened, AWAKENING, [ELEMENT_CRIT]])
  for (const level of [1, 2, 3])
    SKILLS[giantSkill(element, level)] = skill(element, giant, [
      grown,
      GIANT,
      GIANT_EXTRAS,
      { power: 60 + 15 * level },
    ])
}

const BY_LEVEL = 1
const BY_AWAKENING = 4

/** The column `skill` of a species: what it learns at which level or awakening. The last is a trait. */
export const learnedBy = (element: number): number[][] => [
  ...[1, 1, 10, 20].map((level, i) => [levelSkill(element, i + 1), BY_LEVEL, level]),
  // Later it learns from the next element.
  ...[30, 50].map((level, i) => [levelSkill((element % 8) + 1, i + 1), BY_LEVEL, level]),
  [awakeningSkill(element), BY_AWAKENING, 1],
  [100 + element, BY_AWAKENING, 3, 1],
]

export const tables: Tables = {
  skill: Object.fromEntries(
    Object.entries(SKILLS).map(([id, { extras, uses, ...row }]) => [
      id,
      { ...row, icon: id, num: row.targetnum },
    ]),
  ),
}
