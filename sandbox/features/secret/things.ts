/*
 * Defines what can lie on a plot and what a trainer can carry, both as constants for other code
 * and as table rows. A plot holds a Type and an event id; for keys, chests, traps, bombs and
 * boulders the id is a Thing and names a row of adventurelandItem directly, while a boost carries
 * its BUFFS id. ITEMS feeds two tables: each entry becomes an item, and those with a price also
 * get a priced row in adventurelandItem.
 */
import { DIAMONDS, rewards } from '../../rewards'
import { type Rows, type Said, type Tables, words } from '../../tables'
import { about, item } from '../item/items'

/**
 * The thousands of a Thing's id repeat its type, as 5002 has type 5, and the boosts' rows from
 * 3001 on follow suit. Packs, the elite and the boss have no Thing; their event ids come from
 * poolOf.
 */
export const Type = {
  keys: 1,
  box: 2,
  buff: 3,
  spikes: 4,
  bomb: 5,
  bog: 6,
  boulder: 7,
  pack: 10,
  elite: 11,
  boss: 12,
} as const

/** Rows of `adventurelandItem`. */
export const Thing = {
  keys: 1001,
  box: 2001,
  goldenBox: 2002,
  spikes: 4001,
  rowBomb: 5001,
  columnBomb: 5002,
  bomb: 5003,
  bog: 6001,
  boulder: 7001,
} as const

export const [TELEPORT, PICK, REVIVE, HEAL] = [8801, 8802, 8803, 8804]
export const FRESH_MAP = 1_412_101

/** By their ids. The two that raise attack are of one group. */
export const BUFFS: Record<number, { stat: 'attack' | 'defence'; percent: number; name: Said }> = {
  1412201: { stat: 'attack', percent: 15, name: ['攻击', 'Attack', '공격'] },
  1412202: { stat: 'attack', percent: 30, name: ['攻击', 'Attack', '공격'] },
  1412203: { stat: 'defence', percent: 25, name: ['防御', 'Defence', '방어'] },
}

// biome-ignore format: a table
const ITEMS: [id: number, icon: string, name: Said, about: Said, price?: number][] = [
  [TELEPORT, 'kite-5', ['传送风筝', 'Wander kite', '순간이동 연'], ['带你飞到一块未翻开的地块。', 'Carries you to an unopened plot.', '아직 열지 않은 구역으로 데려갑니다.'], 20],
  [PICK, 'hammer-1', ['碎石锤', 'Rock hammer', '바위 망치'], ['点击巨石即可将它敲碎。', 'Tap a boulder to smash it with this.', '바위를 누르면 부술 수 있습니다.'], 10],
  [REVIVE, 'herb-2', ['还魂草', 'Waking herb', '부활초'], ['让一只倒下的精灵完全恢复。', 'Brings one fainted creature back at full HP.', '쓰러진 정령 하나를 완전히 회복시킵니다.'], 30],
  [HEAL, 'honey-7', ['花蜜露', 'Healing nectar', '치유의 꿀'], ['让队伍恢复一半生命。', 'Gives a whole team half its HP back.', '팀 전체의 체력을 절반 회복합니다.'], 20],
  [8805, 'boots-3', ['行动力', 'Action points', '행동력'], ['每翻开一块地块消耗1点。', 'Opening a plot takes one.', '구역을 열 때마다 1씩 사용합니다.']],
  [8806, 'key-1', ['庭院钥匙', 'Garden key', '정원 열쇠'], ['用来打开秘境里的宝箱。', 'Opens the chests of a secret land.', '비경의 상자를 엽니다.']],
  [8807, 'cards-0', ['必杀卡', 'Knockout card', '필살 카드'], ['不经战斗击败首领以外的怪物。', 'Beats any monster but the boss without a fight.', '보스가 아닌 몬스터를 전투 없이 물리칩니다.']],
  [8808, 'compass', ['探索点', 'Exploration points', '탐험 포인트'], ['进入秘境时消耗，每天恢复。', 'Pays your way into a secret land. Refills every day.', '비경 입장에 사용하며 매일 회복됩니다.']],
  [FRESH_MAP, 'scroll-3', ['秘境地图', 'Garden map', '비경 지도'], ['刷新一次秘境列表。', 'Refreshes the list of secret lands once.', '비경 목록을 한 번 새로고침합니다.']],
]

const [BUBBLE, SPARKS, SMOKE, BLAST, POISON] = [10039, 10061, 10059, 10065, 10062]

/**
 * Being spread last, more can override the defaults, as the keys do with showname 0.
 */
const thing = (icon: string, name: Said, more: Partial<Rows['adventurelandItem']> = {}) => ({
  icon,
  name: words(...name),
  showname: 1,
  ...more,
})

/**
 * Things, boosts and priced items share the keys of adventurelandItem, and a later row replaces an
 * earlier one with the same id, so no id may be used twice among them.
 */
export const tables: Tables = {
  item: Object.fromEntries(
    ITEMS.map(([id, icon, name, said]) => [id, item('PROP', 3, icon, name, about(...said))]),
  ),
  adventurelandItem: {
    [Thing.keys]: thing('key-1', ['钥匙', 'Keys', '열쇠'], { showname: 0 }),
    [Thing.box]: thing('chest-9', ['木宝箱', 'Oak chest', '나무 상자'], {
      keyquantity: 1,
      anipathid: [SPARKS],
    }),
    [Thing.goldenBox]: thing('chest-2', ['金宝箱', 'Gold chest', '황금 상자'], {
      keyquantity: 2,
      anipathid: [SPARKS],
      get: words(
        '里面还有一张必杀卡！',
        'There was a knockout card in it too!',
        '필살 카드도 들어 있었습니다!',
      ),
    }),
    [Thing.spikes]: thing('spikes-8', ['尖刺', 'Spikes', '가시']),
    [Thing.rowBomb]: thing('bomb-1', ['横排炸弹', 'Row bomb', '가로 폭탄'], { anipathid: [BLAST] }),
    [Thing.columnBomb]: thing('bomb-5', ['竖排炸弹', 'Column bomb', '세로 폭탄'], { anipathid: [BLAST] }),
    [Thing.bomb]: thing('bomb-0', ['大炸弹', 'Big bomb', '큰 폭탄'], { anipathid: [BLAST], range: [5, 5] }),
    [Thing.bog]: thing('bog-6', ['毒沼', 'Bog', '독 늪'], { anipathid: [POISON] }),
    [Thing.boulder]: thing('boulder-8', ['巨石', 'Boulder', '바위'], { anipathid: [SMOKE] }),
    ...Object.fromEntries(
      Object.entries(BUFFS).map(([id, { stat, percent, name }], at) => {
        const [zh, en, kr] = name.map((word) => `${word} +${percent}%`)
        const said = words(zh!, en!, kr!)
        const buff = { cardcharacterID: Number(id), bufftype: stat === 'attack' ? 1 : 2 }
        // Integer keys are walked in rising order, so 1412201 to 1412203 become rows 3001 to 3003,
        // and cardcharacterID keeps the way back to BUFFS. Adding a smaller id would shift the
        // rows after it.
        return [
          3001 + at,
          thing(stat, name, { ...buff, describe: said, get: said, animpath: BUBBLE, anipathid: [SPARKS] }),
        ]
      }),
    ),
    ...Object.fromEntries(
      ITEMS.flatMap(([id, icon, name, , price]) =>
        price ? [[id, thing(icon, name, { price: rewards([DIAMONDS, price]) })]] : [],
      ),
    ),
  },
}
