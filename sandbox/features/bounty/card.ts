/*
 * Describes the bounty as a mode, with its button, texts and picture.
 */
import { DAILY, type Modes } from '../adventure/modes'

/**
 * Texts stand in Chinese, English and Korean. The rules repeat what the code does, such as wounds
 * that carry over and prizes for ten places, so a change there needs a change in all three
 * languages.
 */
export const modes: Modes = {
  6: {
    tab: DAILY,
    button: 1164,
    npc: 1,
    name: ['悬赏首领', 'Bounty boss', '현상금 보스'],
    time: ['活动期间', 'During its event', '이벤트 기간'],
    line: [
      '去城里找罗恩接悬赏。',
      'Rowan in the city has work for the brave.',
      '마을의 로완에게 의뢰를 받으세요.',
    ],
    rules: [
      '找到赏金猎人罗恩，挑战他悬赏的首领。\n首领的伤势会保留，倒下后会出现新的首领。\n无论胜负，每场战斗都能获得积分和赏金徽记；星级越高，奖励越多。\n活动结束时，前十名会收到邮件奖励。',
      'Find Bounty Hunter Rowan and take on the boss that he’s after.\nIts wounds carry over from fight to fight; once it falls, another takes its place.\nWin or lose, every fight earns points and tokens, and more stars earn more.\nWhen the bounty ends, the top ten get a prize by mail.',
      '현상금 사냥꾼 로완을 찾아가 수배된 보스에게 도전하세요.\n보스의 상처는 유지되며, 쓰러지면 새 보스가 나타납니다.\n승패와 관계없이 포인트와 증표를 얻고, 별이 많을수록 보상도 커집니다.\n이벤트가 끝나면 상위 10명에게 우편으로 보상을 보냅니다.',
    ],
    picture: 'desert_stall_rockjaw',
  },
}
