import { campPlaces } from '../../art/world/camp'
import type { Texts } from '../../features'
import { LIMITED, type Modes } from '../adventure/modes'
import type { People } from '../map/npcs'
import { CAMP } from './camp'

export const PLACE_LETTER = { title: 1210701, text: 1210702 }
export const LUCKY_LETTER = { title: 1210701, text: 1210703 }
export const WARDEN = 1210701

export const people: People = {
  [WARDEN]: {
    scene: CAMP,
    name: ['看守人布拉姆', 'Warden Bram', '관리인 브램'],
    figure: 'm37',
    at: campPlaces.folk.warden,
    line: [
      '鼹鼠又来了！帮把手吧？',
      'The moles are back! Lend me a hand?',
      '두더지가 또 왔어! 좀 도와주겠나?',
    ],
    way: 247,
  },
}

export const modes: Modes = {
  17: {
    tab: LIMITED,
    button: 1142,
    count: 49,
    name: ['公会守护者', 'Guild guardian', '길드 수호자'],
    line: [
      '和伙伴一起守卫营地。',
      'Defend the camp with your guildmates.',
      '길드원과 함께 야영지를 지키세요.',
    ],
    rules: [
      '赶走营地里的鼹鼠，唤醒守护者。对守护者造成的伤害决定名次奖励。',
      'Drive the moles out of the camp to wake the guardian. The damage you deal it decides your prize.',
      '야영지의 두더지를 쫓아내고 수호자를 깨우세요. 수호자에게 입힌 피해로 보상이 정해집니다.',
    ],
    picture: 'meadow_guildHall_bear',
  },
}

export const i18n: Texts = {
  1002092: ['唤醒', 'to wake ', '깨어남: '],
  1003341: [
    '公会赶走的鼹鼠越多，醒来的守护者就越强。\n\n${str0}\n\n守护者倒下或离开时，按伤害排名用邮件发放奖励。',
    'The more moles your guild drives off today, the mightier the guardian that wakes.\n\n${str0}\n\nWhen it falls or leaves, prizes go out by mail. The more damage you deal, the better yours.',
    '길드가 두더지를 많이 쫓아낼수록 더 강한 수호자가 깨어납니다.\n\n${str0}\n\n수호자가 쓰러지거나 떠나면 피해 순위에 따라 우편으로 보상을 보냅니다.',
  ],
  1003342: [
    '只有公会成员才能进入营地',
    'Only guild members may enter the camp',
    '길드원만 야영지에 들어갈 수 있습니다',
  ],
  1003343: ['捣乱的鼹鼠', 'Pesky mole', '말썽꾼 두더지'],
  1003344: ['今天已驱赶${str0}次', 'Mole fights today: ${str0}', '오늘의 두더지 퇴치: ${str0}회'],
  1003345: ['今天不能再驱赶鼹鼠了', 'No mole fights left today', '오늘은 더 이상 두더지와 싸울 수 없습니다'],
  1003350: ['鼹鼠 ', 'Moles ', '두더지 '],
  1003460: [
    '已经有伙伴在对付它了',
    'A guildmate is already fighting this one',
    '다른 길드원이 싸우고 있습니다',
  ],
  1003913: [
    '这块地归我了！不服就来！',
    'This patch is mine now. Come and get it!',
    '이 땅은 이제 내 거야. 덤벼 봐!',
  ],
  1003947: ['哈！回去再练练吧。', 'Ha! Come back when you’ve trained.', '하! 더 훈련하고 오라고.'],
  [PLACE_LETTER.title]: ['守护者奖励', 'Guardian prize', '수호자 보상'],
  [PLACE_LETTER.text]: [
    '你在守护者挑战中排名第${player0}。谢谢你守卫营地！',
    'You took rank ${player0} against the guardian. Thanks for defending the camp!',
    '수호자 도전에서 ${player0}위를 했습니다. 야영지를 지켜 주셔서 고맙습니다!',
  ],
  [LUCKY_LETTER.text]: [
    '守护者倒下了，幸运奖归你！',
    'The guardian has fallen, and the lucky prize is yours!',
    '수호자가 쓰러졌고, 행운상은 당신의 것입니다!',
  ],
}
