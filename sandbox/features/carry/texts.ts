import type { Texts } from '../../features'
import { series } from '../common/series'

export const i18n: Texts = {
  1001714: ['已选择：', 'Chosen: ', '선택: '],
  1001784: ['已锁定', 'Locked', '잠금'],
  1001789: ['携带', 'Carry', '장착'],
  ...series(1001792, [
    ['优秀', 'Fine', '고급'],
    ['稀有', 'Rare', '희귀'],
    ['史诗', 'Epic', '영웅'],
    ['传说', 'Legendary', '전설'],
    ['金色', 'Golden', '황금'],
  ]),
  1001800: [
    '${str0}和${str1}将互换普通携带物。',
    '${str0} and ${str1} will swap their ordinary items.',
    '${str0} ↔ ${str1}: 일반 소지품을 서로 맞바꿉니다.',
  ],
  1001807: ['锁定', 'Lock', '잠금'],
  1001808: ['解锁', 'Unlock', '잠금 해제'],
  1001831: ['已携带相同的物品', 'It already carries one of these', '이미 같은 소지품을 지니고 있습니다'],
  1001832: ['请先选齐材料', 'Choose all the materials first', '재료를 모두 선택하세요'],
  1001840: ['请先选择精灵', 'Pick a creature first', '먼저 정령을 고르세요'],
  1001871: ['材料数量不足', 'Add more items of one quality first', '같은 등급의 소지품을 더 넣으세요'],
  1001872: [
    '携带更多物品后才能锁定',
    'It must carry more before you can lock any',
    '소지품이 더 있어야 잠글 수 있습니다',
  ],
  1001873: ['锁定数量已达上限', 'You can’t lock any more', '더 잠글 수 없습니다'],
  1001877: ['材料已选够', 'That’s all it takes', '재료를 모두 골랐습니다'],
  1001881: ['已达最高星级', 'It has all its stars', '이미 최고 성급입니다'],
  1001968: [
    '携带${str0}件普通携带物后开启',
    'Opens with ${str0} ordinary items carried',
    '일반 소지품 ${str0}개를 지니면 개방',
  ],
}
