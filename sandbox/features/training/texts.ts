import type { Texts } from '../../features'

export const i18n: Texts = {
  1002548: ['训练中心', 'Training centre', '훈련 센터'],
  1002549: [
    '选择一只精灵并掷骰子，停在哪一格就获得哪一格的效果。\n初级场地提升努力值，高级场地提升努力值上限。\n黄金骰子可以指定点数。\n踩到绊脚石可能受伤。受伤的精灵要在治疗室休息或接受治疗后才能继续训练。',
    'Choose a creature and roll. It gains whatever you land on.\nThe normal track raises effort values; the advanced track raises their caps.\nThe golden die lets you choose your number.\nA loose rock can injure your creature. It can’t train again until it has rested or been treated in the sick bay.',
    '정령을 고르고 주사위를 굴리면 멈춘 칸의 효과를 얻습니다.\n초급 트랙은 노력치를, 고급 트랙은 노력치 상한을 올립니다.\n황금 주사위로는 눈을 고를 수 있습니다.\n걸림돌에 다친 정령은 치료실에서 쉬거나 치료받아야 다시 훈련할 수 있습니다.',
  ],
  1002550: [
    '这只精灵的努力值已全部达到上限',
    'This creature is fully trained',
    '이 정령은 노력치가 모두 최대입니다',
  ],
  1002551: [
    '这只精灵受伤了，请先治疗',
    'This creature is injured. Treat it first',
    '다친 정령입니다. 먼저 치료하세요',
  ],
  1002552: ['${str0}分钟后恢复1次', 'Another roll in ${str0} min', '${str0}분 후 1회 회복'],
  1002555: ['${str0}掷出了${str1}点', '${str0} rolled a ${str1}', '${str0}: 주사위 ${str1}'],
  1002556: ['${str0}获得了', '${str0} gained ', '${str0} 획득: '],
  1002557: ['${str0}摔倒受伤了', '${str0} tripped and got hurt', '${str0}: 넘어져 다쳤습니다'],
  1002559: ['${str0}号床', 'Bed ${str0}', '${str0}번 침대'],
  1002560: ['康复倒计时 ', 'Heals in ', '회복까지 '],
  1002562: ['受伤的精灵：${str0}', 'Injured creatures: ${str0}', '다친 정령: ${str0}'],
  1002564: ['没有精灵需要治疗', 'Nobody needs treatment', '치료할 정령이 없습니다'],
  1002566: ['掷骰次数已用完', 'You’re out of rolls', '굴릴 횟수가 없습니다'],
  1002574: ['${str0}什么也没遇到', '${str0} just caught its breath', '${str0}: 아무 일도 없었습니다'],
  1002594: ['现在没有剩余次数了', 'No rolls left for now', '지금은 남은 횟수가 없습니다'],
  1003002: ['助战队伍里还没有精灵', 'Your assist team is empty', '지원 팀에 정령이 없습니다'],
}
