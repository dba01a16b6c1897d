import type { Texts } from '../../features'
import { type Tables, words } from '../../tables'

const sum = (zh: string, en: string, icon: string, serial: number) => ({
  value: words(zh, en),
  value1: words(`${zh}%`, `${en} %`),
  word: words(zh, en),
  serial: [serial],
  icon,
})

/** What more room for creatures costs, by how often it was bought. */
export const creatureRoomPrice = (bought: number) => 50 * (1 + Math.floor(bought / 5))

export const tables: Tables = {
  configvalue: {
    // The role's least level for each place of a team.
    10162: { content: '1|1|5|10|15|20' },
    // What each level of intimacy adds to an attribute.
    10190: { content: '20|5|5|50|5|5' },
    // What more room for creatures costs, by how often it was bought.
    10220: { content: Array.from({ length: 40 }, (_, bought) => creatureRoomPrice(bought)).join('|') },
  },
  attribute: {
    201: sum('个体值', 'Talent', 'creature', 201),
    202: sum('资质', 'Growth', 'rank', 202),
    203: sum('努力值', 'Effort', 'stamina', 203),
    204: sum('亲密度', 'Friendship', 'friend', 204),
  },
}

export const i18n: Texts = {
  1001114: ['${str0}级开启', 'Opens at level ${str0}'],
  1001205: ['属性', 'Stats'],
  1001206: ['培养', 'Raise'],
  1001207: ['技能', 'Skills'],
  1001208: ['升星', 'Stars'],
  1001209: ['进化', 'Evolve'],
  1001450: ['训练师等级达到2级后开启二队', 'Team 2 opens at trainer rank 2'],
  1001451: ['训练师等级达到3级后开启三队', 'Team 3 opens at trainer rank 3'],
  1001469: ['钻石不足', 'You are short of diamonds'],
  1001716: ['精灵背包已经扩到最大', 'There can be no more room than this'],
  1001735: ['队伍里至少要留一只精灵', 'A team keeps at least one creature'],
  1001736: ['等级不足，队伍里还放不下更多精灵', 'Your level does not allow more creatures in a team yet'],
  1001811: ['${str0}级', 'Lv.${str0}'],
  1001898: ['还没有精灵装备', 'You have no creature gear yet'],
  1001904: ['它正在助战队伍里', 'It stands in the assist team'],
  1001942: ['容量 ', 'Room '],
  1001946: [
    '花费${str0}钻石增加${str1}个精灵位置？',
    'Room for ${str1} more creatures for ${str0} diamonds?',
  ],
  1002191: ['同类精灵已经在队伍里了', 'One of its kind is in a team already'],
  1002473: ['助战：', 'Assists: '],
  1002570: ['它不在战斗队伍里', 'It stands in no battle team'],
  1002571: ['它不在战斗队伍里', 'It stands in no battle team'],
}
