import { expect, test } from 'vitest'
// Stops at an id that two files claim, and names both.
import '../../sandbox/features'
import { tables } from '../../sandbox/tables'
import { sources } from './imports'

const client = [...sources].filter(([file]) => file.startsWith('src/'))

test.each([
  { table: 'i18n', id: /(?<![\w.])(?!1000000)10[0-4]\d{4}\b/g },
  { table: 'err', id: /(?<![\w.])3[267]0\d\d\b(?<!000)/g },
] as const)('every id of the table $table that the client names has words', ({ table, id }) => {
  const named = client.flatMap(([file, text]) => (text.match(id) ?? []).map((id) => ({ file, id })))
  expect(named.length).toBeGreaterThan(30)
  expect(
    named.filter(({ id }) => !tables[table][Number(id)]).map(({ file, id }) => `${id} in ${file}`),
    `Add them to \`${table}\` in your feature's folder of sandbox/features. Count a series on from its first text.`,
  ).toEqual([])
})

test('a text takes the same values in all three languages', () => {
  const places = (text: string) => String(text.match(/\$\{\w+\}/g)?.sort() ?? '')
  const texts = [
    ...Object.entries(tables.i18n).map(([id, row]) => ({ id, ...row.value })),
    ...Object.entries(tables.err).map(([id, row]) => ({ id, ...row.content })),
  ]
  expect(texts.filter(({ zh, en, kr }) => places(zh) !== places(en) || places(kr) !== places(en))).toEqual([])
})

/** What the game no longer says, and what it says instead. */
const OLD_WORDS: Record<'zh' | 'en' | 'kr', [RegExp, string][]> = {
  zh: [
    [/宠物屋/, '宠物房'],
    [/日常副本/, '每日副本'],
    [/磨刀石/, '强化石'],
    [/星尘/, '星砂'],
    [/精灵球|普通球/, '捕捉球'],
    [/超古代/, '超远古'],
    [/巨大化|巨大技能/, '巨化'],
  ],
  en: [
    [/lantern vale\b/i, 'Lantern Valley'],
    [/breeding room/i, 'nursery'],
    [/daily trip/i, 'daily dungeon'],
    [/underground city|city below/i, 'Undercity'],
    [/cross-server/i, 'realm'],
    [/\b[Ee]xp\b/, 'EXP'],
    [/intimacy/i, 'friendship'],
    [/super-ancient/i, 'ancient'],
    [/\bdecoy/i, 'stand-in'],
    [/\btomes?\b/i, 'book'],
    [/smelt/i, 'melt'],
    [/decompos/i, 'salvage'],
    [/synthesi[sz]e/i, 'combine'],
    [/\binject/i, 'infuse'],
    [/contribution/i, 'merit'],
    [/lifelong|month card|week card/i, 'lifetime, monthly and weekly card'],
    [/found a guild/i, 'create a guild'],
    [/\bbanker/i, 'dealer'],
  ],
  kr: [
    [/[을이은과]\([를가는와]\)|[를가는와]\([을이은과]\)|\(으\)로/, 'a sentence that needs no particle there'],
    [/등불 계곡/, '등불 골짜기'],
    [/사육장/, '보금자리'],
    [/펫 하우스/, '펫 룸'],
    [/아레나/, '투기장'],
    [/현상 보스/, '현상금 보스'],
    [/서버 연합/, '통합'],
    [/보상 회수/, '보상 되찾기'],
    [/특수 ?(공격|방어)/, '특공, 특방'],
    [/크리티컬/, '치명타'],
    [/레벨업/, '레벨 업'],
    [/방생/, '놓아주기'],
    [/제련/, '녹이기'],
    [/세련(?!된)/, '재설정'],
    [/별가루/, '별모래'],
    [/홍바오/, '행운 봉투'],
    [/월정액/, '월간 카드'],
    [/고급 보상/, '프리미엄 보상'],
    [/갱신|새로 고침/, '새로고침'],
  ],
}

const CAPTION =
  /(['"`])([^'"`]*\p{Script=Han}[^'"`]*)\1,\s*(['"`])((?:\\.|(?!\3)[^\\])*)\3,\s*(['"`])([^'"`]*\p{Script=Hangul}[^'"`]*)\5/gsu

test('one thing has one name: its old ones don’t come back', () => {
  const captions = [...sources].flatMap(([file, code]) =>
    [...code.matchAll(CAPTION)].map(([, , zh, , en, , kr]) => ({ file, zh: zh!, en: en!, kr: kr! })),
  )
  expect(captions.length).toBeGreaterThan(4000)
  expect(
    captions.flatMap(({ file, ...caption }) =>
      (['zh', 'en', 'kr'] as const).flatMap((language) =>
        OLD_WORDS[language]
          .filter(([old]) => old.test(caption[language]))
          .map(([, instead]) => `${file}: “${caption[language]}” → ${instead}`),
      ),
    ),
  ).toEqual([])
})
