import type { Texts } from '../../features'

/** What rankings, battles and the games of the valley have in common. */
export const i18n: Texts = {
  // Rankings
  1001449: ['战力', 'Power', '전투력'],
  1002049: ['第${str0}关', 'Stage ${str0}', '스테이지 ${str0}'],
  1002337: ['暂无', 'None yet', '아직 없음'],
  1002485: ['战力：${str0}', 'Power: ${str0}', '전투력: ${str0}'],
  1002537: ['我的排名：', 'My rank: ', '내 순위: '],
  1002607: ['排名：${str0}', 'Rank: ${str0}', '순위: ${str0}'],
  1002608: ['战力：${str0}', 'Power: ${str0}', '전투력: ${str0}'],
  1002610: ['我的排名：${str0}', 'My rank: ${str0}', '내 순위: ${str0}'],
  1002613: ['积分：${str0}', 'Points: ${str0}', '포인트: ${str0}'],
  1002656: ['未上榜', 'Unranked', '순위 없음'],
  1002788: ['暂无', 'None', '없음'],
  1003007: ['战力：${str0}', 'Power: ${str0}', '전투력: ${str0}'],
  1003011: ['参与奖', 'Participation', '참가상'],
  1003081: ['我的积分：${str0}', 'My points: ${str0}', '내 포인트: ${str0}'],

  // Battles and catching
  1002151: ['没有这种捕捉球了', 'You’re out of this kind of ball', '이 포획 볼이 없습니다'],
  1002239: ['挑战', 'Battle', '도전'],
  1002260: ['巢穴探险', 'Nest venture', '둥지 탐험'],
  1002264: ['噩梦', 'Nightmare', '악몽'],
  1002265: ['困难', 'Hard', '어려움'],
  1002266: ['普通', 'Normal', '보통'],
  1003070: ['镜像对手', 'Mirror match', '거울 상대'],
  1003798: ['首领总生命', 'Total boss HP', '보스 전체 체력'],

  // Guilds
  1002753: ['你没有这个权限', 'You don’t have permission to do that', '권한이 없습니다'],
  1003191: [
    '现在退出，目前的成绩会计入。要离开吗？',
    'Your score so far will count. Leave the race?',
    '지금까지의 기록은 인정됩니다. 나갈까요?',
  ],
  1003657: [
    '加入公会的时间还不够长',
    'You haven’t been in this guild long enough',
    '길드 가입 기간이 부족합니다',
  ],
  1003662: ['战报', 'War log', '전투 기록'],

  // The league
  1003618: [
    '现在不能同步战力',
    'You can’t sync your power right now',
    '지금은 전투력을 동기화할 수 없습니다',
  ],
  1003631: ['${str0}号', 'No. ${str0}', '${str0}번'],
  1003720: ['联赛', 'The league', '리그'],
  1003721: ['初级组', 'Junior', '초급 조'],
  1003722: ['中级组', 'Intermediate', '중급 조'],
  1003723: ['高级组', 'Senior', '고급 조'],
  1003734: ['已同步', 'Synced', '동기화 완료'],
  1003737: ['32强', 'Top 32', '32강'],
  1003738: ['16强', 'Top 16', '16강'],
  1003739: ['8强', 'Top 8', '8강'],
  1003740: ['4强', 'Top 4', '4강'],
  1003741: ['亚军', 'Runner-up', '준우승'],
  1003742: ['冠军', 'Champion', '우승'],
  1003743: ['第一场', 'Match 1', '1경기'],
  1003744: ['第二场', 'Match 2', '2경기'],
  1003745: ['第三场', 'Match 3', '3경기'],
  1003746: ['第四场', 'Match 4', '4경기'],
  1003750: ['上半区', 'Top half', '상위 조'],
  1003751: ['下半区', 'Bottom half', '하위 조'],
  1003757: ['本届结束：${str0}', 'Ends in ${str0}', '종료까지 ${str0}'],
  1003777: ['同步战力', 'Sync power', '전투력 동기화'],
  1003793: ['对阵还未公布', 'The bracket isn’t out yet', '대진표가 아직 나오지 않았습니다'],

  // Small games
  1003218: ['请先选择大奖', 'Choose your grand prize first', '먼저 대박 상품을 선택하세요'],
  1003224: ['翻南瓜', 'Pumpkins', '호박 뒤집기'],
  1003225: [
    '每一关先选一份大奖，再花道具翻开南瓜，每个南瓜里都有奖励。\n翻到大奖后就可以进入下一关。',
    'Choose a grand prize for each level, then spend event items to flip the pumpkins. Every one hides a reward.\nFind the grand prize to move on to the next level.',
    '단계마다 대박 상품을 고른 뒤 아이템을 써서 호박을 뒤집으세요. 모든 호박에 보상이 들어 있습니다.\n대박 상품을 찾으면 다음 단계로 갈 수 있습니다.',
  ],
  1003317: [
    '翻到大奖后才能进入下一关',
    'Find the grand prize to move on',
    '대박 상품을 찾아야 다음 단계로 갈 수 있습니다',
  ],
  1003324: ['沙漠遗迹', 'Desert ruins', '사막 유적'],
  1003325: ['宝塔遗迹', 'Pagoda ruins', '보탑 유적'],
  1003336: [
    '现在退出，本局进度就不保留了。确定吗？',
    'You’ll lose this game’s progress. Leave anyway?',
    '지금 나가면 이번 판의 진행 상황이 사라집니다. 나갈까요?',
  ],
  1003396: ['自行车赛', 'Bicycle race', '자전거 경주'],
  1003397: [
    '五位选手同场竞速。开赛前选择你支持的选手，比赛中可以花费道具为其加速。\n所有选手冲线后发放奖励，你支持的选手夺冠，奖励更丰厚。',
    'Five riders race for the line. Back one before the start, and buy boosts during the race to speed them up.\nRewards are handed out once everyone has finished, and they’re better if your rider wins.',
    '다섯 선수가 경주합니다. 출발 전에 응원할 선수를 고르고, 경주 중에는 부스트를 구매해 속도를 높여 주세요.\n모두 결승선을 통과하면 보상을 받으며, 응원한 선수가 우승하면 보상이 더 커집니다.',
  ],
  1003473: [
    '还没有宠物陪你上桌，仍要开始吗？',
    'You have no pet at the table. Start anyway?',
    '함께할 펫이 없습니다. 그래도 시작할까요?',
  ],
  1003556: [
    '确定要离开牌桌吗？对局未结束的话，会失去底注。',
    'Leave the table? If a hand is under way, you’ll lose your stake.',
    '테이블을 떠날까요? 게임 도중이라면 판돈을 잃습니다.',
  ],
}
