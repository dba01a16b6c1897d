/*
 * Holds the numbers of the guild war that the other modules calculate with, and writes the same
 * numbers into the tables. Keeping both on the same constants makes the displayed thresholds and
 * prizes agree with those applied.
 */
import { campPlaces } from '../../art/world/camp'
import { HOUR } from '../../clock'
import { type Bonus, COINS, DIAMONDS, rewards, rows } from '../../rewards'
import { type Rows, type Tables, words } from '../../tables'
import { CAMP } from '../guild/camp'
import { DETECTOR, TREASURE_MAP } from '../guild/digging'
import { MERIT } from '../guild/donations'
import type { Counts } from '../item/counts'
import { button, LEFT, level } from '../main/button'
import type { People } from '../map/npcs'
import { everyDay, minutes } from '../schedule/hours'

export const [WAR, TRUCE, FIGHT] = [20, 21, 23]
export const HERALD = 1210801
export const CHALLENGES = 52
/**
 * Challenge types 1 to 3 are attacks worth up to that many stars, and RUINS is type 4, a raid on a
 * stronghold that has lost all its stars.
 */
export const [STARS, RUINS, RAIDS] = [3, 4, 3]
/** How strong the defenders are, in ten thousand, by the challenge's type. */
export const DIFFICULTIES = [8000, 10_000, 13_000, 10_000]
/** So long one must have been in the guild. */
export const TRIAL = HOUR
const DAILY = 5

/**
 * The thresholds are 0, 100, 300, 600 and 1000, so even a war without experience has level 1.
 * Entries with a third element are shares in ten-thousandths: level 2 gives 120 flat on the first
 * attribute and 3% on the next two.
 */
export const BUFFS = rows(5, (lv) => ({
  exp: 50 * lv * (lv - 1),
  buff: [
    [1, 60 * lv],
    [2, 150 * lv, 1],
    [3, 150 * lv, 1],
  ] satisfies Bonus[],
}))

export const WIN = rewards([MERIT, 80], [COINS, 8000])
export const RAID = rewards([MERIT, 40], [COINS, 3000])
export const CHEST = rewards([MERIT, 200], [DIAMONDS, 60], [TREASURE_MAP, 1])
/**
 * Indexed by the number of balls already opened, so the first is free; the last price, 50, is for
 * opening all three at once, against 0 + 20 + 40 one by one.
 */
export const BALL_PRICES = rewards([DIAMONDS, 0], [DIAMONDS, 20], [DIAMONDS, 40], [DIAMONDS, 50])

/**
 * The boxes need 1, 3 and 5 challenges. The last equals DAILY, so lowering that would put it out
 * of reach.
 */
export const BOXES = rows(3, (id) => ({
  challenge: 2 * id - 1,
  reward: rewards([MERIT, 50 * id], [DIAMONDS, 10 * id], [DETECTOR, 2 * id]),
}))

const prize = (first: number, last: number, share: number): Rows['guildcontestrank'] => ({
  ranking: [first, last],
  reward: rewards([DIAMONDS, 20 * share], [MERIT, 100 * share], [COINS, 5000 * share]),
})
/**
 * Keep these ascending and without gaps, since the search for a prize compares only the upper end
 * of each range. First place has share 10: 200 diamonds, 1000 merit and 50,000 coins.
 */
export const PRIZES = [
  prize(1, 1, 10),
  prize(2, 2, 8),
  prize(3, 3, 6),
  prize(4, 6, 4),
  prize(7, 10, 2),
  prize(11, 50, 1),
]

export const tables: Tables = {
  limitedtimeactive: {
    [WAR]: everyDay(minutes(10)),
    [TRUCE]: everyDay(minutes(10, 20)),
    [FIGHT]: everyDay(minutes(20)),
  },
  configvalue: {
    10389: { content: `0|0|0|0|${TRIAL}` },
    10393: { content: DIFFICULTIES.join('|') },
    10424: { content: `${DAILY}|${RAIDS}` },
  },
  guildcontestbuff: BUFFS,
  guildcontestdifficulty: { [STARS]: { winreward: WIN }, [RUINS]: { winreward: RAID } },
  guildcontestnum: BOXES,
  guildcontestrank: rows(PRIZES.length, (id) => PRIZES[id - 1]!),
  passReward: { 20006: { price: BALL_PRICES } },
  buttonsort: {
    1153: button(LEFT, 91, 'flag-0', ['公会争霸', 'Guild war', '길드전'], level(30), 264, { npcid: HERALD }),
  },
}

export const counts: Counts = {
  [CHALLENGES]: { name: words('争霸挑战', 'war challenges', '길드전 도전'), daily: DAILY, buyable: 0 },
}

export const people: People = {
  [HERALD]: {
    scene: CAMP,
    name: ['传令官伊索德', 'Herald Isolde', '전령관 이졸데'],
    figure: 'f28',
    at: campPlaces.folk.herald,
    line: ['号角已经吹响，出发吧！', 'The horns have sounded. To the front!', '나팔이 울렸어요. 전선으로!'],
    way: 264,
  },
}
