import { Demand, meets, type Standing } from '../../../src/rules/degrees'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { COINS, rewards } from '../../rewards'
import { tables as all, type Tables } from '../../tables'
import { creaturesOf } from '../elves/roster'
import { wornBy } from '../equip/worn'
import { gymsPassed } from '../gym/gym'
import { FIRST_GYM } from '../gym/gyms'
import { charge } from '../item/goods'
import type { People } from '../map/npcs'
import { changeRole, roleOf } from '../role/role'
import { STAR_SAND, stagesOf } from '../stages/stages'

const { level, stage, species, gear, gym } = Demand

// A condition's text goes by its place, so the kinds stand in one order.
export const tables: Tables = {
  trainer: {
    1: { team: 1 },
    2: {
      team: 2,
      teamerr: 1001450,
      condition: [
        [level, 15],
        [stage, 30],
        [species, 2, 3],
      ],
      cost: rewards([COINS, 20_000], [STAR_SAND, 10]),
    },
    3: {
      team: 3,
      teamerr: 1001451,
      condition: [
        [level, 40],
        [stage, 60],
        [species, 3, 4],
        [gear, 1, 5, 60],
        [gym, FIRST_GYM],
      ],
      cost: rewards([COINS, 200_000], [STAR_SAND, 50]),
    },
  },
}

export const i18n: Texts = {
  1001568: ['一阶特权', 'Rank 1 perks', '1단계 특권'],
  1001569: ['二阶特权', 'Rank 2 perks', '2단계 특권'],
  1001570: ['三阶特权', 'Rank 3 perks', '3단계 특권'],
  1001571: [
    '一支战斗队伍，一只跟随的精灵，可挑战到第35关。',
    'One battle team, one creature that follows you around, and stages up to 35.',
    '전투 팀 1개, 따라다니는 정령 1마리, 스테이지 35까지.',
  ],
  1001572: [
    '第二支战斗队伍，两只跟随的精灵，更深的矿场，可挑战到第70关。',
    'A second battle team, two followers, deeper mines, and stages up to 70.',
    '두 번째 전투 팀, 따라다니는 정령 2마리, 더 깊은 광산, 스테이지 70까지.',
  ],
  1001573: [
    '第三支战斗队伍，三只跟随的精灵，最富的矿场，可挑战所有关卡。',
    'A third battle team, three followers, the richest mines, and every stage.',
    '세 번째 전투 팀, 따라다니는 정령 3마리, 최고의 광산, 모든 스테이지.',
  ],
  1001577: ['请先达到前一阶', 'Reach the rank before this one first', '먼저 이전 단계에 도달하세요'],
  1001580: [
    '还有条件没有达成',
    'You don’t meet all the requirements yet',
    '아직 조건을 모두 달성하지 못했습니다',
  ],
  1001582: ['训练师达到${str0}级', 'Reach level ${str0}', '트레이너 ${str0}레벨 달성'],
  1001583: ['通关第${str0}关', 'Clear stage ${str0}', '스테이지 ${str0} 클리어'],
  1001584: [
    '拥有${str0}种${str1}精灵',
    'Own ${str0} different species of ${str1} quality',
    '${str1} 정령 ${str0}종 보유',
  ],
  1001585: [
    '穿戴${str0}件${str2}级${str1}装备',
    'Wear ${str0} × Lv.${str2} gear of ${str1} quality',
    '${str2}레벨 ${str1} 장비 ${str0}개 착용',
  ],
  1001586: ['通关${str0}', 'Beat the ${str0}', '${str0} 클리어'],
  1002524: ['进阶所需的材料不足', 'You can’t cover the cost yet', '승급 재료가 부족합니다'],
  1002539: [
    '要消耗这些材料进阶吗？',
    'Pay the cost and advance to this rank?',
    '재료를 소모하고 승급할까요?',
  ],
}

export const EXAMINER = 1110601

export const people: People = {
  [EXAMINER]: {
    scene: 20001,
    name: ['考官奥黛特', 'Examiner Odette', '시험관 오데트'],
    figure: 'f38',
    at: [76, 48],
    way: 30,
  },
}

const standingOf = (player: Player): Standing => ({
  level: roleOf(player).lv,
  stages: stagesOf(player),
  gyms: Object.entries(all.pavilion).flatMap(([id, { num }]) =>
    num <= gymsPassed(player) ? Number(id) : [],
  ),
  gear: wornBy(player).map(({ id }) => all.equipment[id]!),
  species: [...new Set(creaturesOf(player).map(({ id }) => id))].map((id) => all.card[id]!.quality),
})

export const messages: Handlers = {
  'Role.MsgTrainerUpReq'(player, { id }) {
    const { condition = [], cost } = all.trainer[id] ?? {}
    const has = standingOf(player)
    if (!cost || id !== roleOf(player).trainerlv + 1 || !condition.every((each) => meets(each, has)))
      return player.refuse()
    if (charge(player, cost)) changeRole(player, { trainerlv: id })
  },
}
