import type { Texts } from '../../features'
import type { Tables } from '../../tables'

export const tables: Tables = { configvalue: { 10179: { content: '50|20' } } }

export const i18n: Texts = {
  1001470: ['你还没有好友', 'No friends yet', '아직 친구가 없습니다'],
  1001475: ['赠送', 'Gift', '선물'],
  1001477: ['${str0}${str1}前在线', '${str0}${str1} ago', '${str0}${str1} 전 접속'],
  1001482: ['申请', 'Add', '신청'],
  1001483: ['已申请', 'Sent', '신청함'],
  1001484: ['好友申请', 'Friend requests', '친구 신청'],
  1001485: ['推荐的训练师', 'Suggested trainers', '추천 트레이너'],
  1001491: ['领取', 'Claim', '받기'],
  1001492: ['已完成', 'Done', '완료'],
  1001493: ['${str0}级', 'Level ${str0}', 'Lv.${str0}'],
  1001496: ['战力${str0}', 'Power ${str0}', '전투력 ${str0}'],
  1001497: ['在线', 'Online', '접속 중'],
  1001499: ['没有可以领取的友情点', 'Nothing to claim', '받을 우정 포인트가 없습니다'],
  1001500: ['今天的赠送次数用完了', 'No gifts left today', '오늘의 선물 횟수를 모두 사용했습니다'],
  1001501: ['申请已发送', 'Request sent', '신청을 보냈습니다'],
  1001503: ['好友已满', 'Your friend list is full', '친구 목록이 가득 찼습니다'],
  1001564: ['确定删除这位好友吗？', 'Remove this friend?', '이 친구를 삭제할까요?'],
  1001957: [
    '对方已经申请了，去看看申请吧',
    'They’ve already sent you a request',
    '상대가 이미 신청했습니다. 신청 목록을 확인하세요',
  ],
  1001963: ['不能搜索自己', 'That’s you!', '자신은 검색할 수 없습니다'],
  1001987: ['友情点+${str0}', 'Friend points +${str0}', '우정 포인트 +${str0}'],
  1002781: ['你们成为好友了', 'You’re now friends', '친구가 되었습니다'],
  1002782: ['已拒绝申请', 'Request declined', '신청을 거절했습니다'],
  1002937: ['你们已经是好友了', 'You’re already friends', '이미 친구입니다'],
  1004044: ['对方已经向你申请了', 'They’ve already sent you a request', '상대가 이미 친구 신청을 보냈습니다'],
  1036532: ['请输入内容', 'Type something first', '내용을 입력하세요'],
}
