/*
 * Supplies the wording and the entries through which the trial shows itself: texts by id, an entry
 * among the adventure modes and an astrologer in the city. Each text is a triple of Chinese,
 * English and Korean. The name and the rules are written once and shared between the texts and the
 * mode, so the two cannot drift apart.
 */
import type { Texts } from '../../features'
import { CHALLENGE, type Modes } from '../adventure/modes'
import type { People } from '../map/npcs'
import { CITY } from '../map/strollers'
import { LEAST_LEVEL } from './floors'

const [WAY, BUTTON] = [129, 1084]
const NAME: Texts[number] = ['星座试炼', 'Zodiac Trial', '별자리 시련']
/**
 * The level is filled in at import from the same constant that `teamRules` in trial.ts checks, so
 * text and check change together.
 */
const RULES: Texts[number] = [
  `依次挑战十二宫，${LEAST_LEVEL}级以上的精灵才能出战。\n双方的伤势会保留，倒下的精灵当天不能再出战。\n每通过一关都可以开启宝箱。试炼每天重新开始。`,
  `Climb the twelve signs one by one, with creatures of level ${LEAST_LEVEL} or more.\nWounds carry over on both sides, and a creature that falls is out for the day.\nEach stage that you pass has boxes to open. The trial starts anew every day.`,
  `${LEAST_LEVEL}레벨 이상의 정령으로 열두 별자리에 차례로 도전하세요.\n양쪽의 부상은 그대로 남고, 쓰러진 정령은 그날 다시 출전할 수 없습니다.\n클리어한 스테이지마다 상자를 열 수 있습니다. 시련은 매일 새로 시작됩니다.`,
]

/**
 * Placeholders such as ${str0} stand in plain quotes and so stay in the text unfilled; in
 * backticks they would be read as variables.
 */
export const i18n: Texts = {
  1002805: ['我方战力：${str0}', 'Your power: ${str0}', '내 전투력: ${str0}'],
  1002807: ['${str0} Lv.${str1}', '${str0} · Lv.${str1}', '${str0} Lv.${str1}'],
  1003004: RULES,
  1003036: ['这一关已经通过了', 'You’ve already passed this stage', '이미 클리어한 스테이지입니다'],
  1003037: ['请先通过前面的关卡', 'Win the stages before it first', '앞의 스테이지를 먼저 클리어하세요'],
  1003632: NAME,
}

export const modes: Modes = {
  19: {
    tab: CHALLENGE,
    button: BUTTON,
    name: NAME,
    line: [
      '带着伤势，连闯十二宫。',
      'Twelve signs, and no rest between them.',
      '쉬지 않고 열두 별자리를 오르세요.',
    ],
    rules: RULES,
    picture: 'night_star-2_moth',
  },
}

export const people: People = {
  1311801: {
    scene: CITY,
    name: ['占星师塞琳', 'Selene the astrologer', '점성술사 셀레네'],
    figure: 'f44',
    at: [81, 60],
    line: [
      '今夜十二宫都亮着。你能走到第几宫？',
      'All twelve signs are bright tonight. How far will you climb?',
      '오늘 밤 열두 별자리가 모두 빛나네요. 어디까지 오를 수 있을까요?',
    ],
    way: WAY,
    button: BUTTON,
  },
}
