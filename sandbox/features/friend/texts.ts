import type { Texts } from '../../features'
import type { Tables } from '../../tables'

export const tables: Tables = { configvalue: { 10179: { content: '50|20' } } }

export const i18n: Texts = {
  1001470: ['你还没有好友', 'You have no friends yet'],
  1001475: ['赠送', 'Give'],
  1001477: ['${str0}${str1}前在线', '${str0} ${str1} ago'],
  1001482: ['申请', 'Ask'],
  1001483: ['已申请', 'Asked'],
  1001484: ['好友申请', 'They want to be your friends'],
  1001485: ['推荐的训练师', 'Trainers you may like'],
  1001491: ['领取', 'Collect'],
  1001492: ['已完成', 'Done'],
  1001493: ['${str0}级', 'Level ${str0}'],
  1001496: ['战力${str0}', 'Power ${str0}'],
  1001497: ['在线', 'Online'],
  1001499: ['没有可以领取的友情点', 'Nothing to collect'],
  1001500: ['今天的赠送次数用完了', 'No gifts left today'],
  1001501: ['申请已发送', 'Your request is on its way'],
  1001503: ['好友已满', 'You have as many friends as you may'],
  1001564: ['确定删除这位好友吗？', 'Do you want to end this friendship?'],
  1001957: ['对方已经申请了，去看看申请吧', 'They have asked you already'],
  1001963: ['不能搜索自己', 'That is you'],
  1001987: ['友情点+${str0}', 'Friendship +${str0}'],
  1002781: ['你们成为好友了', 'You are friends now'],
  1002782: ['已拒绝申请', 'Request refused'],
  1002937: ['你们已经是好友了', 'You are friends already'],
  1004044: ['对方已经向你申请了', 'They have asked you already'],
  1036532: ['请输入内容', 'Write something first'],
}
