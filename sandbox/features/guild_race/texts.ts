/*
 * Holds the wording of the guild race and its two ways in: a button in the main view and a coach
 * who stands in the guild camp. Both lead to the same place through one shared number. The texts
 * also cover the rankings, the boxes and the prize letter.
 */
import { campPlaces } from '../../art/world/camp'
import type { Texts } from '../../features'
import type { Tables } from '../../tables'
import { CAMP } from '../guild/camp'
import { button, LEFT, level } from '../main/button'
import type { People } from '../map/npcs'

/**
 * The numbers of the letter's title and text, both defined in i18n below. The text has one slot,
 * player0, which the standings fill with the guild's rank.
 */
export const PRIZE_LETTER = { title: 1211501, text: 1211502 }
const [COACH, BUTTON, WAY] = [1211501, 1116, 171]

export const tables: Tables = {
  buttonsort: {
    [BUTTON]: button(LEFT, 91, 'boots-5', ['公会竞速', 'Guild race', '길드 경주'], level(20), WAY),
  },
}

export const people: People = {
  [COACH]: {
    scene: CAMP,
    name: ['教练皮普', 'Coach Pip', '코치 핍'],
    figure: 'm14',
    at: campPlaces.folk.racer,
    line: ['鞋带系好了吗？开跑吧！', 'Laces tied? Then let’s run!', '신발 끈 묶었지? 달려 보자!'],
    way: WAY,
  },
}

/**
 * Several texts repeat rules that live in code: 10 points a metre and the finish at 700 m come
 * from the track, the five best runners from the guild's score, and what a box holds from the
 * race. Change them together, in all three languages.
 */
export const i18n: Texts = {
  1002050: ['奖励', 'Prize', '보상'],
  1002706: ['名字', 'Name', '이름'],
  1003178: ['公会竞速', 'Guild race', '길드 경주'],
  1003182: ['公会排行', 'Guild ranking', '길드 순위'],
  1003183: ['成员排行', 'Member ranking', '길드원 순위'],
  1003185: [
    '点击箭头或跑道来换道。障碍会消耗生命，食物恢复生命，蓝色药水恢复魔力。\n\n护盾让你免受伤害，冲刺让速度加倍，两者都消耗魔力。\n\n每跑1米得10分，终点在700米处。公会积分是五名最佳成员的最高分之和。捡到的金币、钻石和宝箱都归你。',
    'Tap the arrows or a lane to change lanes. Obstacles cost health, food restores it, and blue drinks restore mana.\n\nThe shield keeps you from harm and the dash doubles your speed. Both cost mana.\n\nEvery metre scores 10 points, and the finish lies at 700 m. Your guild’s score is the sum of its five best runners. Coins, diamonds and boxes that you pick up are yours to keep.',
    '화살표나 레인을 눌러 레인을 바꾸세요. 장애물은 체력을 깎고, 음식은 체력을, 파란 물약은 마나를 회복합니다.\n\n보호막은 피해를 막고 질주는 속도를 두 배로 올립니다. 둘 다 마나를 씁니다.\n\n1m마다 10점이며 결승선은 700m입니다. 길드 점수는 상위 다섯 명의 최고 점수 합계입니다. 주운 골드, 다이아, 상자는 모두 가질 수 있습니다.',
  ],
  1003188: [
    '装有公会贡献和一块化石。',
    'Holds guild merit and a fossil.',
    '길드 공헌도와 화석 하나가 들어 있습니다.',
  ],
  1003189: [
    '装有公会贡献、符文粉和两块化石。',
    'Holds guild merit, rune dust and two fossils.',
    '길드 공헌도, 룬 가루, 화석 두 개가 들어 있습니다.',
  ],
  1003192: ['历史最高：', 'Best before this run: ', '이전 최고 점수: '],
  1003193: ['本次得分：', 'Score: ', '이번 점수: '],
  1003198: ['积分', 'Score', '점수'],
  1003200: ['公会', 'Guild', '길드'],
  1003269: ['没有这种宝箱了', 'You have none of these boxes', '이 상자가 없습니다'],
  1003862: ['开启数量：${str0}', 'Boxes to open: ${str0}', '열 상자: ${str0}개'],
  [PRIZE_LETTER.title]: ['公会竞速奖励', 'Guild race prize', '길드 경주 보상'],
  [PRIZE_LETTER.text]: [
    '你的公会在竞速中排名第${player0}。跑得漂亮！',
    'Your guild finished the day at rank ${player0} in the race. Well run!',
    '길드가 경주에서 ${player0}위를 했습니다. 잘 달렸어요!',
  ],
}
