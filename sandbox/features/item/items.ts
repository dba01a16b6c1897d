import { rewards } from '../../rewards'
import { type Rows, type Tables, words } from '../../tables'
import { card } from '../elves/species'

type Item = Rows['item']

/** What an item's window says of it. */
export const about = (zh: string, en: string, kr: string) => ({ describe: words(zh, en, kr) })

/** Give it a description of its own: `item('PROP', 3, 'key-2', ['钥匙', 'Key'], about('…', '…'))`. */
export function item(
  type: string,
  quality: number,
  icon: string,
  name: [zh: string, en: string, kr: string],
  more: Partial<Item> = {},
): Item {
  return {
    name: words(...name),
    ...about(
      '旅途中总会派上用场。',
      'Sure to come in handy on the road.',
      '여행 중에 분명 쓸모가 있을 거예요.',
    ),
    affect: 1,
    overLimit: 999,
    getway: words('旅途中获得', 'Found along your journey', '여행 중 획득'),
    type,
    effecttype: '',
    effectvalue: [],
    quality,
    icon,
    way: [],
    waybutton: [],
    ...more,
  }
}

/** A stone that raises the effort value of one attribute. */
const effortStone = (zh: string, en: string, kr: string, attribute: number) =>
  item('PROP', 3, `rune-${attribute - 1}`, [`${zh}之石`, `${en} stone`, `${kr}의 돌`], {
    ...about(
      '提升精灵的一项努力值。',
      `Trains a creature’s ${en.toLowerCase()} by one effort point.`,
      '정령의 노력치를 올립니다.',
    ),
    effecttype: 'EFFORT',
    effectvalue: [attribute, 1],
  })

export const tables: Tables = {
  item: {
    1: item(
      'SMALLITEM',
      5,
      'diamond',
      ['钻石', 'Diamonds', '다이아'],
      about(
        '灯谷最珍贵的货币，几乎什么都能买。',
        'The valley’s finest currency. Buys almost anything.',
        '골짜기에서 가장 귀한 화폐. 거의 무엇이든 살 수 있습니다.',
      ),
    ),
    2: item(
      'SMALLITEM',
      3,
      'coin',
      ['金币', 'Coins', '골드'],
      about(
        '日常开销：升级、强化和购物。',
        'Everyday money for training, gear and shopping.',
        '육성, 강화, 쇼핑에 쓰는 돈입니다.',
      ),
    ),
    3: item(
      'SMALLITEM',
      3,
      'exp',
      ['经验', 'Trainer EXP', '트레이너 경험치'],
      about('提升训练师等级。', 'Raises your trainer level.', '트레이너 레벨을 올립니다.'),
    ),
    4: item(
      'SMALLITEM',
      3,
      'creature',
      ['精灵经验', 'Creature EXP', '정령 경험치'],
      about('提升精灵等级。', 'Helps your creatures level up.', '정령의 레벨을 올립니다.'),
    ),
    5: item(
      'SMALLITEM',
      3,
      'sack-7',
      ['布料', 'Cloth', '옷감'],
      about(
        '柔软的布料，可以换取服装。',
        'Soft fabric that the tailor takes in trade.',
        '의상으로 바꿀 수 있는 부드러운 천입니다.',
      ),
    ),
    6: item(
      'SMALLITEM',
      4,
      'flower-7',
      ['通用碎片', 'Universal piece', '만능 조각'],
      about(
        '合成服装时可代替任何碎片。',
        'Stands in for any missing outfit piece.',
        '부족한 의상 조각을 대신합니다.',
      ),
    ),
    7: item(
      'SMALLITEM',
      2,
      'friend',
      ['友情点', 'Friend points', '우정 포인트'],
      about(
        '好友互赠的心意，可用于扭蛋。',
        'Gifts from your friends. Spend them on capsules.',
        '친구가 준 선물. 캡슐 뽑기에 씁니다.',
      ),
    ),
    8: item(
      'SMALLITEM',
      3,
      'city',
      ['家园币', 'Home coins', '홈 코인'],
      about('在牌桌上使用。', 'Your stakes at the card table.', '카드 게임에서 판돈으로 씁니다.'),
    ),
    9: item(
      'SMALLITEM',
      3,
      'dice-0',
      ['游戏币', 'Arcade tokens', '게임 코인'],
      about('在游戏厅里使用。', 'Good for a round at the arcade.', '게임장에서 씁니다.'),
    ),
    10: item(
      'SMALLITEM',
      3,
      'arena',
      ['竞技点', 'Arena points', '투기장 포인트'],
      about(
        '在竞技场赢得，可在商店兑换。',
        'Won in the arena. Trade them in at the shop.',
        '투기장에서 얻어 상점에서 교환합니다.',
      ),
    ),
    11: item(
      'SMALLITEM',
      3,
      'guild',
      ['公会贡献', 'Guild merit', '길드 공헌도'],
      about(
        '帮助公会获得，可在公会商店兑换。',
        'Earned by helping your guild. Spend it at the guild shop.',
        '길드를 도와 얻고 길드 상점에서 씁니다.',
      ),
    ),
    12: item(
      'SMALLITEM',
      3,
      'badge-0',
      ['道馆点', 'Gym points', '도장 포인트'],
      about(
        '挑战道馆获得，可在商店兑换。',
        'Won at the gyms. Trade them in at the shop.',
        '도장에서 얻어 상점에서 교환합니다.',
      ),
    ),
    13: item(
      'SMALLITEM',
      4,
      'star-2',
      ['星币', 'Star coins', '별 코인'],
      about(
        '稀有的钱币，可以换取珍品。',
        'Rare coins that buy rare goods.',
        '귀한 물건을 살 수 있는 희귀한 동전입니다.',
      ),
    ),
    15: item(
      'SMALLITEM',
      3,
      'pouch-6',
      ['力量石粉', 'Stone dust', '힘의 돌 가루'],
      about(
        '分解力量石得到的粉末。',
        'Ground from power stones, and used to improve them.',
        '힘의 돌을 분해해 얻는 가루입니다.',
      ),
    ),
    19: item(
      'SMALLITEM',
      3,
      'flame-1',
      ['活跃度', 'Activity points', '활약도'],
      about(
        '完成每日任务获得，可开启宝箱。',
        'Earned from daily tasks. They unlock the day’s chests.',
        '일일 임무로 얻어 상자를 엽니다.',
      ),
    ),
    22: item(
      'SMALLITEM',
      4,
      'compass-2',
      ['转盘积分', 'Wheel points', '룰렛 포인트'],
      about(
        '每次转动转盘都会获得。',
        'Every spin of the prize wheel earns some.',
        '룰렛을 돌릴 때마다 얻습니다.',
      ),
    ),
    23: item(
      'SMALLITEM',
      4,
      'coins-1',
      ['返利积分', 'Rebate points', '페이백 포인트'],
      about(
        '在返利活动中兑换奖励。',
        'Trade them for rewards during a rebate event.',
        '페이백 이벤트에서 보상으로 교환합니다.',
      ),
    ),
    24: item(
      'SMALLITEM',
      4,
      'horn-2',
      ['神兽积分', 'Beast points', '신수 포인트'],
      about(
        '召唤神兽时获得，可兑换奖励。',
        'Earned from beast draws. Trade them for rewards.',
        '신수 소환으로 얻어 보상으로 교환합니다.',
      ),
    ),

    6022: item(
      'PROP',
      3,
      'ore-5',
      ['强化石', 'Whetstone', '강화석'],
      about('用来强化训练师的装备。', 'Enhances the gear you wear.', '트레이너의 장비를 강화합니다.'),
    ),
    6027: effortStone('生命', 'Vigour', '생명', 1),
    6028: effortStone('力量', 'Might', '힘', 2),
    6029: effortStone('灵光', 'Insight', '영감', 3),
    6030: effortStone('坚壁', 'Bulwark', '철벽', 4),
    6031: effortStone('心盾', 'Resolve', '의지', 5),
    6032: effortStone('疾风', 'Swiftness', '질풍', 6),
    6034: item(
      'PROP',
      3,
      'flask-2',
      ['星砂', 'Stardust', '별모래'],
      about(
        '流星留下的细砂，用于精灵升星。',
        'Left behind by shooting stars. Raises a creature’s stars.',
        '별똥별이 남긴 모래. 정령의 성급을 올립니다.',
      ),
    ),
    6038: item(
      'PROP',
      4,
      'drop-5',
      ['晨露', 'Dawn dew', '새벽이슬'],
      about(
        '日出前采集，用于升星和巨化。',
        'Gathered before sunrise. Feeds stars and giant forms.',
        '해 뜨기 전에 모은 이슬. 별 올리기와 거대화에 씁니다.',
      ),
    ),
    6036: item(
      'PROP',
      4,
      'crystal-7',
      ['突破核心', 'Breaker core', '돌파의 핵'],
      about(
        '帮助精灵突破极限。',
        'Lets a creature break through to its next rank.',
        '정령이 한계를 돌파하도록 돕습니다.',
      ),
    ),
    6037: item(
      'PROP',
      4,
      'lamp-6',
      ['进化灯', 'Evolution lamp', '진화의 등불'],
      about(
        '它的光能让精灵进化。',
        'In its light a creature evolves into its next form.',
        '그 빛을 받으면 정령이 진화합니다.',
      ),
    ),
    // Stand in for a copy of a creature of their own quality.
    6041: item(
      'PROP',
      2,
      'feather-3',
      ['绿羽替身', 'Green stand-in', '초록 대역'],
      about(
        '绿色精灵觉醒或突破时，可代替一只同名精灵。',
        'Takes the place of a copy when a green creature awakens or breaks through.',
        '초록 정령이 각성하거나 돌파할 때 같은 정령 하나를 대신합니다.',
      ),
    ),
    6042: item(
      'PROP',
      3,
      'feather-5',
      ['蓝羽替身', 'Blue stand-in', '파란 대역'],
      about(
        '蓝色精灵觉醒或突破时，可代替一只同名精灵。',
        'Takes the place of a copy when a blue creature awakens or breaks through.',
        '파란 정령이 각성하거나 돌파할 때 같은 정령 하나를 대신합니다.',
      ),
    ),
    6043: item(
      'PROP',
      4,
      'feather-6',
      ['紫羽替身', 'Purple stand-in', '보라 대역'],
      about(
        '紫色精灵觉醒或突破时，可代替一只同名精灵。',
        'Takes the place of a copy when a purple creature awakens or breaks through.',
        '보라 정령이 각성하거나 돌파할 때 같은 정령 하나를 대신합니다.',
      ),
    ),
    6044: item(
      'PROP',
      5,
      'feather-2',
      ['橙羽替身', 'Amber stand-in', '주황 대역'],
      about(
        '橙色精灵觉醒或突破时，可代替一只同名精灵。',
        'Takes the place of a copy when an orange creature awakens or breaks through.',
        '주황 정령이 각성하거나 돌파할 때 같은 정령 하나를 대신합니다.',
      ),
    ),
    6051: item('PROP', 2, 'potion-1', ['小瓶经验露', 'Small tonic', '작은 경험 물약'], {
      ...about(
        '一小口，精灵经验增加100点。',
        'One sip adds 100 creature EXP, for whoever needs it.',
        '한 모금에 정령 경험치 100을 얻습니다.',
      ),
      isuse: [2, 1, 13, 3],
      sellreturn: rewards([2, 50]),
      effecttype: 'CARDEXPITEM',
      effectvalue: [100],
    }),
    6052: item('PROP', 3, 'tonic-2', ['大瓶经验露', 'Large tonic', '큰 경험 물약'], {
      ...about(
        '一大瓶，精灵经验增加1000点。',
        'A long drink that adds 1000 creature EXP.',
        '한 병에 정령 경험치 1000을 얻습니다.',
      ),
      isuse: [2, 1],
      effecttype: 'CARDEXPITEM',
      effectvalue: [1000],
    }),
    6061: item('PROP', 4, 'chest', ['旅人宝箱', 'Traveller’s chest', '여행자의 상자'], {
      ...about(
        '装着金币、经验露和星砂。',
        'Packed with coins, tonics and stardust.',
        '골드, 경험 물약, 별모래가 들어 있습니다.',
      ),
      isuse: [2, 1],
      effecttype: 'REWARD',
      effectvalue: [2, 1],
    }),
    6063: item('PROP', 5, 'gift', ['自选礼盒', 'Pick-a-gift box', '선택 상자'], {
      ...about(
        '从三份礼物中任选一份。',
        'Holds three gifts. Choose the one you like best.',
        '세 가지 선물 중 하나를 고릅니다.',
      ),
      effecttype: 'REWARD',
      effectvalue: [3],
      reward: 6063,
    }),

    ...Object.fromEntries(
      Object.entries(card).map(([id, species]) => [
        id,
        {
          ...item('CARD', species.quality, species.head, ['', '', '']),
          name: species.name,
          ...about(
            `${species.name.zh}想加入你的队伍。`,
            `${species.name.en} is eager to join your team.`,
            `${species.name.kr}, 당신의 팀에 들어오고 싶어 합니다.`,
          ),
        },
      ]),
    ),
  },
  reward: {
    1: { rewardDefs: rewards([2, 1000], [6051, 5]) },
    2: { rewardDefs: rewards([6022, 10], [6034, 10], [6038, 5]) },
    1181: { rewardDefs: rewards([1, 100], [6061, 1]) },
  },
  consume: {
    1: { consumeDefs: rewards([1, 50]) },
    2: { consumeDefs: [rewards([1, 20]), rewards([1, 40]), rewards([1, 80])] },
  },
  draw: { 1: { consume: rewards([1, 100]) } },
  excellencerate: { 1: { text1: '精良' } },
}
