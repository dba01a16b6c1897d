/*
 * Holds the interface texts of the shared beasts and of the lantern isles, keyed by number, each
 * in Chinese, English and Korean in that order.
 */
import type { Texts } from '../../features'

/**
 * The times given here are plain text: the 5 minutes and the 2 minutes repeat the defeated time
 * and COOLDOWN in beasts.ts, and must be changed together with them. It stands apart because the
 * mode entry in beast_isles.ts shows the same rules.
 */
export const BEAST_RULES: [zh: string, en: string, kr: string] = [
  '岛上的神兽由所有训练师共享，同一时间只有一人可以挑战。击败神兽后，你有5分钟独自捕捉它。每次挑战后需要等待2分钟。被捕捉或逃走的神兽稍后会回来。',
  'All trainers share the beasts, and only one can battle a beast at a time. Beat it, and for 5 minutes only you may throw balls at it. After each battle you rest for 2 minutes. A beast that was caught or has fled comes back a little later.',
  '신수는 모든 트레이너가 공유하며 한 번에 한 명만 도전할 수 있습니다. 쓰러뜨리면 5분 동안 혼자 포획할 수 있습니다. 전투 후에는 2분간 쉬어야 합니다. 잡히거나 달아난 신수는 잠시 후 돌아옵니다.',
]

/**
 * `${str0}` stands in ordinary quotes, so it isn't filled in here but stays in the text as a mark
 * for a value put in later; backquotes would break it. The long text on exploring states rules
 * that voyages.ts carries out, such as wounds that last for a trip and portals that stay shut
 * while monsters remain.
 */
export const i18n: Texts = {
  1003245: ['神兽岛', 'Isle of beasts', '신수의 섬'],
  1003014: BEAST_RULES,
  1003018: ['神兽出没中', 'The beast is here', '신수 출현 중'],
  1003208: ['神兽已被击败', 'The beast is beaten', '신수가 쓰러졌습니다'],
  1003022: ['尚未被击败', 'Not beaten yet', '아직 쓰러지지 않음'],
  1003023: ['已被击败，等待捕捉', 'Beaten, and ready to be caught', '쓰러져 포획을 기다리는 중'],
  1003024: ['${str0}正在挑战', '${str0} is battling it', '${str0} 님이 전투 중'],
  1003025: ['冷却：', 'Cooldown: ', '대기 시간: '],
  1003027: ['归属', 'Claimed by', '소유자'],
  1003028: ['捕捉', 'Catch', '포획'],

  1003433: ['浮灯群岛', 'Lantern isles', '등불 군도'],
  1003533: [
    '探索岛屿需要消耗饲育屋的心情，饲育屋等级越高，可去的岛屿越多。沿途拾取祝福和宝箱，击败所有怪物后才能通过传送门。精灵的伤势会一直保留到探索结束。击败首领后可以挑选奖励，之后该岛屿可以扫荡。',
    'A trip costs some of your nursery’s mood, and each level of the room opens another island. Pick up blessings and chests on the way, and beat every monster to pass a portal. Wounds stay until the trip ends. Beat the boss to pick your reward; from then on you can skip the island.',
    '탐험에는 보금자리의 기분이 필요하며, 보금자리 레벨마다 새 섬이 열립니다. 축복과 상자를 줍고 몬스터를 모두 쓰러뜨려야 포털을 지날 수 있습니다. 부상은 탐험이 끝날 때까지 남습니다. 보스를 이기면 보상을 고르고, 이후 그 섬을 소탕할 수 있습니다.',
  ],
  1003097: ['首领战力：', 'Boss power: ', '보스 전투력: '],
  1003409: ['通关后才能扫荡', 'Clear this island first', '먼저 이 섬을 클리어하세요'],
  1003411: ['心情不足', 'Your pets aren’t in the mood', '기분이 부족합니다'],
  1003414: ['请先击败所有怪物', 'Beat all the monsters first', '먼저 몬스터를 모두 쓰러뜨리세요'],
  1003415: ['饲育屋${str0}级开启', 'Needs nursery Lv.${str0}', '보금자리 Lv.${str0} 필요'],
  1003518: [
    '消耗${str0}点心情扫荡这座岛屿？',
    'Spend ${str0} mood to skip this island and take its rewards?',
    '기분을 ${str0}만큼 사용해 이 섬을 소탕할까요?',
  ],
}
