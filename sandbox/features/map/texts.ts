import type { Texts } from '../../features'

/** What maps and the places on them say. */
export const i18n: Texts = {
  // Fields
  1002577: ['在这里不能切磋', 'No sparring here'],
  1002583: ['通过第${str0}关开放', 'Opens after stage ${str0}'],
  1002584: ['这张地图还没有开放', 'This map is not open yet'],
  1002590: ['已经领取过了', 'You have it already'],
  1002591: ['还没有达到要求的关卡', 'You have not come that far yet'],
  1002592: ['通过第${str0}关可领取', 'Yours after stage ${str0}'],
  1002601: ['有人正在挑战它', 'Somebody else is fighting here'],
  1002721: ['今天的次数已用完', 'That was enough for today'],
  1003968: ['今日次数：${str0}/${str1}', 'Left today: ${str0}/${str1}'],
  1003969: ['今天的次数已用完', 'That was enough for today'],

  // Trials
  1002238: ['VIP等级不足', 'Your VIP level is too low'],
  1002333: ['今天没有次数了', 'No tries left today'],
  1002669: ['今日次数：', 'Tries today: '],
  1002670: ['请先完成上一个试炼', 'Finish the trial before this one'],
  1002672: ['队伍战力不足', 'Your team is not strong enough'],
  1002674: ['通关一次后才能扫荡', 'Win it once yourself first'],
  1002680: ['击败', 'Defeat '],
  1002681: ['现在离开，本次进度就不保留了。确定吗？', 'If you leave now, this run is lost. Leave?'],
  1002687: ['需要二阶训练师', 'For trainers of rank 2'],
  1002688: ['需要三阶训练师', 'For trainers of rank 3'],
  1002689: ['前往', 'Go to '],
  1003034: ['没有钥匙，打不开这个箱子', 'You need a key for this box'],
  1003131: ['伙伴们都需要休息', 'Your friends all need a rest'],

  // Gyms and the city below
  1002519: ['今天不能再战斗了', 'No fights left today'],
  1002694: ['赛季即将结束，无法战斗', 'The season is closing. No more fights'],
  1002813: ['扫荡已停止', 'Stopped'],
  1002831: ['开始扫荡', 'Here we go'],
  1002833: ['还没有赢过这座道馆', 'You have not won this gym yet'],
  1002967: ['所有道馆都已通过', 'You have won every gym'],
  1003519: ['击败馆内的训练师，就能得到徽章。', 'Beat the trainers of this gym, and its badge is yours.'],
  1003537: ['第一名', 'First'],
  1003538: ['第二名', 'Second'],
  1003539: ['第三名', 'Third'],

  // The library and the breeding house
  1003286: ['考试还没有开始', 'The quiz has not begun'],
  1003288: ['考试已经结束', 'The quiz is over'],
  1003535: ['饲育屋里还没有宠物', 'There are no pets here yet'],

  // The homestead
  1002259: ['规则说明', 'Rules'],
  1002572: ['当前等级：${str0}', 'Level ${str0}'],
  1003482: [
    '在空地上建造房屋。工坊会自己生产，记得回来收取；升级后产得更多，也存得更多。',
    'Build on the free plots. Workshops make things while you are away: come back and collect. Higher levels make more and store more.',
  ],
  1003483: ['饲育屋达到${str0}级后可建造', 'For breeding houses of level ${str0}'],
  1003484: ['这种建筑不能再多了', 'You have enough of these'],
  1003485: ['选择工坊', 'Choose a workshop'],
  1003486: ['选择雕像', 'Choose a statue'],
  1003489: ['拆除后不会返还材料，确定吗？', 'Nothing comes back from a house torn down. Go on?'],
  1003516: ['容量：${str0}', 'Room for ${str0}'],
  1003517: ['已满级', 'Highest level'],
  1003521: ['还没有可以收取的东西', 'Nothing to collect yet'],
}
