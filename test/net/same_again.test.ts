import { expect, test } from 'vitest'
import { CLAWS, equipmentId, MASK } from '../../sandbox/features/gear/equipment_kinds'
import { bags } from '../../sandbox/features/item/bag'
import { tellRoll } from '../../sandbox/features/item/rolls'
import { ITEM_BAG } from '../../src/view/gear/bags'
import { BLAZEFOX, openTab, subTab } from '../elves/steps'
import { creature, openGear, piece, TIDEFIN, tapItem } from '../gear/steps'
import { asked, inside, player, seconds, sees, seesNo, spoil, tap } from '../play'

const [SUNFIRE_CLAWS, SUNFIRE_MASK] = [equipmentId(CLAWS, 5), equipmentId(MASK, 5)]
const DETAILS = 'elf_equipment_details_pop'

test('a piece with the number of a creature in the team is put on and taken off', async () => {
  await openGear('gear', (owner) => {
    const entries = Object.values(bags).flatMap((bag) => bag.of(owner))
    const { uid } = creature(TIDEFIN, owner)
    const claws = entries.find(({ id }) => id === SUNFIRE_CLAWS)!
    const namesake = entries.find((entry) => entry.uid === uid)!
    ;[claws.uid, namesake.uid] = [uid, claws.uid]
  })
  await tapItem('pieces', SUNFIRE_CLAWS)
  await tap(inside(DETAILS, 'Wear'))
  await tap('Take off')
  await sees('Pick a piece below to wear')
})

test('a used up item with the number of a creature frees no step of it', async () => {
  const FILL = 'Card.MsgRelationReq'
  await openTab('tab1', BLAZEFOX)
  await subTab(1)
  spoil(FILL, 'late')
  await tap('Fill up')
  bags.mapBag.take(player, bags.mapBag.find(player, creature(BLAZEFOX).uid)!)
  await seconds(2)
  await tap('Fill up')
  expect(asked(FILL)).toHaveLength(1)
})

test('the same lines, rolled and kept, hold up no later roll', async () => {
  await openGear('gear')
  await tapItem('pieces', SUNFIRE_MASK)
  await tap(inside(DETAILS, 'Reroll'))
  const { uid, equipdata } = piece(SUNFIRE_MASK)
  for (const newList of [equipdata, [...equipdata].reverse()]) {
    tellRoll(player, { bagType: ITEM_BAG.bagType, uid, oldList: equipdata, newList })
    await tap('Keep it')
    await seesNo('New roll')
  }
  expect(piece(SUNFIRE_MASK).equipdata).toEqual([...equipdata].reverse())
})
