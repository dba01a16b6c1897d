type Tips = Record<number, string>

const chinese: Tips = {
  2: '${str0}${str1}',
  3: '不能使用充值服务。',
  4: '单次充值金额不能超过${str0}元。',
  5: '每月累计充值金额不能超过${str0}元。',
  7: '${str0}${str1}今日剩余游戏时间：${str2}时${str3}分${str4}秒。',
  16: '您尚未完成实名认证，',
  17: '您未满8周岁，',
  18: '您已满8周岁、未满16周岁，',
  19: '您已满16周岁、未满18周岁，',
  20: '今日游戏时间不能超过3小时。',
  21: '今日游戏时间不能超过1.5小时。',
  22: '只能体验有限的游戏时间。',
  23: '当前时段不向未成年人提供游戏服务，请注意休息。',
  24: '今日的游戏时间已用完，请注意休息。',
}

const english: Tips = {
  2: '${str0}${str1}',
  3: 'you cannot make purchases.',
  4: 'a single purchase may not exceed ${str0}.',
  5: 'purchases may not exceed ${str0} a month.',
  7: '${str0}${str1} Time left today: ${str2}:${str3}:${str4}.',
  16: 'Until you have registered your real name, ',
  17: 'As you are under 8, ',
  18: 'As you are under 16, ',
  19: 'As you are under 18, ',
  20: 'you may play for 3 hours today.',
  21: 'you may play for 1.5 hours today.',
  22: 'you may only play for a short time.',
  23: 'Minors cannot play at this time of day. Please take a rest.',
  24: ' Your time for today is used up. Please take a rest.',
}

const korean: Tips = {
  2: '${str0}${str1}',
  3: '결제할 수 없습니다.',
  4: '1회 결제 금액은 ${str0} 이하여야 합니다.',
  5: '월 결제 금액은 ${str0} 이하여야 합니다.',
  7: '${str0}${str1} 오늘 남은 시간: ${str2}:${str3}:${str4}',
  16: '실명 인증을 하지 않아 ',
  17: '만 8세 미만이므로 ',
  18: '만 16세 미만이므로 ',
  19: '만 18세 미만이므로 ',
  20: '오늘은 3시간까지 플레이할 수 있습니다.',
  21: '오늘은 1시간 30분까지 플레이할 수 있습니다.',
  22: '제한된 시간만 플레이할 수 있습니다.',
  23: '지금은 미성년자가 플레이할 수 없는 시간입니다. 잠시 쉬어 주세요.',
  24: ' 오늘의 플레이 시간을 모두 사용했습니다. 잠시 쉬어 주세요.',
}

/** Texts of the minors' limits by language, for hosts that bring none of their own. */
export const realNameTips = [chinese, english, korean] as const
export const sureTexts = ['确定', 'OK', '확인'] as const
