import type { Texts } from '../../features'
import { series } from '../common/series'

const fuseHint = (zh: string, en: string, kr: string): Texts[number] => [
  `融合一件${zh}装备，有机会获得它的一条附加属性`,
  `Fuse in ${en} piece to win one of its bonus stats`,
  `${kr} 장비를 융합해 추가 능력치 하나를 얻으세요`,
]

export const i18n: Texts = {
  1001284: ['特性：无', 'No trait', '특성 없음'],
  // The kinds of power stones
  ...series(1001676, [
    ['全部', 'All', '전체'],
    ['攻击', 'Attack', '공격'],
    ['防御', 'Defence', '방어'],
    ['生命', 'HP', '체력'],
    ['速度', 'Speed', '속도'],
  ]),
  1001741: ['\n穿戴者：', '\nOn ', '\n착용: '],
  1001745: ['穿戴', 'Wear', '착용'],
  1001746: ['卸下', 'Take off', '해제'],
  ...series(1001757, [
    fuseHint('传说', 'a Legendary', '전설'),
    fuseHint('史诗', 'an Epic', '영웅'),
    fuseHint('稀有', 'a Rare', '희귀'),
    fuseHint('优秀', 'a Fine', '고급'),
    fuseHint('普通', 'a Common', '일반'),
  ]),
  1001762: ['成功率：', 'Chance: ', '성공 확률: '],
  1001801: ['没有可洗练的附加属性', 'It has no bonus stats to reroll', '재설정할 추가 능력치가 없습니다'],
  1001802: ['精灵等级不足', 'This creature’s level is too low', '정령의 레벨이 부족합니다'],
  1001813: ['特性：无', 'No trait', '특성 없음'],
  1001817: ['随机获得${str0}条附加属性', 'Random bonus stats: ${str0}', '무작위 추가 능력치 ${str0}개'],
  1001828: [
    '融合失败，材料已消耗',
    'The fusion failed, and the material is gone',
    '융합에 실패해 재료가 사라졌습니다',
  ],
  1001829: ['请先选择材料', 'Choose a piece to fuse in first', '먼저 재료를 선택하세요'],
  1001899: ['穿戴成功', 'Gear equipped', '장비를 착용했습니다'],
  1001961: ['从下方选择材料', 'Choose a piece below. It will be used up', '아래에서 재료를 고르세요'],

  1001689: ['镶嵌', 'Socket', '장착'],
  1001690: ['取下', 'Remove', '빼기'],
  1001706: ['将${str0}合成为${str1}？', 'Turn ${str0} into ${str1}?', '${str0} → ${str1} 합성할까요?'],
  1001710: ['等级', 'Lv.', 'Lv.'],
  1001711: ['颗', ' × ', '개 '],
  1001815: ['还没有开启的孔位', 'It has no open socket yet', '열린 슬롯이 없습니다'],
  1001819: ['没有空位了', 'There’s no room for this stone', '빈자리가 없습니다'],
  1001894: ['请先选择力量石', 'Choose some stones first', '먼저 힘의 돌을 선택하세요'],
  1001895: ['需要四颗相同的力量石', 'It takes four equal stones', '같은 힘의 돌 4개가 필요합니다'],
  1001896: [
    '没有四颗相同的力量石',
    'You don’t have four equal stones to spare',
    '같은 힘의 돌이 4개 미만입니다',
  ],
  ...series(1001900, [
    ['精灵20级开启', 'Opens when the creature reaches Lv.20', '정령 Lv.20에 개방'],
    ['精灵3星开启', 'Opens when the creature has 3 stars', '정령 3성에 개방'],
    ['精灵觉醒3次开启', 'Opens at the creature’s third awakening', '정령 각성 3단계에 개방'],
    ['精灵60级开启', 'Opens when the creature reaches Lv.60', '정령 Lv.60에 개방'],
  ]),
}
