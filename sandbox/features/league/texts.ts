import type { Texts } from '../../features'
import type { Mode } from '../adventure/modes'

export const GUESS_LETTER = { title: 1_311_211, text: 1_311_212 }

export const RULES: Mode['rules'] = [
  '联赛按训练师阶级分为初级、中级和高级三组。每天23:00前可以报名并同步战力，比赛会自动进行。\n每组先打预选赛，八强在周日20:00、20:30和21:00争夺冠军。未晋级的训练师可以竞猜胜者，猜中的奖励由邮件发放。每天可以膜拜每组冠军一次。\n名次奖励在周一领取。',
  'The league has three divisions, one for each trainer rank. Enter and sync your power on any day before 23:00. Matches are fought automatically.\nEach division plays preliminaries, then eight finalists meet on Sunday at 20:00, 20:30 and 21:00. Everyone else can predict the winners, and winnings arrive by mail. You can pay tribute to each champion once a day.\nClaim the reward for your placing from Monday.',
  '리그는 트레이너 단계에 따라 초급, 중급, 고급으로 나뉩니다. 매일 23:00 전에 참가를 신청하고 전투력을 동기화하면 경기는 자동으로 진행됩니다.\n조마다 예선을 치른 뒤 8강이 일요일 20:00, 20:30, 21:00에 우승을 다툽니다. 나머지 트레이너는 승자를 예측할 수 있으며 적중 보상은 우편으로 지급됩니다. 챔피언에게는 하루에 한 번씩 경의를 표할 수 있습니다.\n순위 보상은 월요일부터 받을 수 있습니다.',
]

export const i18n: Texts = {
  1003716: RULES,

  // Tabs
  1003617: ['赛事信息', 'Overview', '대회 정보'],
  1003717: ['赛程', 'Bracket', '대진표'],
  1003718: ['排名', 'Standings', '순위'],
  1003719: ['奖励', 'Rewards', '보상'],
  1003780: ['冠军', 'Champion', '챔피언'],
  1003781: ['赛程', 'Bracket', '대진표'],
  1003782: ['竞猜', 'Predictions', '승부 예측'],
  1003789: ['本届比赛已结束', 'This season is over', '이번 시즌은 끝났습니다'],
  1003792: ['正在抽签，请稍候', 'The draw is being made', '대진 추첨 중입니다'],

  // Signing up
  1003600: ['报名截止：${str0}', 'Entries close in ${str0}', '신청 마감까지 ${str0}'],
  1003756: ['比赛进行中：${str0}', 'Matches end in ${str0}', '경기 종료까지 ${str0}'],
  1003619: ['报名成功', 'You’re in!', '참가 신청 완료'],
  1003626: ['名次：${str0}', 'Placing: ${str0}', '순위: ${str0}'],
  1003828: ['胜场：${str0}', 'Wins: ${str0}', '승리: ${str0}'],
  1003629: ['报名参赛', 'Sign up', '참가 신청'],
  1003630: ['查看奖励', 'See rewards', '보상 보기'],
  1003726: ['未报名', 'Not signed up', '미신청'],
  1003728: ['报名后分组', 'Set when you sign up', '신청 후 배정'],
  1003732: ['请先领取上届奖励', 'Claim last season’s reward first', '지난 시즌 보상을 먼저 받으세요'],
  1003767: ['现在不在报名时间内', 'Entries are closed right now', '지금은 신청 기간이 아닙니다'],
  1003785: ['可以同步', 'Ready to sync', '동기화 가능'],
  1003786: ['暂时不能同步', 'Can’t sync right now', '지금은 동기화 불가'],

  // Brackets
  1003735: ['我的名次：${str0}', 'Your placing: ${str0}', '내 순위: ${str0}'],
  1003736: ['你不在本组赛程中', 'You’re not in this bracket', '이 대진에 참가하지 않았습니다'],
  1003766: ['胜场：', 'Wins: ', '승리: '],
  1003865: ['这场比赛没有录像', 'There’s no replay of this match', '이 경기는 다시 보기가 없습니다'],
  1003772: ['初级组决赛', 'Junior', '초급 조 결선'],
  1003773: ['中级组决赛', 'Intermediate', '중급 조 결선'],
  1003774: ['高级组决赛', 'Senior', '고급 조 결선'],
  1003747: ['八强赛：${str0}', 'Quarter-finals ${str0}', '8강전 ${str0}'],
  1003748: ['半决赛：${str0}', 'Semi-finals ${str0}', '준결승 ${str0}'],
  1003749: ['决赛：${str0}', 'Final ${str0}', '결승 ${str0}'],
  1003948: ['比赛中：${str0}', 'Under way ${str0}', '경기 중 ${str0}'],
  1003752: ['四强奖励', 'Top 4 reward', '4강 보상'],
  1003753: ['亚军奖励', 'Runner-up’s reward', '준우승 보상'],
  1003775: ['冠军奖励', 'Champion’s reward', '우승 보상'],
  1003779: ['虚位以待', 'Up for grabs', '비어 있음'],
  1003784: ['决赛', 'Final', '결승'],
  1003866: [
    '只有仍在比赛的选手可以同步',
    'Only finalists still in the running can sync',
    '탈락하지 않은 결선 진출자만 동기화할 수 있습니다',
  ],

  // Champions
  1003733: ['膜拜', 'Pay tribute', '경의 표하기'],
  1003778: ['已膜拜', 'Tribute paid', '경의 완료'],
  1003754: ['膜拜次数：', 'Tributes: ', '받은 경의: '],
  1003850: ['不能膜拜自己', 'You can’t pay tribute to yourself', '자신에게는 경의를 표할 수 없습니다'],

  // Guesses
  1003759: ['红方', 'Red', '레드'],
  1003760: ['蓝方', 'Blue', '블루'],
  1003761: ['这场比赛已经竞猜过了', 'You’ve already predicted this match', '이미 예측한 경기입니다'],
  1003762: ['我的选择：', 'Your pick: ', '내 선택: '],
  1003763: ['未选择', 'none yet', '아직 없음'],
  1003765: ['场地：${str0}', 'Venue: ${str0}', '경기장: ${str0}'],
  1003868: [
    '比赛进行中，不能竞猜',
    'Predictions are closed during matches',
    '경기 중에는 예측할 수 없습니다',
  ],
  1003869: ['参赛选手不能竞猜', 'Finalists can’t make predictions', '결선 진출자는 예측할 수 없습니다'],
  [GUESS_LETTER.title]: ['竞猜成功', 'You called it!', '예측 적중'],
  [GUESS_LETTER.text]: [
    '你支持的选手获胜了，请收下奖励。',
    'Your pick won their league match. Here are your winnings.',
    '예측한 선수가 승리했습니다. 보상을 받아 주세요.',
  ],
}
