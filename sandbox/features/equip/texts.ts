import type { Texts } from '../../features'

export const i18n: Texts = {
  1001086: ['消耗', 'Needs', '소모'],
  1001100: ['没有可熔炼的装备', 'There’s nothing to melt', '녹일 장비가 없습니다'],
  1001131: ['提灯', 'Lantern', '등불'],
  1001132: ['斗篷', 'Cloak', '망토'],
  1001133: ['手套', 'Gloves', '장갑'],
  1001134: ['长靴', 'Boots', '장화'],
  1001135: ['护符', 'Charm', '부적'],
  1001136: ['背包', 'Backpack', '배낭'],
  1002001: ['熔炼值不足', 'Not enough forge points', '제작 포인트가 부족합니다'],
  1002002: [
    '蓝色及以上品质的装备才能洗练',
    'Only blue gear or better can be rerolled',
    '파란색 이상 장비만 재설정할 수 있습니다',
  ],
  1002004: ['熔炼值+', 'Forge points +', '제작 포인트 +'],
  1002008: ['打造成功', 'Forged! It’s in your bag', '제작에 성공했습니다'],
  1002063: ['装备进阶', 'Advance gear', '장비 승급'],
  1002064: [
    '60级及以上的橙色装备穿戴后可以进阶一次，每条附加属性都提升20%。',
    'Orange gear of level 60 or more can be advanced once while you wear it. Every bonus stat rises by 20%.',
    '60레벨 이상의 주황색 장비는 착용 중에 한 번 승급할 수 있습니다. 모든 추가 능력치가 20% 오릅니다.',
  ],
}
