/*
 * Holds the wording for the screens where creatures are raised, released, reborn and given skill
 * books. The entries are plain data, grouped by topic rather than sorted by id, and each has its
 * Chinese, English and Korean text in that order.
 */
import type { Texts } from '../../features'

/**
 * The quotes are plain, so ${str0} stays in the text as a placeholder and has to survive in each
 * language. Some texts repeat rules that are kept elsewhere: the limit of five locked stats
 * matches the prism prices in raising.ts, which end at five.
 */
export const i18n: Texts = {
  // Intimacy, effort and individual values
  1001248: ['总和：', 'Total ', '합계 '],
  1001730: ['请先选择一种努力石', 'Choose a stone first', '먼저 노력의 돌을 선택하세요'],
  1001731: ['最多锁定五项属性', 'You can lock five stats at most', '능력치는 5개까지 잠글 수 있습니다'],
  1001882: ['这项努力值已达上限', 'This stat is fully trained for now', '이 노력치는 한도에 도달했습니다'],
  1001897: ['需要突破至${str0}阶', 'Needs breakthrough rank ${str0}', '돌파 ${str0}단계 필요'],

  // Natures
  1001461: ['性格洗练', 'New nature', '성격 변경'],
  1001462: [
    '新的性格会替换现在的性格，要洗练吗？',
    'A random nature will replace this one. Reroll?',
    '무작위 성격으로 바뀝니다. 계속할까요?',
  ],
  1001966: ['正在洗练中', 'The reel is still turning', '아직 돌아가는 중입니다'],

  // Release and rebirth
  1001733: ['请选择要放生的精灵', 'Pick the creatures to release first', '놓아줄 정령을 선택하세요'],
  1001944: ['放生', 'Release', '놓아주기'],
  1001945: ['重生', 'Rebirth', '환생'],
  1001986: ['没有可以重生的精灵', 'No spare creature has grown yet', '환생할 수 있는 정령이 없습니다'],

  // Skills and their books
  1001267: ['自动生效', 'Always active', '자동 적용'],
  1001734: ['至少要装备一个技能', 'It needs at least one skill', '스킬을 하나 이상 장착해야 합니다'],
  1001806: ['这只精灵还没有巨化', 'Give it a giant form first', '아직 거대화하지 않은 정령입니다'],
  1001812: ['巨化满级解锁', 'At max giant level', '거대화 최고 레벨에 해금'],
  1001841: ['还没有技能书或残页', 'You have no skill books or pages', '스킬북이나 낱장이 없습니다'],
  1001842: ['技能书', 'Books', '스킬북'],
  1001843: ['残页', 'Pages', '낱장'],
  1001858: ['未装备', 'Not equipped', '미장착'],
  1001865: ['已装备', 'In use', '장착'],
  1001867: ['要卸下这本技能书吗？', 'Take this book off?', '이 스킬북을 해제할까요?'],
  1001870: ['装备中', 'Equipped', '장착 중'],
  1001878: ['要换成这本技能书吗？', 'Swap the equipped book for this one?', '이 스킬북으로 교체할까요?'],
  1001879: [
    '巨化等级不足，无法装备',
    'Its giant level is too low for this book',
    '거대화 레벨이 부족하여 장착할 수 없습니다',
  ],
  1001880: ['技能书已满级', 'This book is at max level', '스킬북이 최고 레벨입니다'],
  1001911: ['巨化等级不足，无法升级', 'Raise its giant level first', '먼저 거대화 레벨을 올리세요'],
}
