/*
 * Works out, publishes and carries out evolution steps. A single function derives a step from
 * species and count; both the tables and the handler use it, so the published price is the one
 * charged. The count sits in the creature's Growth.EVOLUTION entry: it climbs to the species'
 * maxevolution, then the creature turns into a successor and the count restarts at 0.
 */
import { Growth } from '../../../src/rules/growth'
import type { Handlers } from '../../game'
import { COINS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { track } from './creature'
import { NOT_READY } from './fodder'
import { chargeOrMakeUp } from './make_up'
import { creatureOf, grow } from './roster'
import { card } from './species'
import { EVOLUTION_LAMP, MOONSTONE } from './step_goods'

/** The evolution of a species after so many: within it, then into those that follow. Nothing for a last form. */
function evolution(cardid: number, lv: number) {
  const { quality, maxevolution, cardid: successors = [] } = card[cardid]!
  const into = lv < maxevolution ? undefined : successors.filter(Boolean)
  if (into?.length === 0) return undefined
  // At quality 3 and count 1 this is 3000 * 3 * 2 = 18000 coins and 6 lamps.
  const price = rewards([COINS, 3000 * quality * (lv + 1)], [EVOLUTION_LAMP, quality * (lv + 1)])
  // A step within the species has one price. With several successors, those after the first also
  // cost a moonstone.
  const consume = (into ?? [cardid]).map((_, branch) => [
    ...price,
    ...(branch ? rewards([MOONSTONE, 1]) : []),
  ])
  // Only a change of species asks for real growth: at quality 3, intimacy 3 and level 24.
  return { into, row: { cardid, lv, consume, qmlv: into ? quality : 1, needlv: into ? quality * 8 : 1 } }
}

export const tables: Tables = {
  // A creature's power is the sum of its twelve attributes.
  configvalue: {
    10165: { content: Array(12).fill(1).join('|') },
    10384: { content: Array(12).fill(0).join('|') },
  },
  cardevolution: Object.fromEntries(
    Object.entries(card).flatMap(([id, { maxevolution }]) =>
      Array.from({ length: maxevolution + 1 }, (_, lv) => evolution(Number(id), lv)).flatMap((step) =>
        step ? [[`${id}${step.row.lv}`, step.row]] : [],
      ),
    ),
  ),
}

export const messages: Handlers = {
  'Card.MsgEvolutionReq'(player, { uid, index }) {
    const creature = creatureOf(player, uid)
    if (!creature) return player.refuse()
    const count = track(creature, Growth.EVOLUTION)
    const { into, row } = evolution(creature.id, count.value) ?? {}
    // The index counts from 1; one without a branch finds no price and is refused.
    const price = row?.consume[index - 1]
    if (!row || !price) return player.refuse()
    if (track(creature, Growth.LEVEL).value < row.needlv || track(creature, Growth.INTIMACY).value < row.qmlv)
      return player.refuse(NOT_READY)
    if (!chargeOrMakeUp(player, price)) return
    grow(player, creature, () => {
      creature.id = into?.[index - 1] ?? creature.id
      count.value = into ? 0 : count.value + 1
    })
  },
}
