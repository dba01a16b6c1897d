/*
 * Builds the shared lookup tables: configuration values, colours, currencies, attributes and
 * ranks. Lists inside a configuration value travel as one string with `|` between the parts.
 * Attribute and rank rows are generated from ordered lists, with the place in the list plus one as
 * the id, so reordering a list renumbers its rows.
 */
import { type Tables, words } from '../../tables'

/**
 * Makes a row whose content is a string even for a single number: constant(20) gives '20', and
 * constant(15, 30, 45) gives '15|30|45'.
 */
const constant = (...values: (number | string)[]) => ({ content: values.join('|') })

/**
 * The order sets the attribute ids, counting from 1. The first six follow the order of COLUMNS in
 * creatures/roster.ts, which numbers a creature's `type` the same way, so moving one here would
 * put the wrong name on its value.
 */
const ATTRIBUTES = [
  ['生命', 'HP', '체력'],
  ['物攻', 'Attack', '공격'],
  ['特攻', 'Magic', '특공'],
  ['物防', 'Defence', '방어'],
  ['特防', 'Ward', '특방'],
  ['速度', 'Speed', '속도'],
  ['命中', 'Accuracy', '명중'],
  ['闪避', 'Dodge', '회피'],
  ['暴击', 'Crit', '치명타'],
  ['抗暴', 'Crit resist', '치명 저항'],
  ['减伤', 'Damage cut', '피해 감소'],
  ['增伤', 'Damage boost', '피해 증가'],
] as const
/**
 * Paired with ATTRIBUTES by place, so both lists must stay equally long. The `!` at the lookup
 * hides a missing icon from the type checker. Place 6 gives attribute 7, Accuracy, the icon 'bow'.
 */
const ICONS = [
  'health',
  'attack',
  'magic',
  'defence',
  'ward',
  'speed',
  'bow',
  'feather',
  'flame',
  'helmet',
  'shell',
  'sword',
]

/**
 * The three strings of 10007 must list the same eight colours in the same order, because a colour
 * is known by its place. Currency ids have gaps, 15 following 13, so they are written out instead
 * of counted. Attribute 2 becomes 'Attack', with 'Attack bonus' as `value1`, serial [2] and icon
 * 'attack'. In `dan`, Gold is third and gets id 3, 3 stars and a `starpoint` of 30.
 */
export const tables: Tables = {
  configvalue: {
    // Cells of a bag page, and the pages that everybody has.
    10005: constant(20),
    10006: constant(5),
    // The colours by their numbers.
    10007: {
      content: words(
        '灰色|绿色|蓝色|紫色|橙色|红色|金色|白色',
        'Grey|Green|Blue|Purple|Orange|Red|Gold|White',
        '회색|초록|파랑|보라|주황|빨강|금색|흰색',
      ),
    },
    10008: constant(15, 30, 45, 60, 75, 90),
    10116: constant(0),
    10144: constant(0),
    10148: constant(100),
    // How many lines the chats keep: the first of the world's and the guild's, the third of private ones.
    10205: constant(60, 60, 60),
    10211: { content: 'E|D|C|C+|B|B+|A|A+|S|SS|SSS' },
    10225: constant(1),
    10323: constant(10, 15, 20, 25, 30, 40, 50),
    // Items that can be had by exchange, and what is given for them.
    10335: constant(6022, 6034, 6038),
    10336: constant(6081),
    10432: constant(7),
    // Buttons that lead to offers, each with its way.
    10437: constant('1191:315', '1208:326', '1215:334', '1229:350'),
  },
  // An item's name has the colour of its quality. 1 is for enough of something and 5 for too little: see 1001, 1005.
  color: {
    1: { color: '23761F', outline: '' },
    2: { color: '23761F', outline: '' },
    3: { color: '1F66B8', outline: '' },
    4: { color: '7A3FC4', outline: '' },
    5: { color: 'C02A35', outline: '' },
    6: { color: 'BF2833', outline: '' },
    7: { color: '8C5A00', outline: '' },
    8: { color: '4A2D28', outline: '' },
    9: { color: '7E5540', outline: '' },
    10: { color: 'FFFDF3', outline: '2B1B45' },
    11: { color: 'C9F290', outline: '2B1B45' },
    12: { color: 'B2E6FF', outline: '2B1B45' },
    13: { color: 'E2C4FF', outline: '2B1B45' },
    14: { color: 'FFC274', outline: '2B1B45' },
    15: { color: 'FFBBA6', outline: '2B1B45' },
    16: { color: 'FFE27A', outline: '2B1B45' },
    17: { color: 'DAD5E2', outline: '2B1B45' },
    18: { color: 'FFE27A', outline: '2B1B45' },
    19: { color: 'D9CBF7', outline: '2B1B45' },
    20: { color: 'FFFDF3', outline: '2B1B45' },
    21: { color: 'FFE27A', outline: '2B1B45' },
    22: { color: 'FFFDF3', outline: '2B1B45' },
    23: { color: '4A2D28', outline: '' },
    24: { color: 'FFFDF3', outline: '84430F' },
    25: { color: '4A2D28', outline: '' },
    26: { color: '8C5A00', outline: '' },
    1001: { color: '665D70', outline: '' },
    1005: { color: 'AD4E06', outline: '' },
  },
  currency: {
    1: { name: 'gold' },
    2: { name: 'coin' },
    3: { name: 'exp' },
    4: { name: 'cardexp' },
    5: { name: 'clothes' },
    6: { name: 'fashion' },
    7: { name: 'friendpoint' },
    8: { name: 'homecoin' },
    9: { name: 'gamecoin' },
    10: { name: 'zuvoarenapoint' },
    11: { name: 'allipay' },
    12: { name: 'budokanpoint' },
    13: { name: 'starcoin' },
    15: { name: 'pstonecoin' },
    19: { name: 'dailypoint' },
    22: { name: 'wheelpoint' },
    23: { name: 'superrebate' },
    24: { name: 'drawcardbeast' },
  },
  attribute: Object.fromEntries(
    ATTRIBUTES.map(([zh, en, kr], i) => [
      i + 1,
      {
        value: words(zh, en, kr),
        value1: words(`${zh}加成`, `${en} bonus`, `${kr} 보너스`),
        word: words(zh, en, kr),
        serial: [i + 1],
        icon: ICONS[i]!,
      },
    ]),
  ),
  dan: Object.fromEntries(
    [
      words('青铜', 'Bronze', '브론즈'),
      words('白银', 'Silver', '실버'),
      words('黄金', 'Gold', '골드'),
      words('铂金', 'Platinum', '플래티넘'),
      words('钻石', 'Diamond', '다이아'),
      words('王者', 'Champion', '챔피언'),
    ].map((name, i) => [i + 1, { name, star: 3, starpoint: 10 * (i + 1) }]),
  ),
}
