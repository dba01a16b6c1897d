import type { Texts } from '../../features'

export const i18n: Texts = {
  1001003: ['个人', 'Trainer', '트레이너'],
  1001210: ['携带物', 'Held items', '소지품'],
  1001255: ['一队', 'Team 1', '1팀'],
  1001256: ['二队', 'Team 2', '2팀'],
  1001257: ['三队', 'Team 3', '3팀'],
  1002165: ['总战力${str0}', 'Total power ${str0}', '총 전투력 ${str0}'],
  1002170: ['对方还没有宠物', 'No pets yet', '아직 펫이 없습니다'],
  1002173: ['宠物', 'Pets', '펫'],
  1002576: ['对方正忙', 'They’re busy right now', '상대가 지금 바쁩니다'],
  1002578: ['对方不在线', 'They’re offline', '상대가 접속 중이 아닙니다'],
  1002593: ['已经邀请过了', 'Invitation already sent', '이미 초대했습니다'],
  1002659: ['你正在切磋中', 'You’re already sparring', '이미 대련 중입니다'],
  1002660: ['等级不足，还不能切磋', 'Your level is too low to spar', '레벨이 부족하여 대련할 수 없습니다'],
  1002883: ['对方正在战斗', 'They’re in a battle right now', '상대가 전투 중입니다'],
}
