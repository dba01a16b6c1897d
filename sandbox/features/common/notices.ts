import type { Texts } from '../../features'

/** What is announced to everybody; every number in a text stands once. */
export const i18n: Texts = {
  1001634: ['服务器将在${num0}分钟后维护，请提前下线', 'Maintenance begins in ${num0} minutes'],
  1001635: ['服务器即将维护，请立即下线', 'Maintenance begins now. See you soon'],
  1007192: ['${str0}发出了一个红包，快去抢！', '${str0} is giving away a red packet. Be quick!'],
  1036396: ['恭喜${str0}从扭蛋中遇见了${item1}！', '${str0} found ${item1} in a capsule!'],
  1036397: ['恭喜${str0}在十连扭蛋中遇见了${item1}！', '${str0} opened ten capsules and found ${item1}!'],
  1036450: ['${str0}的祈愿得到了回应：${item1}来了！', '${str0} made a wish, and ${item1} came!'],
  1011043: ['这份礼物你已经领过了', 'You have had this gift already'],
  1041001: ['守灯人的来信', 'A letter from the lantern keepers'],
  1041002: ['路上辛苦了，收下这份小礼物吧。', 'The road is long. Here is a little something for you.'],
}
