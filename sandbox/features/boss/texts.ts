/*
 * Supplies the wording for the world boss and the realm boss: their entries among the limited
 * modes, the client's numbered texts and the letters that bring prizes. Names and rules are
 * constants because a mode and a numbered text both show them. Buttons, count groups and letter
 * numbers come from the boss modules, but the hours and the number of fights are typed out as
 * text.
 */
import type { Texts } from '../../features'
import type { Said } from '../../tables'
import { LIMITED, type Modes } from '../adventure/modes'
import { REALM_BUTTON, REALM_RAID } from './realm_boss'
import { LUCKY_LETTER, WORLD, WORLD_RAID } from './world_boss'

/**
 * Hours written in digits read the same in all three languages, so one string fills each place.
 */
const inAll = (time: string): Said => [time, time, time]

const WORLD_NAME: Said = ['世界首领', 'World boss', '월드 보스']
const WORLD_RULES: Said = [
  '每天12:00–13:00和20:00–21:00，首领出现在主城。每天可以挑战三次。\n所有人的伤害都会累积，无论胜负都能获得金币。\n首领离开后，按伤害排名通过邮件发放奖励，并抽取三名幸运训练师。',
  'A boss comes to the city every day from 12:00 to 13:00 and from 20:00 to 21:00. You can fight three times a day.\nEverybody’s damage adds up, and you earn coins win or lose.\nWhen it leaves, prizes go out by mail for the damage dealt, and three lucky trainers are drawn.',
  '매일 12:00–13:00, 20:00–21:00에 보스가 마을에 나타납니다. 하루 세 번 도전할 수 있습니다.\n모두의 피해가 누적되며, 승패와 관계없이 골드를 얻습니다.\n보스가 떠나면 피해 순위 보상을 우편으로 보내고 행운의 트레이너 세 명을 뽑습니다.',
]
const REALM_NAME: Said = ['跨服首领', 'Realm boss', '통합 보스']
/**
 * The hours repeat EARLY and LATE of the realm boss, and the three fights repeat its daily count.
 * Changing them there doesn't change this text, nor the mode's `time` below.
 */
const REALM_RULES: Said = [
  '每天10:00–14:00和18:00–22:00，所有山谷的训练师共同挑战同一个首领。\n每天可以挑战三次，也可以购买次数；挑战次数可开启宝箱。\n午夜按伤害排名通过邮件发放奖励。',
  'Every day from 10:00 to 14:00 and from 18:00 to 22:00, the trainers of all valleys fight the same boss.\nYou have three fights a day and can buy more. The more you fight, the more chests you open.\nAt midnight, prizes go out by mail for the damage dealt.',
  '매일 10:00–14:00, 18:00–22:00에 모든 골짜기의 트레이너가 같은 보스와 싸웁니다.\n하루 세 번 도전할 수 있고 횟수를 더 살 수 있습니다. 도전 횟수에 따라 상자가 열립니다.\n자정에 피해 순위 보상을 우편으로 보냅니다.',
]
/**
 * `${player0}` takes the first value sent with the letter, which `Raid.pay` sets to the place:
 * fourth place reads "in place 4". Both raids' letters use this text, so it names neither boss.
 */
const PRIZE_TEXT: Said = [
  '你的伤害排在第${player0}名。这是你的奖励。',
  'Your damage put you in place ${player0}. Here’s your prize.',
  '피해 순위 ${player0}위 보상을 받으세요.',
]

export const modes: Modes = {
  21: {
    tab: LIMITED,
    button: WORLD,
    count: WORLD_RAID.fights,
    name: WORLD_NAME,
    time: inAll('12:00–13:00, 20:00–21:00'),
    line: [
      '合力赶走闯入主城的巨兽。',
      'Drive a giant out of the city together.',
      '힘을 모아 마을에 쳐들어온 괴수를 몰아내세요.',
    ],
    rules: WORLD_RULES,
    picture: 'storm_fountain_world-boss',
  },
  16: {
    tab: LIMITED,
    button: REALM_BUTTON,
    count: REALM_RAID.fights,
    name: REALM_NAME,
    time: inAll('10:00–14:00, 18:00–22:00'),
    line: [
      '所有山谷的训练师共同出战。',
      'Trainers of every valley fight as one.',
      '모든 골짜기의 트레이너가 함께 싸웁니다.',
    ],
    rules: REALM_RULES,
    picture: 'ember_horn-2_realm-boss',
  },
}

/**
 * The letters' keys are taken from the raid rules, so the realm boss's title lands on 1511401 and
 * its text on 1511402. All letter numbers must differ, since a repeated key would silently replace
 * the earlier text. Text 1003610 has the same words as the refusal in `Raid`, so reword both
 * together.
 */
export const i18n: Texts = {
  1002480: WORLD_RULES,
  1002481: WORLD_NAME,
  1003605: REALM_NAME,
  1003606: ['首领还未出现', 'The boss isn’t here yet', '보스가 아직 오지 않았습니다'],
  1003608: REALM_RULES,
  1003609: ['今日挑战已结束', 'The boss has left for today', '오늘의 도전이 끝났습니다'],
  1003610: ['首领已被击败', 'The boss is already beaten', '보스가 이미 쓰러졌습니다'],
  [WORLD_RAID.letter.title]: ['世界首领排名奖励', 'Your world boss prize', '월드 보스 순위 보상'],
  [WORLD_RAID.letter.text]: PRIZE_TEXT,
  [REALM_RAID.letter.title]: ['跨服首领排名奖励', 'Your realm boss prize', '통합 보스 순위 보상'],
  [REALM_RAID.letter.text]: PRIZE_TEXT,
  [LUCKY_LETTER.title]: ['你中奖了！', 'Lucky you!', '행운 당첨!'],
  [LUCKY_LETTER.text]: [
    '你在世界首领的抽奖中被抽中了。',
    'Your name came up in the draw among all who fought the world boss.',
    '월드 보스 참가자 추첨에 당첨되었습니다.',
  ],
}
