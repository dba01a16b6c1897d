import type { Texts } from '../../features'

/** What is announced to everybody; every number in a text stands once. */
export const i18n: Texts = {
  1001634: [
    '服务器将在${num0}分钟后维护，请提前下线',
    'Maintenance begins in ${num0} minutes',
    '${num0}분 후 서버 점검이 시작됩니다',
  ],
  1001635: [
    '服务器即将维护，请立即下线',
    'Maintenance is starting. See you soon!',
    '곧 서버 점검이 시작됩니다. 접속을 종료해 주세요',
  ],
  1007192: [
    '${str0}发出了一个红包，快去抢！',
    '${str0} is giving away a red packet. Be quick!',
    '${str0} 님이 행운 봉투를 뿌렸습니다. 서두르세요!',
  ],
  1036396: [
    '恭喜${str0}从扭蛋中遇见了${item1}！',
    '${str0} found ${item1} in a capsule!',
    '${str0} 님이 캡슐에서 만난 새 친구: ${item1}!',
  ],
  1036397: [
    '恭喜${str0}在十连扭蛋中遇见了${item1}！',
    '${str0} opened ten capsules and found ${item1}!',
    '${str0} 님이 10연속 캡슐에서 만난 새 친구: ${item1}!',
  ],
  1036450: [
    '${str0}的祈愿得到了回应：${item1}来了！',
    '${str0} made a wish, and ${item1} answered!',
    '${str0} 님의 소원이 이루어졌습니다! 찾아온 친구: ${item1}',
  ],
  1011043: ['这份礼物你已经领过了', 'You’ve already claimed this gift', '이미 받은 선물입니다'],
  1041001: ['守灯人的来信', 'A letter from the lantern keepers', '등불지기의 편지'],
  1041002: [
    '路上辛苦了，收下这份小礼物吧。',
    'It’s a long road. Here’s a little something to help you along.',
    '먼 길 오느라 고생했어요. 작은 선물을 받아 주세요.',
  ],
}
