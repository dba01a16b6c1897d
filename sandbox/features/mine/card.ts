import { DAILY, type Modes } from '../adventure/modes'

export const modes: Modes = {
  7: {
    tab: DAILY,
    button: 1103,
    name: ['矿山', 'Mines', '광산'],
    line: [
      '占下一条矿脉，守住你的收获。',
      'Claim a vein and guard what it yields.',
      '광맥을 차지하고 수확을 지키세요.',
    ],
    rules: [
      '占领矿脉后，队伍会持续开采。其他训练师可能来抢夺，你也可以抢夺他们的矿脉。',
      'Claim a vein and your team mines it for you. Other trainers may raid it, and you may raid theirs.',
      '광맥을 차지하면 팀이 계속 채굴합니다. 다른 트레이너가 약탈할 수 있고, 당신도 약탈할 수 있습니다.',
    ],
    picture: 'storm_pick-2_dora',
  },
}
