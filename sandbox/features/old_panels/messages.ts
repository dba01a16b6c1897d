import type { Texts } from '../../features'
import { type Tables, words } from '../../tables'

export const tables: Tables = {
  // The second value: from so many entries on, the items' bag takes no more gear from the mail.
  configvalue: { 10032: { content: '100|400' } },
  partyguess: {
    1: {
      question: words(
        '什么东西越分越亮？',
        'What grows brighter when it’s shared?',
        '나눌수록 밝아지는 것은?',
      ),
    },
  },
}

export const i18n: Texts = {
  1001232: [
    '邮件保留30天，记得领取附件',
    'Mail is kept for 30 days, so collect your gifts in time',
    '우편은 30일 동안 보관됩니다. 첨부품을 꼭 받으세요',
  ],
  1001242: ['请先加入公会', 'Join a guild first', '먼저 길드에 가입하세요'],
  1001243: ['通过第350关后开启', 'Unlocks after stage 350', '스테이지 350 클리어 후 개방'],
  1001395: ['申请已发送', 'Request sent', '신청을 보냈습니다'],
  1001396: ['已换一批', 'Suggestions refreshed', '추천 목록을 새로 고쳤습니다'],
  1001397: ['没有可以申请的训练师了', 'There’s nobody left to ask', '더 신청할 트레이너가 없습니다'],
  1001398: [
    '这些训练师想加你为好友',
    'These trainers want to be your friend',
    '친구가 되고 싶어 하는 트레이너',
  ],
  1001466: ['请稍后再刷新', 'Wait a moment before you refresh', '잠시 후 다시 시도하세요'],
  1001975: ['说点什么吧', 'Say something', '내용을 입력하세요'],
  1002069: ['添加好友', 'Add friends', '친구 추가'],
  1002155: ['你猜中了灯谜：${str0}', 'You solved the riddle: ${str0}', '수수께끼를 맞혔습니다: ${str0}'],
}
