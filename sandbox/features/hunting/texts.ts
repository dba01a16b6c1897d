import type { Texts } from '../../features'

const MEADOW = ['草原猎场', 'Open meadow', '초원 사냥터'] as const
const GROVE = ['金叶林', 'Golden grove', '황금 숲'] as const
const WOOD = ['月光林', 'Moonlit wood', '달빛 숲'] as const

export const i18n: Texts = {
  1002135: ['猎场', 'Hunting', '사냥터'],
  1002136: [
    '每次寻找消耗一张猎场券，会出现一只野生精灵，之前的那只会离开。在草原猎场，没有券时可以用钻石代替。\n点击捕捉球投出。越稀有的精灵越容易挣脱，但它会留在原地。\n每次寻找都会积累幸运值。达到100%时，必定出现这里最稀有的精灵。\n自动寻找会一直进行，直到选中的精灵出现；用券开始的自动寻找不会改用钻石。',
    'Each search takes a ticket and brings out a wild creature; the one before it leaves. In the meadow, diamonds will do when you’re out of tickets.\nTap a ball to throw it. Rarer creatures break free more often, but they stay for another throw.\nEvery search builds luck. At 100%, the ground’s rarest creature is sure to come.\nAuto search goes on until the creature you picked shows up. If it began on tickets, it never spends diamonds.',
    '탐색할 때마다 사냥권 1장을 쓰고 야생 정령이 나타나며, 이전 정령은 떠납니다. 초원에서는 사냥권이 없으면 다이아를 씁니다.\n볼을 눌러 던지세요. 희귀한 정령일수록 잘 빠져나오지만 그 자리에 남습니다.\n탐색할 때마다 행운이 쌓이고, 100%가 되면 가장 희귀한 정령이 나타납니다.\n자동 탐색은 고른 정령이 나올 때까지 계속되며, 사냥권으로 시작했다면 다이아를 쓰지 않습니다.',
  ],
  1002137: [...MEADOW],
  1002138: [...GROVE],
  1002139: [...WOOD],
  1002141: ['仅在活动期间开放', 'Open only during the Great Hunt', '이벤트 기간에만 열립니다'],
  1002146: ['先寻找一只精灵吧', 'Search for a creature first', '먼저 정령을 찾아보세요'],
  1002148: ['自动寻找', 'Auto', '자동 탐색'],
  1002150: ['请先选择一只精灵', 'Pick a creature first', '먼저 정령을 고르세요'],
  1002186: ['猎场券不足', 'You’re out of tickets', '사냥권이 부족합니다'],
  1002187: ['停止', 'Stop', '중지'],
  1002312: ['VIP${str0}开启', 'Opens at VIP ${str0}', 'VIP ${str0} 개방'],
  1002344: [...MEADOW],
  1002345: [...GROVE],
  1002346: [...WOOD],
  1002347: ['自动寻找已结束', 'Auto search has ended', '자동 탐색이 끝났습니다'],
  1002348: ['正在自动寻找', 'Auto search is running', '자동 탐색 중입니다'],
}
