/*
 * Runs the journeys of a player's creatures, from offers to postcards. A slot goes from free to
 * travelling to back, and claiming it puts a fresh offer in its place; handlers look slots up by
 * position and status together, so a request that comes at the wrong stage is refused. Progress
 * lives in the state behind agencyOf, shared by the handlers and the alarms that end trips. The
 * event is drawn on arrival, and the claim pays effort, a friend, a postcard and agency points,
 * while a souvenir guarded by a monster waits for a separate battle request.
 */
import type { VelkariTravel } from '../../../src/protocol'
import { after, MINUTE, now } from '../../clock'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { allPlayers, type Player, state } from '../../player'
import { DIAMONDS, type RewardList, rewards } from '../../rewards'
import { tables } from '../../tables'
import { ATTRIBUTES } from '../elves/creature'
import { creatureOf, grow } from '../elves/roster'
import { countOf, useCount } from '../item/counts'
import { charge, give, giveAll, held } from '../item/goods'
import { addEffort } from '../training/training'
import { BENTO_BONUS, BENTOS, PRICES, REFRESHES, TICKET, TRIPS } from './agency'

/** `uid` is the traveller's. */
type Slot = VelkariTravel.TravelSlot & { uid?: number }

const [FREE, TRAVELLING, BACK] = [0, 1, 2]
/**
 * The type of a speed-up that pays for all the remaining time; any other type buys one step of ten
 * minutes.
 */
const FINISH = 2
const REST = 30 * MINUTE
const PLACES = [1, 2, 3, 4, 5]

/** By the stars of an offer. */
const GRADES = [
  { level: 3, odds: 5, minutes: 30, consume: 10, effort: 3, friends: [1041, 1051, 1061] },
  { level: 4, odds: 3, minutes: 60, consume: 20, effort: 6, friends: [1011, 1021, 1031] },
  { level: 5, odds: 2, minutes: 120, consume: 40, effort: 12, friends: [1071, 1081] },
]

const anyOf = (table: object) => Number(dice.pick(Object.keys(table)))

/**
 * The odds add up to 10, so on average half of the offers have 3 stars and a fifth have 5.
 * Attributes are shuffled and cut rather than picked twice, which keeps the two different. The
 * effort objects are made anew for each offer, so depart can raise them without touching GRADES.
 */
function offer(pos: number): Slot {
  const { level, minutes, consume, effort, friends } = dice.weighted(GRADES, ({ odds }) => odds)
  const attrRwd = dice
    .shuffled(ATTRIBUTES)
    .slice(0, 2)
    .map((attrId) => ({ attrId, count: effort }))
  const cardRwd = { cardId: dice.pick(friends), count: 1 }
  return {
    pos,
    status: FREE,
    level,
    time: minutes * MINUTE,
    consume,
    attrRwd,
    cardRwd,
    bentoId: anyOf(tables.travelItem),
  }
}

export const agencyOf = state(() => ({
  slots: PLACES.map(offer),
  /** Until when, by uid. */
  resting: new Map<number, number>(),
  poolInfo: { poolLevel: 1, poolExp: 0 },
  postcardInfo: [] as VelkariTravel.Postcard[],
  /** The event whose battle may be fought. */
  ambush: 0,
}))

const slotAt = (player: Player, pos: number, status: number) =>
  agencyOf(player).slots.find((slot) => slot.pos === pos && slot.status === status)

/**
 * A slot keeps its uid after the trip ends, so a creature that is back but not yet claimed still
 * counts as travelling and cannot be booked again. Old entries of resting are not removed, merely
 * skipped once their time has come.
 */
function travellers(player: Player): VelkariTravel.Traveller[] {
  const { slots, resting } = agencyOf(player)
  return [
    ...slots.flatMap(({ uid }) => (uid ? { velkariUid: uid, status: TRAVELLING, rest: 0 } : [])),
    ...[...resting].flatMap(([velkariUid, until]) =>
      until > now() ? { velkariUid, status: FREE, rest: 1 } : [],
    ),
  ]
}

const granted = (player: Player) => ({ result: true, travelInfo: agencyOf(player).slots })

const arrive = (slot: Slot) =>
  Object.assign(slot, { status: BACK, endTime: now(), eventId: anyOf(tables.travelevent) })

/** Sets the end of a trip; an earlier alarm finds it over already. */
function endIn(player: Player, slot: Slot, seconds: number) {
  if (seconds <= 0) return void arrive(slot)
  slot.endTime = now() + seconds
  // After a speed-up the alarm set before still fires at the old time. It finds the slot it holds
  // marked as back, even after a claim, because a claim puts a new object in the list instead of
  // reusing this one.
  after(seconds, () => {
    // A player whom the world has forgotten rolls no dice any more.
    if (slot.status !== TRAVELLING || !allPlayers().includes(player)) return
    arrive(slot)
    const { slots, postcardInfo } = agencyOf(player)
    player.send('VelkariTravel.MsgTravelInfoUpdate', { travelAgencyInfo: slots, postcardInfo })
  })
}

function depart(player: Player, slot: Slot, { id, uid }: { id: number; uid: number }, seconds = slot.time) {
  // Quality 2 reads index 0. Quality 1 reads index -1, which is undefined, and so adds nothing. A
  // 5-star trip with a quality 4 lunch brings 12 + 4 = 16 effort for each of its two attributes.
  const bonus = BENTO_BONUS[tables.travelItem[slot.bentoId]!.quality - 2] ?? 0
  for (const effort of slot.attrRwd) effort.count += bonus
  Object.assign(slot, { status: TRAVELLING, velkariId: id, uid })
  // Must follow the change of status: with no seconds left endIn marks the slot as back at once,
  // and that must not be overwritten.
  endIn(player, slot, seconds)
}

const freeOr = (player: Player, count: number, price: RewardList) =>
  countOf(player, count).today > 0 ? useCount(player, count) : charge(player, price)

function collect(player: Player, eventId: number) {
  const { postcardInfo } = agencyOf(player)
  const { type } = tables.travelevent[eventId]!
  const area = postcardInfo.find((each) => each.type === type) ?? {
    type,
    count: 0,
    postcardId: [],
    status: 0,
  }
  if (!postcardInfo.includes(area)) postcardInfo.push(area)
  // An event met before changes nothing. Since push returns the new length, count equals the
  // number of different postcards, and status 1 marks the area as new until it is viewed.
  if (!area.postcardId.includes(eventId))
    Object.assign(area, { count: area.postcardId.push(eventId), status: 1 })
}

/** The last level gives its prize again and again. */
function advance(player: Player, points: number) {
  const { poolInfo } = agencyOf(player)
  const { num, reward } = tables.travelcard[poolInfo.poolLevel]!
  poolInfo.poolExp += points
  if (poolInfo.poolExp < num) return
  give(player, reward[0]!, 1)
  // Points above the threshold carry over: 18 points and a 5-star claim make 23, which gives the
  // first prize and leaves 3 at level 2.
  poolInfo.poolExp -= num
  if (tables.travelcard[poolInfo.poolLevel + 1]) poolInfo.poolLevel += 1
}

const souvenirOf = (player: Player, eventId: number) => {
  const { itemReward = [] } = tables.travelevent[eventId]!
  return giveAll(player, itemReward as RewardList)
}

/** One trip is over and one under way; the next claim raises the agency. */
export function veteran(player: Player) {
  const { slots, poolInfo } = agencyOf(player)
  for (const [at, seconds] of [0, 25 * MINUTE].entries()) {
    const creature = creatureOf(player, 5 + at)
    if (creature) depart(player, slots[at]!, creature, seconds)
  }
  // Even a 3-star claim lifts this to 21, past the 20 of level 1.
  poolInfo.poolExp = 18
  give(player, TICKET, 2)
}

export const messages: Handlers = {
  'VelkariTravel.MsgTravelAgencyInfoReq'(player) {
    const { slots, poolInfo, postcardInfo } = agencyOf(player)
    const info = { travelAgencyInfo: slots, velkariStatus: travellers(player), poolInfo, postcardInfo }
    player.send('VelkariTravel.MsgTravelAgencyInfoRsp', info)
  },

  'VelkariTravel.MsgUpdateTravelAgencyReq'(player) {
    const agency = agencyOf(player)
    if (agency.slots.every(({ status }) => status !== FREE)) return player.refuse()
    // A brochure is taken before diamonds, but neither is touched while a free refresh is left.
    if (!freeOr(player, REFRESHES, held(player, TICKET) ? rewards([TICKET, 1]) : PRICES.refresh)) return
    // Slots that are travelling or back keep their very object, which the alarm in endIn holds and
    // changes; a copy here would leave the trip without an end.
    agency.slots = agency.slots.map((slot) => (slot.status === FREE ? offer(slot.pos) : slot))
    player.send('VelkariTravel.MsgUpdateTravelAgencyRsp', granted(player))
  },

  'VelkariTravel.MsgUpdateTravelBentoReq'(player, { pos }) {
    const slot = slotAt(player, pos, FREE)
    if (!slot) return player.refuse()
    if (!freeOr(player, BENTOS, PRICES.bento)) return
    // The present lunch is left out, so a swap brings a different one, though perhaps of lower
    // quality.
    slot.bentoId = dice.pick(
      Object.keys(tables.travelItem)
        .map(Number)
        .filter((id) => id !== slot.bentoId),
    )
    player.send('VelkariTravel.MsgUpdateTravelBentoRsp', granted(player))
  },

  'VelkariTravel.MsgEnterForTravelingReq'(player, { pos, velkariUid }) {
    const [slot, creature] = [slotAt(player, pos, FREE), creatureOf(player, velkariUid)]
    if (!slot || !creature || travellers(player).some((each) => each.velkariUid === velkariUid))
      return player.refuse()
    if (!useCount(player, TRIPS, rewards([DIAMONDS, slot.consume]))) return
    depart(player, slot, creature)
    player.send('VelkariTravel.MsgEnterForTravelingRsp', {
      ...granted(player),
      velkariStatus: travellers(player),
    })
  },

  'VelkariTravel.MsgSpeedUpReq'(player, { pos, type }) {
    const slot = slotAt(player, pos, TRAVELLING)
    if (!slot) return player.refuse()
    const left = slot.endTime! - now()
    // A step that is begun is paid in full: with 25 minutes left, finishing takes 3 steps and 15
    // diamonds. The last step overshoots, and endIn treats the negative rest as arrival.
    const steps = type === FINISH ? Math.ceil(left / (10 * MINUTE)) : 1
    if (!charge(player, rewards([DIAMONDS, PRICES.tenMinutes * steps]))) return
    endIn(player, slot, left - steps * 10 * MINUTE)
    player.send('VelkariTravel.MsgSpeedUpRsp', { ...granted(player), velkariStatus: travellers(player) })
  },

  'VelkariTravel.MsgTravelRwdReq'(player, { pos }) {
    const agency = agencyOf(player)
    const slot = slotAt(player, pos, BACK)
    if (!slot) return player.refuse()
    const { uid = 0, velkariId = 0, eventId = 0, attrRwd, cardRwd } = slot
    const creature = creatureOf(player, uid)
    if (creature)
      grow(player, creature, () => {
        for (const { attrId, count } of attrRwd) addEffort(creature, attrId, count)
      })
    if (cardRwd) give(player, cardRwd.cardId, cardRwd.count)
    // Just one ambush is remembered, so claiming another trip replaces a battle that was not
    // fought.
    agency.ambush = tables.travelevent[eventId]!.battle ? eventId : 0
    if (!agency.ambush) souvenirOf(player, eventId)
    collect(player, eventId)
    advance(player, slot.level)
    // Done before the reply is built, so that granted already shows the new offer.
    agency.slots = agency.slots.map((each) => (each === slot ? offer(pos) : each))
    agency.resting.set(uid, now() + REST)
    after(REST, () =>
      player.send('VelkariTravel.MsgVelkariStatusUpdate', { velkariStatus: travellers(player) }),
    )
    player.send('VelkariTravel.MsgTravelRwdRsp', {
      ...{
        ...granted(player),
        eventId,
        velkariUid: uid,
        velkariId,
        cardRwd,
        velkariStatus: travellers(player),
      },
      ...{ postcardInfo: agency.postcardInfo, poolInfo: agency.poolInfo },
    })
  },

  'VelkariTravel.MsgTravelBattelReq'(player, { eventId }) {
    const agency = agencyOf(player)
    if (!eventId || eventId !== agency.ambush) return player.refuse()
    // Cleared before the roll: an ambush can be fought once, and a lost battle forfeits the
    // souvenir.
    agency.ambush = 0
    const result = dice.chance(0.65)
    player.send('VelkariTravel.MsgTravelBattleRsp', {
      result,
      rwdList: result ? souvenirOf(player, eventId) : [],
    })
  },

  'VelkariTravel.MsgViewEventReq'(player, { eventType }) {
    const { postcardInfo } = agencyOf(player)
    for (const area of postcardInfo) if (area.type === eventType) area.status = 0
    player.send('VelkariTravel.MsgViewEventRsp', { postcardInfo })
  },
}
