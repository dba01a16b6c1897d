import type { Texts } from '../../features'

/** What several screens say of creatures, their skills and gear, and of pets. */
export const i18n: Texts = {
  // Raising
  1001227: ['升级', 'Level up', '레벨 업'],
  1001228: ['亲密度', 'Friendship', '친밀도'],
  1001229: ['努力值', 'Effort', '노력치'],
  1001230: ['个体值', 'Potential', '개체값'],
  1001233: ['Lv.', 'Lv.', 'Lv.'],
  1001399: ['需要 ', 'Requires ', '필요 '],
  1001446: ['跟随', 'Followers', '동행'],
  1001457: [
    '精灵经验不足，请使用经验露',
    'Not enough creature EXP. Use tonics',
    '정령 경험치가 부족합니다. 물약을 쓰세요',
  ],
  1001458: [
    '精灵等级不能超过训练师等级',
    'A creature can’t outlevel its trainer',
    '정령 레벨은 트레이너 레벨을 넘을 수 없습니다',
  ],
  1001578: ['进阶', 'Advance', '승급'],
  1001579: ['已进阶', 'Completed', '승급 완료'],
  1001715: ['已经选够了', 'You’ve picked enough', '필요한 만큼 선택했습니다'],
  1001732: ['精灵等级不足', 'This creature’s level is too low', '정령 레벨이 부족합니다'],
  1001737: ['已达到最高星级', 'Already at max stars', '이미 최고 성급입니다'],
  1001809: ['替换', 'Replace', '교체'],
  1001816: ['没有附加属性', 'No bonus stats', '추가 능력치 없음'],
  1001836: ['选择的精灵不够', 'You haven’t picked enough creatures', '정령을 더 선택하세요'],
  1002565: ['（已达上限）', ' (maxed)', ' (최대)'],

  // Giant forms
  1001805: ['这种精灵无法巨化', 'This species has no giant form', '거대화할 수 없는 정령입니다'],
  1001914: ['强攻 Lv.${str0}', 'Might Lv.${str0}', '강공 Lv.${str0}'],
  1001915: ['守护 Lv.${str0}', 'Guard Lv.${str0}', '수호 Lv.${str0}'],
  1001916: ['迅捷 Lv.${str0}', 'Swift Lv.${str0}', '신속 Lv.${str0}'],
  1001917: ['未巨化', 'No giant form', '거대화 안 함'],

  // Skills
  1001251: ['等级技能', 'Skills', '레벨 스킬'],
  1001252: ['觉醒技能', 'Awakened', '각성 스킬'],
  1001253: ['觉醒特性', 'Traits', '각성 특성'],
  1001254: ['巨化技能', 'Giant', '거대 스킬'],
  1001258: ['已解锁', 'Unlocked', '해금됨'],
  1001275: ['暂无', 'Nothing yet under ', '아직 없음: '],
  1001277: ['未装备技能书', 'No skill book equipped', '장착한 스킬북이 없습니다'],
  1001933: ['${str0}级解锁', 'Unlocks at level ${str0}', '${str0}레벨에 해금'],
  1001934: ['觉醒${str0}次解锁', 'Unlocks at awakening ${str0}', '${str0}각성 시 해금'],
  1001962: ['技能书已满级', 'This book is at max level', '스킬북이 최고 레벨입니다'],

  // Teams and formations
  1001891: ['这支队伍还没有配置', 'That team isn’t set up yet', '아직 편성하지 않은 팀입니다'],
  1002323: ['${str0}效果', '${str0} effects', '${str0} 효과'],
  1002330: ['伤害', 'Damage ', '피해 '],
  1002331: ['：', ': ', ': '],
  1002334: ['队伍', 'Team ', '팀 '],
  1002432: ['阵型已满级', 'This formation is at max level', '진형이 최고 레벨입니다'],
  1002630: ['阵容', 'Lineup', '편성'],
  1003501: [
    '对${str0}、${str1}号位生效',
    'Affects positions ${str0} and ${str1}',
    '${str0}, ${str1}번 자리에 적용',
  ],
  1003502: [
    '对${str0}、${str1}、${str2}号位生效',
    'Affects positions ${str0}, ${str1} and ${str2}',
    '${str0}, ${str1}, ${str2}번 자리에 적용',
  ],

  // Pets
  1002390: ['Lv.${str0}', 'Lv.${str0}', 'Lv.${str0}'],
  1002391: ['一队', 'Team 1', '1팀'],
  1002392: ['二队', 'Team 2', '2팀'],
  1002393: ['三队', 'Team 3', '3팀'],
  1002422: [
    '队伍之外没有其他同种宠物',
    'No pet of its kind outside your teams',
    '팀 밖에 같은 종류의 다른 펫이 없습니다',
  ],
  1002806: ['未携带宠物', 'No pet', '펫 없음'],
  1003236: ['宠物已出战', 'Pet deployed', '펫 출전 중'],
  1003527: ['宠物们的心情已经好极了', 'Your pets couldn’t be happier', '펫의 기분이 이미 최고입니다'],
}
