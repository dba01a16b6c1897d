import type { Texts } from '../../features'
import { series } from '../common/series'

// biome-ignore format: a table
export const i18n: Texts = {
  // Stars
  ...series(1001268, [['升星', 'Stars', '별 올리기'], ['觉醒', 'Awaken', '각성'], ['突破', 'Breakthrough', '돌파']]),
  1001271: ['${str0}', '${str0}', '${str0}'],
  1001838: ['确定为${str0}升星吗？', 'Give ${str0} a star?', '${str0}의 성급을 올릴까요?'],
  1001846: ['已达到最高星级', 'It has all its stars', '최고 성급에 도달했습니다'],

  // Awakening
  1001712: ['选择觉醒材料', 'Choose copies', '각성 재료 선택'],
  1001740: ['精灵星级不足', 'This creature needs more stars', '정령의 성급이 부족합니다'],
  1001844: ['没有可用的同名精灵或替身', 'You have no spare copy or stand-in for it', '쓸 수 있는 정령이나 대역이 없습니다'],
  1001847: ['已完全觉醒', 'Fully awakened', '각성을 모두 마쳤습니다'],
  1001947: ['觉醒 ${str0}', 'Awakening ${str0}', '각성 ${str0}'],
  1001959: ['这种精灵无法觉醒', 'This species can’t awaken', '각성할 수 없는 정령입니다'],

  // Breakthrough
  1001294: ['达到${str0}阶时', 'At rank ${str0}', '${str0}단계가 되면'],
  1001295: ['属性至少+${str1}%', 'Stats +${str1}% or more', '능력치 +${str1}% 이상'],
  1001296: ['亲密度上限+${str1}', 'Friendship cap +${str1}', '친밀도 한도 +${str1}'],
  1001297: ['努力值上限+${str1}', 'Effort cap +${str1}', '노력치 한도 +${str1}'],
  1001298: ['注入：能力+${str0}%', 'Infusions: stats +${str0}%', '주입: 능력치 +${str0}%'],
  1001299: ['同名精灵x${str0}', 'Copies needed: ${str0}', '같은 정령 x${str0}'],
  ...series(1001400, [
    ['绿色精灵', 'Any green creature', '초록 정령'],
    ['蓝色精灵', 'Any blue creature', '파란 정령'],
    ['紫色精灵', 'Any purple creature', '보라 정령'],
    ['橙色精灵', 'Any orange creature', '주황 정령'],
    ['红色精灵', 'Any red creature', '빨간 정령'],
    ['金色精灵', 'Any gold creature', '금색 정령'],
  ]),
  1001406: ['注入', 'Infuse', '주입'],
  1001729: ['突破', 'Go beyond', '돌파'],
  1001820: ['注入成功', 'Infusion complete!', '주입에 성공했습니다'],
  1001821: ['注入失败', 'The infusion failed', '주입에 실패했습니다'],
  1001822: ['选择突破材料', 'Choose what to use', '돌파 재료 선택'],
  1001823: ['需要觉醒${str0}', 'Requires awakening ${str0}', '각성 ${str0} 필요'],
  1001835: ['成功率：${str0}', 'Chance: ${str0}', '성공률: ${str0}'],
  1001839: ['觉醒等级不足', 'It has to awaken further first', '각성 단계가 부족합니다'],
  1001886: ['已突破至最高阶', 'It has reached the highest rank', '최고 단계에 도달했습니다'],
  1001888: [
    '属性至少+${str0}%\n努力值上限+${str1}\n亲密度上限+${str2}',
    'Stats +${str0}% or more\nEffort cap +${str1}\nFriendship cap +${str2}',
    '능력치 +${str0}% 이상\n노력치 한도 +${str1}\n친밀도 한도 +${str2}',
  ],
  1001958: ['这种精灵无法突破', 'This species has no ranks to break through', '돌파할 수 없는 정령입니다'],

  // Evolution
  1001407: ['进化', 'Evolution', '진화'],
  1001885: ['亲密度不足', 'Your friendship isn’t close enough yet', '친밀도가 부족합니다'],
  1001905: ['确定让${str0}进化吗？', 'Let ${str0} evolve?', '${str0}의 진화를 시작할까요?'],

  // Giant form
  ...series(1001415, [['强攻', 'Might', '강공'], ['守护', 'Guard', '수호'], ['迅捷', 'Swift', '신속']]),
  ...series(1001418, [
    ['攻击大幅提升，速度略降', 'Far stronger attacks, a little less speed', '공격이 크게 오르고 속도가 조금 줄어듭니다'],
    ['生命与防御提升', 'More HP, and tougher against all blows', '체력과 방어가 오릅니다'],
    ['速度与物攻提升，物防略降', 'More speed and attack, a little less defence', '속도와 공격이 오르고 방어가 조금 줄어듭니다'],
  ]),
  1001421: ['巨化', 'Giant form', '거대화'],
  1001423: [
    '完全进化的精灵可以巨化。\n从三个方向中选择一个，每一级都会改变对应的属性，10级时获得该方向的特性。\n巨化后可以装备一本技能书。\n遗忘后可以重新选择，但等级和材料不会返还。',
    'A fully evolved creature can take a giant form.\nChoose one of three directions. Every level changes that direction’s stats, and level 10 brings its trait.\nA giant can wear one skill book.\nForget the form to choose again; its levels and what they cost are lost.',
    '진화를 마친 정령은 거대화할 수 있습니다.\n세 방향 중 하나를 고르세요. 레벨마다 능력치가 바뀌고 10레벨에 특성을 얻습니다.\n거대화한 정령은 스킬북을 한 권 장착할 수 있습니다.\n잊으면 다시 고를 수 있지만 레벨과 재료는 돌아오지 않습니다.',
  ],
  1001890: [
    '花费${str0}钻石遗忘巨化形态？巨化等级将会清零。',
    'Forget its giant form for ${str0} diamonds? All giant levels will be lost.',
    '다이아 ${str0}개로 거대화를 잊을까요? 거대화 레벨이 사라집니다.',
  ],
  1001892: ['巨化已满级', 'As big as it gets', '거대화 최고 레벨입니다'],
  1001912: ['请先完成进化', 'It has to finish evolving first', '먼저 진화를 마쳐야 합니다'],
  1002859: ['巨化', 'Turn giant', '거대화'],

  // Super-ancient form
  1003566: ['超远古', 'Ancient', '초고대'],
  1003567: ['激活', 'Activate', '활성화'],
  1003573: ['升级', 'Level up', '레벨 업'],
  1003574: ['遗物', 'Relics', '유물'],
  1003575: ['请先选择同名精灵', 'Pick copies of this creature first', '먼저 같은 정령을 선택하세요'],
  1003576: ['这种精灵没有超远古形态', 'This species has no ancient form', '초고대 형태가 없는 정령입니다'],
  1003582: ['精灵', 'Creatures', '정령'],
  1003583: ['替身', 'Stand-ins', '대역'],
}
