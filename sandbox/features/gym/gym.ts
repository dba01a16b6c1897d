import { field } from '../../art/world/field'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { type Tables, words } from '../../tables'
import { isVeteran } from '../role/veteran'

const STREET = 130101
const HALL = 140101

const GYMS: [zh: string, en: string][] = [
  ['晨曦道馆', 'Dawn Gym'],
  ['潮声道馆', 'Tide Gym'],
  ['林语道馆', 'Grove Gym'],
  ['惊雷道馆', 'Thunder Gym'],
]
const TRAINERS: [zh: string, en: string][] = [
  ['学徒', 'Apprentice'],
  ['助教', 'Assistant'],
  ['馆主', 'Leader'],
]

const { folk, wild } = field.places
const places = Object.values(folk)

export const tables: Tables = {
  pavilion: Object.fromEntries(
    GYMS.map((name, i) => [
      i + 1,
      {
        name: words(...name),
        num: i + 1,
        sceneid: STREET,
        litsceneid: HALL,
        pos: places[i]!,
        npcid: TRAINERS.map((_, n) => (i + 1) * 10 + n + 1),
        npcpos: wild.slice(0, TRAINERS.length),
      },
    ]),
  ),
  pavilionnpc: Object.fromEntries(
    GYMS.flatMap((_, i) =>
      TRAINERS.map((name, n) => [
        (i + 1) * 10 + n + 1,
        { name: words(...name), image: 1 + ((i * 3 + n) % 12), power: 800 * (i + 1) + 300 * n },
      ]),
    ),
  ),
}

/** Each gym that is passed opens a slot of the assist team. */
export const gymsPassed = (player: Player) => (isVeteran(player) ? GYMS.length : 0)

export const messages: Handlers = {
  'Budokan.MsgGetPassCountReq': (player) =>
    player.send('Budokan.MsgGetPassCountRsp', { count: gymsPassed(player) }),

  'Budokan.MsgGetAllPassBudokanIdReq': (player) =>
    player.send('Budokan.MsgGetAllPassBudokanIdRsp', {
      pass: Array.from({ length: gymsPassed(player) }, (_, i) => i + 1),
    }),

  // The client enters its first scene only when it knows the gym that comes next.
  'Budokan.MsgEnterBudokanReq': (player) =>
    player.send('Budokan.MsgEnterBudokanRsp', { allCount: 0, budokanId: 1, status: false }),
}

export const placeholder = true
