import type { Texts } from '../../features'

/** What maps and the places on them say. */
export const i18n: Texts = {
  // Fields
  1002577: ['在这里不能切磋', 'You can’t spar here', '여기서는 대련할 수 없습니다'],
  1002583: ['通过第${str0}关开放', 'Unlocks after stage ${str0}', '스테이지 ${str0} 클리어 후 개방'],
  1002584: ['这张地图还没有开放', 'This map is still locked', '아직 개방되지 않은 지도입니다'],
  1002590: ['已经领取过了', 'Already claimed', '이미 받았습니다'],
  1002591: [
    '还没有达到要求的关卡',
    'You haven’t reached that stage yet',
    '아직 필요한 스테이지에 도달하지 못했습니다',
  ],
  1002592: ['通过第${str0}关的奖励', 'For clearing stage ${str0}', '스테이지 ${str0} 클리어 보상'],
  1002601: ['有人正在挑战它', 'Someone else is already battling it', '다른 트레이너가 도전 중입니다'],
  1002721: ['今天的次数已用完', 'No attempts left today', '오늘의 횟수를 모두 사용했습니다'],
  1003968: ['今日次数：${str0}/${str1}', 'Left today: ${str0}/${str1}', '오늘 남은 횟수: ${str0}/${str1}'],
  1003969: ['今天的次数已用完', 'No attempts left today', '오늘의 횟수를 모두 사용했습니다'],

  // Trials
  1002238: ['需要VIP${str0}', 'You need VIP ${str0} for that', 'VIP ${str0}부터 가능합니다'],
  1002333: ['今天没有次数了', 'No attempts left today', '오늘 남은 횟수가 없습니다'],
  1002669: ['今日次数：', 'Attempts today: ', '오늘의 횟수: '],
  1002670: ['请先完成上一个试炼', 'Finish the previous trial first', '이전 시련을 먼저 완료하세요'],
  1002672: ['队伍战力不足', 'Your team isn’t strong enough', '팀 전투력이 부족합니다'],
  1002674: [
    '通关一次后才能扫荡',
    'Clear it once, then you can skip it',
    '한 번 클리어해야 소탕할 수 있습니다',
  ],
  1002680: ['击败${str0} ', 'Defeat ${str0} ', '${str0} 처치 '],
  1002681: [
    '确定要离开吗？若还没有击败最后的首领，本次进度不会保留。',
    'Leave the trail? Unless you’ve beaten its last boss, you’ll lose this run’s progress.',
    '오솔길에서 나갈까요? 마지막 보스를 이기지 못했다면 진행 상황이 사라집니다.',
  ],
  1002687: ['需要二阶训练师', 'Requires trainer rank 2', '트레이너 2단계가 필요합니다'],
  1002688: ['需要三阶训练师', 'Requires trainer rank 3', '트레이너 3단계가 필요합니다'],
  1002689: ['前往${str0}', 'Go to ${str0}', '${str0} 이동'],
  1003034: [
    '没有钥匙，打不开这个箱子',
    'You need a key to open this chest',
    '상자를 열려면 열쇠가 필요합니다',
  ],
  1003131: ['伙伴们都需要休息', 'All your creatures need a rest', '모든 정령에게 휴식이 필요합니다'],

  // The city below
  1002519: ['次数已用完', 'No attempts left', '남은 횟수가 없습니다'],
  1002694: ['本赛季已结束', 'This season is over', '이번 시즌이 종료되었습니다'],
  1003537: ['地下城第一', 'Undercity 1st', '지하 도시 1위'],
  1003538: ['地下城第二', 'Undercity 2nd', '지하 도시 2위'],
  1003539: ['地下城第三', 'Undercity 3rd', '지하 도시 3위'],

  // The library and the breeding house
  1003286: ['考试还没有开始', 'The quiz hasn’t started yet', '시험이 아직 시작되지 않았습니다'],
  1003288: ['考试已经结束', 'The quiz is over', '시험이 끝났습니다'],
  1003535: ['饲育屋里还没有宠物', 'There are no pets here yet', '보금자리에 아직 펫이 없습니다'],

  // The homestead
  1002259: ['规则说明', 'Rules', '규칙 안내'],
  1002572: ['当前等级：${str0}', 'Level ${str0}', '현재 레벨: ${str0}'],
  1003482: [
    '在空地上建造房屋。工坊会自己生产，记得回来收取；升级后产得更多，也存得更多。',
    'Build on any empty plot. Workshops keep producing while you’re away, so come back to collect. Upgrade them to make and store more.',
    '빈 터에 건물을 지으세요. 공방은 스스로 생산하니 잊지 말고 수령하세요. 업그레이드하면 생산량과 보관량이 늘어납니다.',
  ],
  1003483: [
    '饲育屋达到${str0}级后可建造',
    'Requires nursery level ${str0}',
    '보금자리 ${str0}레벨부터 건설할 수 있습니다',
  ],
  1003484: ['这种建筑不能再多了', 'You can’t build any more of these', '이 건물은 더 지을 수 없습니다'],
  1003485: ['选择工坊', 'Choose a workshop', '공방 선택'],
  1003486: ['选择雕像', 'Choose a statue', '조각상 선택'],
  1003489: [
    '拆除后不会返还材料，确定吗？',
    'You won’t get the materials back. Demolish it?',
    '철거해도 재료는 돌려받지 못합니다. 철거할까요?',
  ],
  1003516: ['容量：${str0}', 'Capacity: ${str0}', '용량: ${str0}'],
  1003517: ['已满级', 'Max level', '최고 레벨'],
  1003521: ['还没有可以收取的东西', 'Nothing to collect yet', '아직 수령할 것이 없습니다'],
}
