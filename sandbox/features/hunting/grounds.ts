import type { Hunting } from '../../../src/protocol'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { admit } from '../activity/activities'
import { card } from '../elves/species'
import { charge, give, held } from '../item/goods'
import { roleOf } from '../role/role'
import { BALL, EVENT_TICKET, FINE_BALL, GROVE_TICKET, MEADOW_TICKET, SURE_BALL } from './gear'

interface Ground {
  land: string
  pool: number[]
  ticket: number
  /** In place of the ticket. */
  diamonds?: number
  vip?: number
  activity?: number
}

const GROUNDS: Ground[] = [
  { land: 'glade', pool: [1011, 1021, 1031, 1041, 1051, 1061, 1071], ticket: MEADOW_TICKET, diamonds: 20 },
  {
    land: 'grove',
    pool: [1012, 1022, 1032, 1042, 1052, 1062, 1071, 1081, 1111, 1091],
    ticket: GROVE_TICKET,
    vip: 6,
  },
  { land: 'moonwood', pool: [1071, 1081, 1121, 1091, 1101], ticket: EVENT_TICKET, activity: 10158 },
]

/** The chance of a ball against a creature of quality 1; each quality above takes a share of it. */
const GRIP: Record<number, number> = { [BALL]: 0.7, [FINE_BALL]: 1.4, [SURE_BALL]: Infinity }
const SLIPPERY = 0.7
const [LUCK_STEP, FULL_LUCK] = [5, 100]
/** Rows of `consume`, by the ground's number. */
const [TICKET_COST, DIAMOND_COST] = [1510120, 1510130]

export const tables: Tables = {
  hunting: Object.fromEntries(
    GROUNDS.map(({ diamonds, vip }, at) => [
      101 * (at + 1),
      {
        unlock: vip ? [1, vip] : [],
        consume: diamonds ? [TICKET_COST + at, DIAMOND_COST + at] : [TICKET_COST + at],
        itemid: [BALL, FINE_BALL, SURE_BALL],
      },
    ]),
  ),
  consume: Object.fromEntries(
    GROUNDS.flatMap(({ ticket, diamonds }, at) => [
      [TICKET_COST + at, { consumeDefs: rewards([ticket, 1]) }],
      ...(diamonds ? [[DIAMOND_COST + at, { consumeDefs: rewards([DIAMONDS, diamonds]) }]] : []),
    ]),
  ),
  configvalue: {
    10261: { content: GROUNDS.map(({ ticket }) => ticket).join('|') },
    10263: { content: GROUNDS.map(({ land }) => land).join('|') },
  },
}

export const huntOf = state((): { list: Hunting.GroundData[]; entered: number } => ({
  list: GROUNDS.map(({ pool }, at) => ({
    idx: at + 1,
    cardId: 0,
    cardList: pool,
    rwdList: [],
    lucky: 0,
    result: false,
  })),
  entered: 0,
}))

/** The ground that the player is on; if there is none, or it is closed, the player is refused. */
function groundOf(player: Player) {
  const { list, entered } = huntOf(player)
  const [record, ground] = [list[entered - 1], GROUNDS[entered - 1]]
  if (!record || !ground || roleOf(player).vip < (ground.vip ?? 0)) return void player.refuse()
  return !ground.activity || admit(player, ground.activity) ? { record, ...ground } : undefined
}

const qualityOf = (species: number) => card[species]!.quality

/** Finer creatures are rarer; full luck brings the finest, which uses the luck up. */
function offerNext(record: Hunting.GroundData) {
  const finest = Math.max(...record.cardList.map(qualityOf))
  const lots = record.cardList.flatMap((species) => {
    const below = finest - qualityOf(species)
    return Array<number>(below && record.lucky >= FULL_LUCK ? 0 : 1 + below).fill(species)
  })
  record.cardId = dice.pick(lots)
  record.lucky = qualityOf(record.cardId) === finest ? 0 : Math.min(FULL_LUCK, record.lucky + LUCK_STEP)
}

function forgetCaught(player: Player) {
  for (const record of huntOf(player).list) record.rwdList = []
}

export const messages: Handlers = {
  'Hunting.MsgHuntingListReq': (player) =>
    player.send('Hunting.MsgHuntingListRsp', { list: huntOf(player).list }),

  'Hunting.MsgHuntingEnterReq'(player, { idx }) {
    const hunt = huntOf(player)
    if (hunt.entered !== idx) forgetCaught(player)
    hunt.entered = idx
  },

  'Hunting.MsgHuntingChangeReq'(player) {
    const ground = groundOf(player)
    if (!ground) return
    const { record, ticket, diamonds } = ground
    if (!charge(player, rewards(diamonds && !held(player, ticket) ? [DIAMONDS, diamonds] : [ticket, 1])))
      return
    offerNext(record)
    record.result = true
    player.send('Hunting.MsgHuntingChangeRsp', record)
  },

  'Hunting.MsgHuntingCatchReq'(player, { itemId }) {
    const { record } = groundOf(player) ?? {}
    if (!record) return
    const [species, grip] = [record.cardId, GRIP[itemId]]
    if (!species || !grip) return player.refuse()
    if (!charge(player, rewards([itemId, 1]))) return
    record.result = dice.chance(grip * SLIPPERY ** (qualityOf(species) - 1))
    if (record.result) {
      give(player, species, 1)
      const before = record.rwdList.find(({ id }) => id === species)
      if (before) before.count += 1
      else record.rwdList.push({ id: species, count: 1 })
      record.cardId = 0
    }
    player.send('Hunting.MsgHuntingCatchRsp', record)
  },

  'Hunting.MsgHuntingFinishReq'(player) {
    huntOf(player).entered = 0
    forgetCaught(player)
    player.send('Hunting.MsgHuntingFinishRsp', { result: true })
  },
}
