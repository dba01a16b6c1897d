import type { Texts } from '../../features'

export const i18n: Texts = {
  1001003: ['个人', 'Trainer'],
  1001255: ['一队', 'Team 1'],
  1001256: ['二队', 'Team 2'],
  1001257: ['三队', 'Team 3'],
  1002165: ['总战力${str0}', 'Total power ${str0}'],
  1002170: ['对方还没有宠物', 'No pets yet'],
  1002173: ['宠物', 'Pets'],
  1002576: ['对方正忙', 'Busy right now'],
  1002578: ['对方不在线', 'Not online'],
  1002593: ['已经邀请过了', 'You have asked already'],
  1002659: ['你正在切磋中', 'You are in a match'],
  1002660: ['等级不足，还不能切磋', 'Your level is too low to spar'],
  1002883: ['对方正在战斗', 'In a battle right now'],
}
