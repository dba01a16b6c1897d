import { rewards } from '../../rewards'
import { type Rows, type Tables, words } from '../../tables'
import { card } from '../elves/species'

type Item = Rows['item']

export function item(
  type: string,
  quality: number,
  icon: string,
  name: [string, string],
  more: Partial<Item> = {},
): Item {
  const text = words(...name)
  return {
    name: text,
    describe: text,
    affect: 1,
    overLimit: 999,
    getway: words('旅途中获得', 'Found on your journey'),
    type,
    effecttype: '',
    effectvalue: [],
    quality,
    icon,
    way: [1],
    waybutton: [],
    ...more,
  }
}

/** A stone that raises the effort value of one attribute. */
const effortStone = (zh: string, en: string, attribute: number) =>
  item('PROP', 3, `gem-${attribute}`, [`${zh}之石`, `${en} stone`], {
    effecttype: 'EFFORT',
    effectvalue: [attribute, 1],
  })

/** Books that raise the formations, 1 to 7. */
const formationBooks = Object.fromEntries(
  ['晨星', '锋矢', '磐石', '流水', '双翼', '环月', '归巢'].map((zh, i) => [
    6071 + i,
    item('PROP', 3, `book-${i}`, [`${zh}兵书`, `Formation book ${i + 1}`], {
      effecttype: 'EMBATTLEEXP',
      effectvalue: [50],
    }),
  ]),
)

export const tables: Tables = {
  item: {
    1: item('SMALLITEM', 5, 'diamond', ['钻石', 'Diamonds']),
    2: item('SMALLITEM', 3, 'coin', ['金币', 'Coins']),
    3: item('SMALLITEM', 3, 'star', ['经验', 'Experience']),
    4: item('SMALLITEM', 3, 'potion', ['精灵经验', 'Creature experience']),
    5: item('SMALLITEM', 3, 'coat', ['布料', 'Cloth']),
    6: item('SMALLITEM', 4, 'medal-7', ['时尚点', 'Style points']),
    7: item('SMALLITEM', 2, 'friend', ['友情点', 'Friendship']),
    8: item('SMALLITEM', 3, 'city', ['家园币', 'Home coins']),
    9: item('SMALLITEM', 3, 'ticket', ['游戏币', 'Game coins']),
    10: item('SMALLITEM', 3, 'medal', ['竞技点', 'Arena points']),
    11: item('SMALLITEM', 3, 'flag', ['公会贡献', 'Guild contribution']),
    12: item('SMALLITEM', 3, 'badge', ['道馆点', 'Gym points']),
    13: item('SMALLITEM', 4, 'star-2', ['星币', 'Star coins']),
    15: item('SMALLITEM', 3, 'shard', ['力量石粉', 'Stone dust']),
    19: item('SMALLITEM', 3, 'clock', ['活跃度', 'Activity points']),
    22: item('SMALLITEM', 4, 'compass-2', ['转盘积分', 'Wheel points']),
    23: item('SMALLITEM', 4, 'coins-1', ['返利积分', 'Rebate points']),
    24: item('SMALLITEM', 4, 'horn-2', ['神兽积分', 'Beast points']),

    6022: item('PROP', 3, 'ore', ['强化石', 'Whetstone']),
    6027: effortStone('生命', 'Vigour', 1),
    6028: effortStone('力量', 'Might', 2),
    6029: effortStone('灵光', 'Insight', 3),
    6030: effortStone('坚壁', 'Bulwark', 4),
    6031: effortStone('心盾', 'Resolve', 5),
    6032: effortStone('疾风', 'Swiftness', 6),
    6034: item('PROP', 3, 'star', ['星砂', 'Star sand']),
    6035: item('PROP', 4, 'drop', ['晨露', 'Dawn dew']),
    6036: item('PROP', 4, 'crystal', ['突破核心', 'Rank core']),
    6037: item('PROP', 4, 'lantern', ['进化灯', 'Evolution lamp']),
    // Stand in for a creature of their own quality.
    6041: item('PROP', 2, 'feather-2', ['绿羽替身', 'Green double']),
    6042: item('PROP', 3, 'feather-3', ['蓝羽替身', 'Blue double']),
    6043: item('PROP', 4, 'feather-4', ['紫羽替身', 'Purple double']),
    6044: item('PROP', 5, 'feather-5', ['金羽替身', 'Golden double']),
    6051: item('PROP', 2, 'potion-1', ['小瓶经验露', 'Small tonic'], {
      isuse: [3],
      sellreturn: rewards([2, 50]),
      effecttype: 'CARDEXPITEM',
      effectvalue: [100],
    }),
    6052: item('PROP', 3, 'potion-2', ['大瓶经验露', 'Large tonic'], {
      effecttype: 'CARDEXPITEM',
      effectvalue: [1000],
    }),
    ...formationBooks,
    6061: item('PROP', 4, 'chest', ['旅人宝箱', "Traveller's chest"], {
      isuse: [2, 1],
      effecttype: 'REWARD',
      effectvalue: [2, 1],
    }),
    6062: item('PROP', 5, 'gift', ['自选礼盒', 'Gift of your choice'], {
      effecttype: 'REWARD',
      effectvalue: [1, 2],
    }),

    ...Object.fromEntries(
      Object.entries(card).map(([id, species]) => [
        id,
        {
          ...item('CARD', species.quality, species.head, ['', '']),
          name: species.name,
          describe: species.name,
        },
      ]),
    ),
  },
  reward: {
    1: { rewardDefs: rewards([2, 1000], [6051, 5]) },
    2: { rewardDefs: rewards([6022, 10], [6034, 10], [6035, 5]) },
    1181: { rewardDefs: rewards([1, 100], [6061, 1]) },
  },
  consume: {
    1: { consumeDefs: rewards([1, 50]) },
    2: { consumeDefs: [rewards([1, 20]), rewards([1, 40]), rewards([1, 80])] },
  },
  draw: { 1: { consume: rewards([1, 100]) } },
  access: { 1: { name: words('商店', 'Shop'), link: [{ key: 1, value: 71 }], superrule: [] } },
  excellencerate: { 1: { text1: '精良' } },
  mall: { 1: { type: 99, itemModelId: 1, cost: 20, costtype: 1, countlimit: 0, showcountlimit: 0 } },
  shopitem: Object.fromEntries(
    [16, 17, 18].map((kind) => [kind, { refreshcost: rewards([1, 0], [1, 20], [1, 40]) }]),
  ),
  treasure: {
    1: { activity: 10210, consume: rewards([1, 100]) },
    2: { activity: 10209, consume: rewards([1, 280]) },
    3: { activity: 10214, consume: rewards([7, 100]) },
  },
  specialty: {},
  recharge: Object.fromEntries(
    [60, 300, 680, 1280, 3280, 6480].map((diamonds, i) => [
      i + 1,
      {
        name: words(`${diamonds}钻石`, `${diamonds} diamonds`),
        currency: `1:${Math.ceil(diamonds / 10)}`,
        diamonds: `1:${diamonds}`,
        icon: 'diamond',
        type: 1,
        times: 2,
        triple: 0,
        titlename: words('首充双倍', 'Twice as many the first time'),
        productName: words(`${diamonds}钻石`, `${diamonds} diamonds`),
        isshow: 1,
      },
    ]),
  ),
}
