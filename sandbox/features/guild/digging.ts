import { camp } from '../../art/world/camp'
import { dice } from '../../dice'
import { offered } from '../../feature'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import { type Said, tables as served, type Tables } from '../../tables'
import { bags } from '../item/bag'
import { charge, type Goods, giveAll, stackedIn } from '../item/goods'
import { about, item } from '../item/items'
import type { Cell } from '../map/way'
import type { Wares } from '../shop/mall'
import { shelf } from '../shop/shelves'
import { MERIT } from './donations'
import { membership } from './guilds'

/** What may lie buried: by item, how many. A treasure has some merit and two of these. */
export type Finds = Record<number, number>

declare module '../../feature' {
  interface Offers {
    finds: Finds
  }
}

/** The first of three. */
export const DETECTOR = 80003
export const TREASURE_MAP = 80001
/** Cells that a detector reaches beyond the usual one. */
const REACH: Record<number, number> = { [DETECTOR]: 0, [DETECTOR + 1]: 2, [DETECTOR + 2]: 5 }
/** Where the camp's open ground begins, and its cells each way. */
const [EDGE, GROUND] = [22, 24]
const GUILD_STORE = 4

const detector = (quality: number, icon: string, name: Said, cells: number) =>
  item(
    'ALLIANCE',
    quality,
    icon,
    name,
    about(
      `告诉你宝藏有多远，并能挖出${cells}步之内的宝藏。`,
      `Tells you how far the treasure is, and digs it up within ${cells} ${cells > 1 ? 'steps' : 'step'}.`,
      `보물까지의 거리를 알려 주고, ${cells}걸음 안의 보물을 파냅니다.`,
    ),
  )

export const tables: Tables = {
  item: {
    [TREASURE_MAP]: item('ALLIANCE', 4, 'map', ['藏宝图', 'Treasure map', '보물 지도'], {
      ...about(
        '有东西埋在公会营地里。使用后，用探测器把它找出来。',
        'Something lies buried at the guild camp. Use the map, then track it down with detectors.',
        '길드 야영지에 무언가 묻혀 있습니다. 지도를 사용하고 탐지기로 찾아내세요.',
      ),
      isuse: [1],
    }),
    [DETECTOR]: detector(2, 'compass-1', ['铜探测器', 'Copper detector', '구리 탐지기'], 1),
    [DETECTOR + 1]: detector(3, 'compass-5', ['银探测器', 'Silver detector', '은 탐지기'], 3),
    [DETECTOR + 2]: detector(5, 'compass-2', ['金探测器', 'Gold detector', '금 탐지기'], 6),
  },
}

export const goods: Goods = { guild: stackedIn(bags.alliBag, (id) => served.item[id]?.type === 'ALLIANCE') }

export const finds: Finds = { [DIAMONDS]: 20, [DETECTOR + 1]: 2 }

export const wares: Wares = shelf(
  GUILD_STORE,
  1712117,
  [
    [TREASURE_MAP, 1, MERIT, 120],
    [DETECTOR, 10, MERIT, 40],
    [DETECTOR + 1, 5, MERIT, 60],
    [DETECTOR + 2, 2, MERIT, 80],
  ],
  { row: { disattr: 'allimallrate' } },
)

export function veteran(player: Player) {
  giveAll(player, rewards([TREASURE_MAP, 3], [DETECTOR, 40], [DETECTOR + 1, 15], [DETECTOR + 2, 5]))
}

export const digOf = state((): { treasure?: Cell | undefined } => ({}))

const statusOf = (player: Player) => ({ detectStatus: digOf(player).treasure ? 1 : 0 })

function freeCell(): Cell {
  const cell: Cell = [EDGE + dice.below(GROUND), EDGE + dice.below(GROUND)]
  return camp.isBlocked(...cell) ? freeCell() : cell
}

function digUp(player: Player) {
  digOf(player).treasure = undefined
  const found = dice.shuffled(Object.entries(offered('finds'))).slice(0, 2)
  return giveAll(
    player,
    rewards([MERIT, 150], ...found.map(([id, count]): [number, number] => [Number(id), count])),
  )
}

export const messages: Handlers = {
  'AlliArchaeology.MsgAlliArchaeologyInfoReq': (player) =>
    player.send('AlliArchaeology.MsgAlliArchaeologyInfoRsp', statusOf(player)),

  'AlliArchaeology.MsgUseTreasureMapReq'(player, { mapId }) {
    if (mapId !== TREASURE_MAP || digOf(player).treasure) return player.refuse()
    if (!membership(player) || !charge(player, rewards([mapId, 1]))) return
    digOf(player).treasure = freeCell()
    player.send('AlliArchaeology.MsgUseTreasureMapRsp', statusOf(player))
  },

  'AlliArchaeology.MsgDetectTreasureReq'(player, { pos: [x = 0, y = 0], detectorId }) {
    const { treasure } = digOf(player)
    const reach = REACH[detectorId]
    if (!treasure || reach === undefined) return player.refuse()
    if (!charge(player, rewards([detectorId, 1]))) return
    const steps = Math.round(Math.hypot(x - treasure[0], y - treasure[1]))
    if (steps > 1 + reach) return player.send('AlliArchaeology.MsgDetectTreasureRsp', { distance: steps })
    player.send('AlliArchaeology.MsgDetectTreasureRsp', { distance: 0, rwdList: digUp(player) })
    player.send('AlliArchaeology.MsgUseTreasureMapRsp', statusOf(player))
  },
}

export const i18n: Texts = {
  1003511: ['没有${str0}了', 'You don’t have a ${str0}', '도구가 없습니다: ${str0}'],
  1003512: [
    '一点反应也没有，离得还很远',
    'Nothing. It must be far away',
    '아무 반응이 없습니다. 아직 멀었나 봅니다',
  ],
  1003513: ['探测器轻轻响了一声', 'A faint beep. You’re getting warmer', '탐지기가 희미하게 울립니다'],
  1003514: [
    '响声越来越急，就在附近！',
    'It’s beeping like mad. You’re close!',
    '소리가 빨라집니다. 바로 근처예요!',
  ],
  1003558: ['营地寻宝', 'Digging for treasure', '보물 발굴'],
  1003559: ['先找到上一份宝藏吧', 'Find the last map’s treasure first', '먼저 이전 보물을 찾으세요'],
  1003560: [
    '使用藏宝图后，营地里会埋下一份宝藏。站定后使用探测器，它会告诉你还有多远。每次探测消耗一个探测器；越好的探测器，能挖到的范围越大。藏宝图和探测器可在公会商店购买。',
    'Use a treasure map, and a treasure lies buried somewhere in the camp. Stand still and use a detector to hear how close you are. Each search uses one up; the better the detector, the further it digs. The guild shop sells maps and detectors.',
    '보물 지도를 사용하면 야영지 어딘가에 보물이 묻힙니다. 멈춰 서서 탐지기를 사용하면 얼마나 가까운지 알 수 있습니다. 탐지할 때마다 하나씩 소모되며, 좋은 탐지기일수록 더 멀리 파냅니다. 지도와 탐지기는 길드 상점에서 살 수 있습니다.',
  ],
  1003561: ['挖出来的只是一堆土', 'Nothing but dirt', '흙더미만 나왔습니다'],
  1003562: ['先停下来再探测', 'Stand still to search', '멈춰 서서 탐지하세요'],
}
