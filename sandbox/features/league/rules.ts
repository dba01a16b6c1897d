/*
 * Holds the fixed rules of the league: divisions, timetable, venues and prizes, and the table rows
 * that show them to the client. Stages and prizes are computed once as lists, which serve both the
 * league's own logic and the tables. A change to a list therefore reaches both sides, but texts
 * that spell out a number or an hour must be changed by hand.
 */
import { HOUR, MINUTE } from '../../clock'
import { COINS, DIAMONDS, rewards } from '../../rewards'
import { type Rows, type Tables, words } from '../../tables'
import { CHALLENGE, type Modes } from '../adventure/modes'
import { button, level, NOWHERE } from '../main/button'
import type { People } from '../map/npcs'
import { fragmentOf } from '../zuvodex/fragments'
import { RULES } from './texts'

export const DIVISIONS = [0, 1, 2]
/**
 * Used as numbers too: less 1 they index `FEATURED` and `syncDelay`, and they multiply the prizes.
 */
export const [PRELIMINARIES, FINALS] = [1, 2]
/** The row of `limitedtimeactive` during which one can sign up. */
export const SIGN_UP_HOURS = 14
export const SYNC_REST = 30
export const TRIBUTE = rewards([COINS, 2000])

/** The finals' stages on Sunday evening: their rows of `limitedtimeactive`, and when they begin. */
export const STAGES = [17, 18, 19].map((row, at) => ({
  row,
  stage: 3 - at,
  start: 20 * HOUR + at * 30 * MINUTE,
}))
/**
 * Winners are settled when this has passed, at 20:10, 20:40 and 21:10, which leaves 20 minutes
 * before the next stage.
 */
export const STAGE_LASTS = 10 * MINUTE

const FIRST_VENUE = 1_311_201
/** Each makes one stat of both teams a fifth greater. */
export const VENUES = (
  [
    ['attack', 'dusk', ['落日赛场', 'Sunset Ring', '노을 경기장'], ['攻击', 'Attack', '공격']],
    ['defence', 'snow', ['霜原', 'Frost Field', '서리 벌판'], ['防御', 'Defence', '방어']],
    ['speed', 'day', ['风之草原', 'Windy Green', '바람 초원'], ['速度', 'Speed', '속도']],
    ['magic', 'night', ['星光林地', 'Starlit Glade', '별빛 숲'], ['特攻', 'Magic', '특공']],
  ] as const
).map(([stat, mood, name, statName], at) => ({ id: FIRST_VENUE + at, stat, mood, name, statName }))
/**
 * The venue descriptions below say 20% in plain text, so change them together with this.
 */
export const VENUE_GAIN = 1.2

/** The species whose fragments are won, by the round and the division. */
const FEATURED = [
  [1012, 1072, 1111],
  [1091, 1101, 1121],
]

/**
 * Rank 0 is the row for a seat without a placing. The preliminaries need six ranks because 32
 * rivals play five stages, and a loss in the first gives level 6; the finals have three stages and
 * end at 4.
 */
function prizes(type: number, division: number): Rows['lenguerank'][] {
  const worth = type * (division + 1)
  const row = { type, trainer: division + 1 }
  const placings = type === FINALS ? [1, 2, 3, 4] : [1, 2, 3, 4, 5, 6]
  return [
    { ...row, rank: 0, reward: rewards([COINS, 1000 * worth]) },
    ...placings.map((rank) => {
      // Shares fall from 6 for the champion to 1 for rank 6. With a worth of 2 * 3 = 6, the senior
      // champion of the finals gets 20 * 6 * 6 = 720 diamonds.
      const share = 7 - rank
      // The first three ranks get 15, 10 and 5 fragments.
      const fragments = rank <= 3 ? rewards([fragmentOf(FEATURED[type - 1]![division]!), 20 - 5 * rank]) : []
      // Guesses get dearer towards the final: 20 diamonds at rank 4, 50 at rank 1. A right one
      // returns double, plus 100 coins for each diamond staked.
      const stake = 10 * (6 - rank)
      return {
        ...row,
        rank,
        reward: [...rewards([DIAMONDS, 20 * share * worth], [COINS, 2000 * share * worth]), ...fragments],
        ...(type === FINALS && {
          guesscost: rewards([DIAMONDS, stake]),
          guessreward: rewards([DIAMONDS, 2 * stake], [COINS, 100 * stake]),
        }),
      }
    }),
  ]
}

/**
 * The order decides the row ids in `lenguerank`: 21 rows of preliminaries come first, so the
 * finals start at 22.
 */
export const PRIZES = [PRELIMINARIES, FINALS].flatMap((type) => DIVISIONS.flatMap((at) => prizes(type, at)))

/**
 * Divisions count from 0 here but from 1 in the rows. A rank without a row gives undefined, which
 * callers have to handle.
 */
export const prizeOf = (type: number, division: number, rank: number) =>
  PRIZES.find((row) => row.type === type && row.trainer === division + 1 && row.rank === rank)

/**
 * Times are counted from the start of the day, and day 0 is Sunday.
 */
const open = (opendays: number[], start: number, endl: number) => ({ opendays, startTime: [{ start, endl }] })
const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6]
const BUTTON = 1137
const STEWARD = 1_310_501

export const tables: Tables = {
  buttonsort: {
    [BUTTON]: button(NOWHERE, 0, 'badge-5', ['联赛', 'League', '리그'], level(30), 234),
    1138: button(NOWHERE, 0, 'crown-6', ['联赛决赛', 'Finals', '리그 결선'], level(30), 235),
  },
  limitedtimeactive: {
    [SIGN_UP_HOURS]: open(EVERY_DAY, 0, 23 * HOUR),
    15: open(EVERY_DAY, 23 * HOUR, 23.5 * HOUR),
    16: open(EVERY_DAY, 23.5 * HOUR, 24 * HOUR),
    ...Object.fromEntries(STAGES.map(({ row, start }) => [row, open([0], start, start + STAGE_LASTS)])),
  },
  refreshlist: { 8: { time: [0] } },
  configvalue: { 10394: { content: `${SYNC_REST}` } },
  lenguerank: Object.fromEntries(PRIZES.map((row, at) => [at + 1, row])),
  cardcharacter: Object.fromEntries(
    VENUES.map(({ id, mood, name: [chinese, english, korean], statName: [zh, en, kr] }) => {
      const des = words(`双方精灵的${zh}提高20%。`, `${en} +20% for both teams.`, `양 팀 정령의 ${kr} +20%.`)
      return [id, { name: words(chinese, english, korean), des, describe: des, icon: `venue_${mood}` }]
    }),
  ),
}

export const people: People = {
  [STEWARD]: {
    scene: 20001,
    name: ['联赛司仪塞德里克', 'Cedric the herald', '리그 진행자 세드릭'],
    figure: 'm26',
    at: [72, 74],
    way: 234,
    button: BUTTON,
  },
}

export const modes: Modes = {
  15: {
    tab: CHALLENGE,
    button: BUTTON,
    name: ['联赛', 'The league', '리그'],
    time: ['周日 20:00 决赛', 'Finals on Sunday, 20:00', '일요일 20:00 결선'],
    line: [
      '争夺本组冠军，或竞猜胜者',
      'Fight for the title, or predict who takes it',
      '우승에 도전하거나 승자를 예측하세요',
    ],
    rules: RULES,
    picture: 'storm_crown_drake',
    npc: STEWARD,
  },
}
