/*
 * Makes the bicycle race known to players: as a daily mode, as a person in the city who leads to
 * it, and in the messages it shows. The mode and the person share one button, and the mode's count
 * is the one that starting a race spends.
 */
import type { Texts } from '../../features'
import { DAILY, type Modes } from '../adventure/modes'
import { i18n as shared } from '../common/contest_words'
import type { People } from '../map/npcs'
import { CITY } from '../map/strollers'
import { RACES } from './race'

const [BUTTON, WAY] = [1083, 242]
const RULES = 1003397

export const modes: Modes = {
  9: {
    tab: DAILY,
    button: BUTTON,
    name: ['自行车赛', 'Bicycle race', '자전거 경주'],
    line: [
      '支持一位选手，为他加油。',
      'Back a rider and cheer them home.',
      '선수를 골라 결승선까지 응원하세요.',
    ],
    rules: [...shared[RULES]!],
    picture: 'blossom_bicycle-0_hare',
    count: RACES,
  },
}

export const people: People = {
  1312201: {
    scene: CITY,
    name: ['发令员蒂莉', 'Tilly the starter', '출발 심판 틸리'],
    figure: 'f52',
    at: [38, 77],
    line: [
      '选手们已经就位。你看好谁？',
      'The riders are on the line. Who’s your pick?',
      '선수들이 출발선에 섰어요. 누구를 응원할래요?',
    ],
    way: WAY,
    button: BUTTON,
  },
}

/**
 * `${str1}` is the lane and `${str0}` the place, so the higher number comes first in all three
 * languages.
 */
export const i18n: Texts = {
  1003402: ['请先支持一位选手', 'Back a rider first', '먼저 응원할 선수를 고르세요'],
  1003403: ['不能再支持更多选手了', 'You can’t back any more riders', '더 이상 선수를 응원할 수 없습니다'],
  1003405: [
    '你支持的${str1}号选手获得第${str0}名',
    'Your rider in lane ${str1} came in at number ${str0}',
    '응원한 ${str1}번 선수가 ${str0}위로 들어왔습니다',
  ],
}
