/*
 * Supplies the texts of the trial in Chinese, English and Korean: its entry among the modes, the
 * man in the city who leads to it, and the lines of its screens. There is no logic here, but the
 * words repeat rules that other code carries out.
 */
import type { Texts } from '../../features'
import { CHALLENGE, type Modes } from '../adventure/modes'
import type { People } from '../map/npcs'
import { CITY } from '../map/strollers'
import { PLAYS } from './matches'

/**
 * The mode and the man in the city share the button, so both lead to the same place.
 */
const [BUTTON, WAY] = [1102, 158]

/**
 * Used twice, in the mode and as a text of its own. The 30 and 12 points, the free first ball and
 * the closing at 23:00 are fixed in the code of seasons and matches; change them together.
 */
const RULES: [string, string, string] = [
  '派出三支队伍，依次与对手的三支队伍交战，先赢两场者获胜。同一进化链的精灵只能上阵一只。\n胜利获得30积分，失败扣除12积分，积分决定段位和名次。每场对战后可以免费打开一个球。\n赛季从周一持续到周日23:00，结束后按名次领取奖励。',
  'Your three teams meet your opponent’s three, one after the other. Two wins take the match. Only one creature of each family can be fielded.\nA win earns 30 points and a loss costs 12. Points decide your tier and your rank. After every match you open one ball for free.\nA season runs from Monday until 23:00 on Sunday. Then you claim the reward for your rank.',
  '세 팀이 상대의 세 팀과 차례로 싸우며, 먼저 두 번 이기면 승리합니다. 같은 진화 계열의 정령은 한 마리만 배치할 수 있습니다.\n승리하면 30점을 얻고 패배하면 12점을 잃으며, 점수가 등급과 순위를 정합니다. 전투가 끝날 때마다 볼 하나를 무료로 엽니다.\n시즌은 월요일부터 일요일 23:00까지이며, 끝나면 순위 보상을 받습니다.',
]

/**
 * `count` points to the plays of the matches, so the mode goes by the same count that a battle
 * uses up.
 */
export const modes: Modes = {
  20: {
    tab: CHALLENGE,
    button: BUTTON,
    name: ['布兰诺克试炼', 'Brannock Trial', '브래녹 시련'],
    time: ['周日23:00结算', 'Until Sunday 23:00', '일요일 23:00까지'],
    line: ['三支队伍，三局两胜。', 'Three teams a side, best of three.', '세 팀이 겨루는 3판 2선승제.'],
    rules: RULES,
    picture: 'ember_shield-2_bear',
    count: PLAYS,
  },
}

export const people: People = {
  1311301: {
    scene: CITY,
    name: ['试炼官布兰诺克', 'Marshal Brannock', '시련관 브래녹'],
    figure: 'm47',
    at: [66, 77],
    line: [
      '一支强队谁都有。你拿得出三支吗？',
      'Anyone can raise one good team. Can you field three?',
      '강한 팀 하나는 누구나 있지. 셋을 내보낼 수 있겠나?',
    ],
    way: WAY,
    button: BUTTON,
  },
}

/**
 * The `${str0}` stands in plain quotes, so it is not filled in here but stays in the text as a
 * mark. Every language needs to keep it.
 */
export const i18n: Texts = {
  1002101: ['已领取', 'Claimed', '수령 완료'],
  1002316: ['第一队', 'First team', '첫 번째 팀'],
  1002317: ['第二队', 'Second team', '두 번째 팀'],
  1002318: ['第三队', 'Third team', '세 번째 팀'],
  1002614: ['剩余次数：${str0}', 'Plays left: ${str0}', '남은 횟수: ${str0}'],
  1002971: RULES,
  1002983: [
    '参加试炼，赛季结束后即可领奖',
    'Take part, and claim your reward when the season ends',
    '시련에 참가하고 시즌이 끝나면 보상을 받으세요',
  ],
  1002984: ['本赛季名次', 'Your rank this season', '이번 시즌 순위'],
  1002989: ['已匹配${str0}秒', 'Searching… ${str0}s', '찾는 중… ${str0}초'],
  1002991: ['${str0}秒后开战', 'The battle begins in ${str0}s', '${str0}초 후 전투 시작'],
  1003170: ['三支队伍都要有精灵', 'All three teams need a creature', '세 팀 모두에 정령을 배치하세요'],
  1003205: ['上赛季名次', 'Your rank last season', '지난 시즌 순위'],
  1003463: ['赛季剩余${str0}', 'Season ends in ${str0}', '시즌 종료까지 ${str0}'],
  1003599: ['前往', 'Go', '이동'],
  1003646: [
    '没有找到对手，请再试一次',
    'No opponent was found. Try again',
    '상대를 찾지 못했습니다. 다시 시도하세요',
  ],
}
