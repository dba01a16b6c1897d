import type { Texts } from '../../features'

/** Joining a guild, and what its camp says. */
export const i18n: Texts = {
  1001180: ['请先加入一个公会', 'Join a guild first'],
  1003511: ['没有${str0}了', 'You have no ${str0}'],
  1003512: ['一点反应也没有，离得还很远', 'Nothing. It must be far away'],
  1003513: ['探测器轻轻响了一声', 'A faint beep. You are on the way'],
  1003514: ['响声越来越急，就在附近！', 'The beeps come fast. It is close!'],
  1003561: ['挖出来的只是一堆土', 'Nothing but earth'],
  1003562: ['先停下来再探测', 'Stand still to search'],
  1003564: ['在这里不能打开公会', 'The guild cannot be reached from here'],
  1003649: ['公会争霸尚未开始', 'The guild war has not begun'],
  1003650: ['你的公会没有参加这次争霸', 'Your guild is not in this war'],
  1006124: ['你已经有公会了', 'You are in a guild already'],
  1006125: ['申请已发出', 'Your request is on its way'],
  1006126: ['暂时无法加入这个公会', 'You cannot join this guild'],
  1006127: ['已经申请过了，请等待回复', 'You have asked already. They will answer'],
  1006130: ['这个公会已经满员', 'This guild is full'],
  1006131: ['公会功能尚未开启', 'Guilds are not open yet'],
}
