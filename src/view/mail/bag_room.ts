import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { configList, configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'

const BAG_FULL = 1001518
const CREATURES_FULL = 1001516
const PETS_FULL = 1003557

const CARRIED_CELLS = 10262
/** The most creatures that fit, and in the third place how many a bought grid adds. */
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
  if (items > zqx.DataMgr.getDataInst('Bag').freeCells()) return BAG_FULL
  if (carried && freeOnes(carryBag) + carried > configNumber(CARRIED_CELLS)) return BAG_FULL
  if (countCreatures && creaturesHeld() + creatures > creatureRoom()) return CREATURES_FULL
  return petBag.length + pets > configNumber(PET_ROOM) ? PETS_FULL : undefined
}

/** What the attachments take of each bag. */
function roomFor(attachments: readonly Attachment[]) {
  const room = { items: 0, carried: 0, creatures: 0, pets: 0 }
  for (const attachment of attachments) {
    const { id, count } = attachment
    const stack = Config('item')?.[id]?.overLimit || Number.MAX_SAFE_INTEGER
    const type = typeOf(attachment)
    if (type === 'PET') room.pets += 1
    else if (type === 'CARRYITEM') room.carried += Math.ceil(count / stack)
    else if (type === 'CARD') room.creatures += count
    else if (type && type !== 'SMALLITEM' && type !== 'CHIP' && !GOLD_AND_COINS.includes(id))
      room.items += newCells(id, count, stack)
  }
  return room
}

function newCells(id: number, count: number, stack: number): number {
  const owned = zqx.DataMgr.getDataInst('Bag').getItemCount(id)
  return Math.max(0, Math.ceil((owned ? owned + count - stack : count) / stack))
}

/** What is worn takes no room. */
const freeOnes = (bag: readonly { enter?: boolean }[]) => bag.filter(({ enter }) => !enter).length

function creaturesHeld(): number {
  const { getMainTeamElvesFunc } = zqx.DataMgr.getDataInst('Spirit')
  const held = zqx.NewStore.getData('bagInfo').cardBag ?? []
  return held.filter(({ enter, uid }) => !(enter && getMainTeamElvesFunc(uid))).length
}

function creatureRoom(): number {
  const [most, , perGrid] = configList(CREATURE_ROOM).map(Number)
  const grids = zqx.NewStore.getData('bagInfo').buygridcount?.find(({ type }) => type === CREATURE_GRID)
  return Math.min(most || 0, FIRST_CREATURES + (perGrid || 0) * (grids?.count ?? 0))
}
