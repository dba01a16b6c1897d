import type { Texts } from '../../features'

export const i18n: Texts = {
  1001976: ['没有这个阵型的兵书', 'You have no manuals for this formation', '이 진형의 병법서가 없습니다'],
  1001977: [
    '点击使用一本：经验+${str0}',
    'Tap to use one for ${str0} EXP',
    '눌러서 1권 사용: 경험치 +${str0}',
  ],
  1002325: ['等级 ${str0}', 'Level ${str0}', '레벨 ${str0}'],

  1002192: ['当前提供${str0}的${str1}', 'Lends ${str0} of its ${str1}', '현재 ${str1} ${str0} 지원'],
  1002193: [
    '最高可提供${str0}的${str1}',
    'Up to ${str0} ${str1} with every condition met',
    '최대 ${str1} ${str0} 지원',
  ],
  1002195: ['基础加成 +${str0}', 'Base share +${str0}', '기본 보너스 +${str0}'],
  1002196: ['品质达到${str0} +${str1}', '${str0} quality +${str1}', '${str0} 등급 +${str1}'],
  1002197: ['等级达到${str0} +${str1}', 'Level ${str0} +${str1}', '레벨 ${str0} +${str1}'],
  1002198: ['个体值总和${str0} +${str1}', 'Potential total ${str0} +${str1}', '개체값 합계 ${str0} +${str1}'],
  1002199: ['达到${str0}星 +${str1}', '${str0} stars +${str1}', '${str0}성 +${str1}'],
  1002200: ['觉醒${str0}次 +${str1}', 'Awakening ${str0} +${str1}', '각성 ${str0}단계 +${str1}'],
  1002201: [
    '${str1} ${str0}（最高${str2}）',
    '${str1} ${str0} (max ${str2})',
    '${str1} ${str0} (최대 ${str2})',
  ],

  1002339: ['训练师一阶开启', 'Unlocks at trainer rank 1', '트레이너 1단계\n개방'],
  1002340: ['训练师二阶开启', 'Unlocks at trainer rank 2', '트레이너 2단계\n개방'],
  1002341: ['训练师三阶开启', 'Unlocks at trainer rank 3', '트레이너 3단계\n개방'],
  1002342: ['亲密度 ${str0}', 'Friendship ${str0}', '친밀도 ${str0}'],
  1002343: ['拖一只精灵到这里', 'Drag a creature here', '정령을 여기로 끌어 오세요'],
  1002573: ['这个位置还没有开启', 'That slot isn’t unlocked yet', '아직 개방되지 않은 칸입니다'],
}
