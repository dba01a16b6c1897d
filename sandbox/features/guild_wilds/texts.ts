/*
 * Holds the words of the guild hunt: its entry among the modes, the client's texts by number, and
 * the letter that carries a fallen boss's spoils.
 */
import type { Texts } from '../../features'
import { LIMITED, type Modes } from '../adventure/modes'

/**
 * These numbers are also the keys of the last two entries of `i18n`, so the letter that hunt.ts
 * posts and its wording stay together.
 */
export const SPOILS_LETTER = { title: 1211301, text: 1211302 }

/**
 * The `max` of 3 equals the real battles that `fightsOf` grants in hunt.ts, but is written out
 * here, so the two have to change together.
 */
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

/**
 * Each entry is in Chinese, English and Korean, in that order. The quotes are plain ones, so
 * ${str0} stays in the text as a placeholder. The opening time of 00:10 and the 300 activity are
 * fixed words: a change to OPENING_HOURS or LEAST_ACTIVITY, which hunt.ts checks, doesn't reach
 * them.
 */
export const i18n: Texts = {
  1002940: ['热身次数：', 'Warm-ups left: ', '남은 연습 횟수: '],
  1003252: ['公会秘境', 'Guild wilds', '길드 비경'],
  1003253: [
    '每天00:10起，会长或副会长可以开启一个区域。公会等级越高，可选的区域越多。\n\n区域里的首领依次出现，全体成员的伤害会累积。热身不会伤到首领，也没有奖励。\n\n首领倒下后，所有成员都会收到邮件奖励。区域在午夜关闭。',
    'From 00:10 each day, the leader or a deputy can open one area. The higher your guild’s level, the more there are to choose from.\n\nAn area’s bosses appear one after another, and the damage of all members adds up. A warm-up leaves the boss unhurt and earns nothing.\n\nWhen a boss falls, every member is mailed its spoils. The area closes at midnight.',
    '매일 00:10부터 길드장이나 부길드장이 구역 하나를 열 수 있습니다. 길드 레벨이 높을수록 고를 수 있는 구역이 많아집니다.\n\n보스는 차례로 나타나며 모든 길드원의 피해가 누적됩니다. 연습은 보스에게 피해를 남기지 않고 보상도 없습니다.\n\n보스가 쓰러지면 모든 길드원에게 우편으로 전리품을 보냅니다. 구역은 자정에 닫힙니다.',
  ],
  1003254: ['已开启', 'Open', '개방 중'],
  1003256: ['公会${str0}级解锁', 'From guild Lv.${str0}', '길드 Lv.${str0} 개방'],
  1003257: [
    '要为公会开启这个区域吗？\n每天只能开启一个，需要公会活跃度达到300。',
    'Open this area for the whole guild?\nYou can open one a day, once the guild has 300 activity.',
    '길드를 위해 이 구역을 열까요?\n길드 활약도가 300 이상이면 하루에 하나를 열 수 있습니다.',
  ],
  1003258: [
    '只有会长和副会长可以开启区域',
    'Only the leader or a deputy can open an area',
    '길드장과 부길드장만 구역을 열 수 있습니다',
  ],
  1003259: ['公会活跃度不足', 'Your guild needs more activity', '길드 활약도가 부족합니다'],
  1003260: ['已经有区域开启了', 'Another area is already open', '이미 열린 구역이 있습니다'],
  1003261: ['首领${str0}', 'Boss ${str0}', '보스 ${str0}'],
  1003266: ['热身次数不足', 'No warm-ups left', '연습 횟수가 부족합니다'],
  1003268: ['伤害', 'Damage', '피해'],
  1003528: ['这个首领已被击败', 'This boss has been defeated', '이미 쓰러뜨린 보스입니다'],
  1003944: [
    '公会等级不足，区域尚未解锁',
    'Your guild’s level is too low for this area',
    '길드 레벨이 낮아 아직 잠겨 있습니다',
  ],
  [SPOILS_LETTER.title]: ['秘境战利品', 'Spoils from the wilds', '비경의 전리품'],
  [SPOILS_LETTER.text]: [
    '公会击败了秘境里的一个首领，这是你的那一份。',
    'Your guild has brought down a boss in the wilds. Here’s your share!',
    '길드가 비경의 보스를 쓰러뜨렸습니다. 당신의 몫입니다!',
  ],
}
