import { heldOf } from '../../mgrs/code_base/items'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { configNumber, configNumbers } from '../../tables/config_value'
import { zqx } from '../../zqx'

const BAG_FULL = 1001518
const CREATURES_FULL = 1001516
const PETS_FULL = 1003557

const CARRIED_CELLS = 10262
/** The most room there can be, how often it can be bought, and by how much it then grows. */
const CREATURE_ROOM = 10221
const PET_ROOM = 10372

const FIRST_CREATURES = 100
const CREATURE_GRID = 1
const GOLD_AND_COINS = [1, 2]

type Attachment = BaseType.RewardData

const typeOf = ({ id }: Attachment) => Config('item')?.[id]?.type

export const isCreature = (attachment: Attachment) => typeOf(attachment) === 'CARD'

/** The text that tells why the bags can't take all of it; nothing when they can. */
export function lacksRoom(attachments: readonly Attachment[], countCreatures: boolean): number | undefined {
  const { items, carried, creatures, pets } = roomFor(attachments)
  const { carryBag = [], petBag = [] } = zqx.NewStore.getData('bagInfo')
  return (
    lacksItemRoom(items) ??
    (carried && freeOnes(carryBag) + carried > configNumber(CARRIED_CELLS) ? BAG_FULL : undefined) ??
    (countCreatures ? lacksCreatureRoom(creatures) : undefined) ??
    (petBag.length + pets > configNumber(PET_ROOM) ? PETS_FULL : undefined)
  )
}

/** The same for so many cells of the items' bag. */
export const lacksItemRoom = (cells: number) =>
  cells > zqx.DataMgr.getDataInst('Bag').freeCells() ? BAG_FULL : undefined

/** The same for so many creatures. */
export function lacksCreatureRoom(creatures: number): number | undefined {
  const { held, room } = rosterRoom()
  return held + creatures > room ? CREATURES_FULL : undefined
}

/** What the attachments take of each bag. */
function roomFor(attachments: readonly Attachment[]) {
  const room = { items: 0, carried: 0, creatures: 0, pets: 0 }
  // Attachments of one item share their stacks.
  const stacked = new Map<number, number>()
  for (const attachment of attachments) {
    const { id, count } = attachment
    const stack = Config('item')?.[id]?.overLimit || Number.MAX_SAFE_INTEGER
    const type = typeOf(attachment)
    if (type === 'PET') room.pets += 1
    else if (type === 'CARRYITEM') room.carried += Math.ceil(count / stack)
    else if (type === 'CARD') room.creatures += count
    else if (type && type !== 'SMALLITEM' && type !== 'CHIP' && !GOLD_AND_COINS.includes(id)) {
      const before = stacked.get(id) ?? heldOf(id)
      stacked.set(id, before + count)
      room.items += Math.ceil((before + count) / stack) - Math.ceil(before / stack)
    }
  }
  return room
}

/** What is worn takes no room. */
const freeOnes = (bag: readonly { enter?: boolean }[]) => bag.filter(({ enter }) => !enter).length

// The roster

/** How often the player has bought room for creatures. */
export const boughtRoom = () =>
  zqx.NewStore.getData('bagInfo').buygridcount?.findLast(({ type }) => type === CREATURE_GRID)?.count ?? 0

export function roomRules() {
  const [most = 0, purchases = 0, step = 0] = configNumbers(CREATURE_ROOM)
  return { most, purchases, step }
}

/** The creatures outside the battle teams, and how many there may be. */
export function rosterRoom(): { held: number; room: number } {
  const { getMainTeamElvesFunc } = zqx.DataMgr.getDataInst('Spirit')
  const { most, step } = roomRules()
  const { cardBag = [] } = zqx.NewStore.getData('bagInfo')
  return {
    held: cardBag.filter(({ uid }) => !getMainTeamElvesFunc(uid)).length,
    room: Math.min(most, FIRST_CREATURES + step * boughtRoom()),
  }
}
