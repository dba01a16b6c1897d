/*
 * Describes one game mode, keyed 18, as plain data: where its button sits, its picture and limit,
 * and its texts, each given in Chinese, English and Korean in that order.
 */
import { LIMITED, type Modes } from './modes'

/** A mode that brings its card itself replaces the entry here. */
export const placeholder = true

export const modes: Modes = {
  18: {
    tab: LIMITED,
    button: 1136,
    npc: 19,
    name: ['公会秘境', 'Guild wilds', '길드 비경'],
    line: [
      '合力击败各区域的首领。',
      'Bring down each area’s boss together.',
      '힘을 모아 지역 보스를 쓰러뜨리세요.',
    ],
    rules: [
      '公会成员的伤害会累积，击败首领后全员获得奖励。',
      'The damage of all guild members adds up. When a boss falls, everybody is rewarded.',
      '길드원의 피해가 누적되며, 보스를 쓰러뜨리면 모두 보상을 받습니다.',
    ],
    picture: 'ice_gate_fox',
    max: 3,
  },
}
