import type { Texts } from '../../features'
import { series } from '../common/series'

export const i18n: Texts = {
  1001983: [
    '需要训练师达到${str0}',
    'This stage needs trainer ${str0}',
    '트레이너 ${str0} 이상이 필요합니다',
  ],
  1002043: ['开始战斗', 'Fight ', '전투 시작 '],
  1002525: [
    '需要月卡和终身卡',
    'You need the monthly card and the lifetime card',
    '월간 카드와 평생 카드가 필요합니다',
  ],
  1002526: ['还需要终身卡', 'You need the lifetime card too', '평생 카드도 필요합니다'],
  // One of these is shown before each stage, also before the first: a newcomer can follow them all.
  ...series(1002011, [
    [
      '每五关就有一位首领把守。',
      'A boss guards every fifth stage.',
      '다섯 스테이지마다 보스가 지키고 있습니다.',
    ],
    ['速度快的精灵先行动。', 'Faster creatures act first.', '속도가 빠른 정령이 먼저 행동합니다.'],
    ['水能灭火。', 'Water puts out fire.', '물은 불에 강합니다.'],
    ['火克制叶。', 'Fire burns through leaf.', '불은 풀에 강합니다.'],
    ['叶克制水。', 'Leaf drinks up water.', '풀은 물에 강합니다.'],
    [
      '目标旁的箭头显示技能的效果。',
      'The arrow beside a target shows how well your skill will work.',
      '대상 옆의 화살표는 스킬의 효과를 알려 줍니다.',
    ],
    ['技能会消耗SP。', 'Skills cost SP, so save some for the boss.', '스킬은 SP를 소모합니다.'],
    [
      'SP不足时，普通攻击永远免费。',
      'Out of SP? The basic attack is always free.',
      'SP가 없어도 기본 공격은 무료입니다.',
    ],
    [
      '一支队伍最多有六只精灵。',
      'A team has room for six creatures.',
      '한 팀에는 정령 여섯 마리가 들어갑니다.',
    ],
    [
      '属性多样的队伍弱点更少。',
      'A team of mixed types has fewer weak spots.',
      '속성이 다양한 팀은 약점이 적습니다.',
    ],
    [
      '卡关了？先给精灵升级吧。',
      'Stuck? Level up your creatures first.',
      '막혔다면 정령의 레벨부터 올려 보세요.',
    ],
    [
      '精灵的等级不能超过训练师。',
      'A creature can’t outlevel its trainer, so both have to grow.',
      '정령의 레벨은 트레이너를 넘을 수 없습니다.',
    ],
    ['许多精灵可以进化两次。', 'Many creatures can evolve twice.', '많은 정령이 두 번 진화합니다.'],
    [
      '生命条旁的标志是精灵的属性。',
      'The sign beside a health bar is the creature’s type.',
      '체력 막대 옆의 표시는 정령의 속성입니다.',
    ],
    [
      '背包里的经验露能给精灵增加经验。',
      'The tonics in your bag give your creatures EXP.',
      '가방의 경험 물약은 정령에게 경험치를 줍니다.',
    ],
    [
      '红点会告诉你哪里有奖励。',
      'A red dot shows where a reward is waiting.',
      '빨간 점은 받을 보상이 있는 곳을 알려 줍니다.',
    ],
    [
      '不知道去哪儿？点一下任务就能前往。',
      'Not sure where to go? Tap your task, and it takes you there.',
      '어디로 갈지 모르겠다면 임무를 눌러 보세요.',
    ],
    ['留意战场上的天气。', 'Keep an eye on the weather.', '전장의 날씨를 살펴보세요.'],
    [
      '离线时也会积累挂机收益。',
      'Idle rewards gather while you’re away.',
      '접속하지 않아도 방치 보상이 쌓입니다.',
    ],
    [
      '挂机宝箱满了就不再增加。',
      'A full idle chest gathers no more, so empty it often.',
      '방치 상자가 가득 차면 더 쌓이지 않습니다.',
    ],
    [
      '关卡越靠后，挂机收益越高。',
      'The further you get, the richer your idle rewards.',
      '스테이지가 높을수록 방치 보상이 늘어납니다.',
    ],
    [
      '点一下技能，就能看到它的效果。',
      'Tap a skill to read what it does.',
      '스킬을 누르면 효과를 볼 수 있습니다.',
    ],
    [
      '自动挑战会一直进行到战败。',
      'Auto battle goes on until you lose.',
      '자동 도전은 패배할 때까지 계속됩니다.',
    ],
    [
      '点战场下方的箭头，战斗会更快。',
      'Tap the arrows below a battle to speed it up.',
      '전투 아래의 화살표를 누르면 더 빨라집니다.',
    ],
    [
      '通关可以开启新的地图。',
      'Clearing stages opens new maps.',
      '스테이지를 클리어하면 새 지도가 열립니다.',
    ],
    [
      '每张地图都有一份奖励。',
      'Every map has a reward waiting for you.',
      '지도마다 보상이 기다리고 있습니다.',
    ],
    [
      '野外每天都有宝箱和野生精灵。',
      'Look for chests and wild creatures in the field every day.',
      '필드에는 매일 상자와 야생 정령이 나타납니다.',
    ],
    [
      '主城里住着许多人，去打个招呼吧。',
      'Many people live in the city. Say hello to them!',
      '마을에는 많은 사람이 삽니다. 인사해 보세요!',
    ],
    [
      '战败没有损失，尽管再试。',
      'Losing a stage costs nothing. Just try again!',
      '져도 잃는 것은 없으니 다시 도전하세요!',
    ],
  ]),
}
