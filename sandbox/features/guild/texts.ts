import type { Texts } from '../../features'

/** Joining a guild, and what its camp says. */
export const i18n: Texts = {
  1001180: ['请先加入一个公会', 'Join a guild first', '먼저 길드에 가입하세요'],
  1003511: ['没有${str0}了', 'You have no ${str0}', '${str0}이(가) 없습니다'],
  1003512: [
    '一点反应也没有，离得还很远',
    'Nothing. It must be far away',
    '아무 반응이 없습니다. 아직 멀었나 봅니다',
  ],
  1003513: ['探测器轻轻响了一声', 'A faint beep. You’re getting warmer', '탐지기가 희미하게 울립니다'],
  1003514: [
    '响声越来越急，就在附近！',
    'It’s beeping like mad. You’re close!',
    '소리가 빨라집니다. 바로 근처예요!',
  ],
  1003561: ['挖出来的只是一堆土', 'Nothing but dirt', '흙더미만 나왔습니다'],
  1003562: ['先停下来再探测', 'Stand still to search', '멈춰 서서 탐지하세요'],
  1003564: ['在这里不能打开公会', 'You can’t open the guild from here', '여기서는 길드를 열 수 없습니다'],
  1003649: ['公会争霸尚未开始', 'The guild war hasn’t started yet', '길드전이 아직 시작되지 않았습니다'],
  1003650: [
    '你的公会没有参加这次争霸',
    'Your guild isn’t in this war',
    '길드가 이번 길드전에 참가하지 않았습니다',
  ],
  1006124: ['你已经有公会了', 'You’re already in a guild', '이미 길드에 가입되어 있습니다'],
  1006125: ['申请已发出', 'Application sent', '가입 신청을 보냈습니다'],
  1006126: [
    '暂时无法加入这个公会',
    'You can’t join this guild right now',
    '지금은 이 길드에 가입할 수 없습니다',
  ],
  1006127: [
    '已经申请过了，请等待回复',
    'You’ve already applied. Wait for their reply',
    '이미 신청했습니다. 답변을 기다려 주세요',
  ],
  1006130: ['这个公会已经满员', 'This guild is full', '길드 정원이 가득 찼습니다'],
  1006131: ['公会功能尚未开启', 'You haven’t unlocked guilds yet', '길드가 아직 개방되지 않았습니다'],
}
