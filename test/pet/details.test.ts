import { expect, onTestFinished, test } from 'vitest'
import { teamOf } from '../../sandbox/features/battle/teams'
import { lineupOf, TeamType } from '../../sandbox/features/formation/teams'
import { charge, give, held } from '../../sandbox/features/item/goods'
import { BISCUIT } from '../../sandbox/features/pet/levels'
import { newPet, petBag, track } from '../../sandbox/features/pet/pets'
import { rewards } from '../../sandbox/rewards'
import { PetGrowth, petLevel } from '../../src/rules/pet'
import { Config } from '../../src/tables'
import {
  answer,
  asked,
  cell,
  closeAll,
  command,
  count,
  forget,
  heard,
  inside,
  nodeOf,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  skip,
  slow,
  spoil,
  tap,
  told,
  until,
} from '../play'
import { BOBBLE, CHIRRUP, mine, NIBBIN, openPet, PUFFET } from './pets'

const SICK = 'This pet is sick. Cure it first'
const petIn = (index: number, type = 1) => lineupOf(player, type, index)!.pet?.id
const lit = () => [0, 1, 2].filter((team) => count(inside(nodeOf(`team${team}`), 'ndSelect')))

test('a pet joins a team, moves on, makes room for another, and is taken out', async () => {
  await play('veteran', { deviceAhead: 30 * 86400 })
  await tap('Pets')
  await sees('12/100', 'Sick')
  await picture('list')
  await tap('Chirrup')
  await tap('Team 1')
  expect(teamOf(player, 1).pet).toEqual({ id: CHIRRUP, hp: 2760 })
  await picture('details')
  await tap('Team 2')
  expect([petIn(1), petIn(2), lit()]).toEqual([undefined, CHIRRUP, [1]])
  await tap('Team 3')
  await told('That team needs a higher trainer rank')
  await tap('btnBack')
  await sees(inside(cell('svPets', 1), 'Team 2'))
  await tap('Nibbin')
  await tap('Team 2')
  expect([petIn(2), mine(CHIRRUP)[0]!.enter]).toEqual([NIBBIN, false])
  await tap('Take out')
  expect([petIn(2), lit()]).toEqual([undefined, []])
})

test('an empty team takes no pet, and a refused team does not stay lit', async () => {
  await play('veteran')
  await command('roledata trainerlv 3')
  await openPet(CHIRRUP)
  await tap('Team 3')
  await told('That team has no creatures yet')
  spoil('CardTeam.MsgReplacePetReq', 'refused')
  await tap('Team 1')
  await told('That isn’t possible right now')
  expect(lit()).toEqual([])
})

test('a second tap before the answer does not put a pet back', async () => {
  await play('veteran')
  await openPet(CHIRRUP)
  await tap('Team 1')
  spoil('CardTeam.MsgReplacePetReq', 'late')
  await tap('Take out')
  petBag.changed(player, mine(PUFFET)[0]!)
  await seconds(1)
  await tap('Take out')
  await answer()
  expect(petIn(1)).toBeUndefined()
  await tap('Team 1')
  expect(petIn(1)).toBe(CHIRRUP)
})

test('"Take out" before the answer does not let a joining pet be sent again', async () => {
  await play('veteran')
  await openPet(CHIRRUP)
  spoil('CardTeam.MsgReplacePetReq', 'late')
  await tap('Team 1')
  await tap('Take out')
  charge(player, rewards([1, 1]))
  give(player, BISCUIT, 1)
  await seconds(1)
  expect(lit()).toEqual([0])
  await tap('Team 1')
  await answer()
  expect(petIn(1)).toBe(CHIRRUP)
})

test.each([
  ['Level up', 'Bag.MsgUpLevelReq'],
  ['Team 1', 'CardTeam.MsgReplacePetReq'],
] as const)('a late meal does not answer "%s"', async (step, request) => {
  await play('veteran')
  await openPet(CHIRRUP)
  slow(5)
  await tap('Pet room')
  await tap('Feed')
  await tap(inside('breedingRoom_pet_sys', 'btnBack'))
  await tap('Raise')
  await tap(step)
  await until(() => heard('Bag.MsgPetBagItemDataUpdate').length > 0)
  await tap(step)
  await seconds(10)
  expect(asked(request)).toHaveLength(1)
})

test('a pet that leaves two teams is not sent back when it has left the first', async () => {
  const REPLACE = 'CardTeam.MsgReplacePetReq'
  await play('veteran')
  await openPet(CHIRRUP, { type: TeamType.trial, teamCount: 0 })
  await tap('Join team')
  await closeAll()
  await openPet(CHIRRUP)
  await tap('Team 1')
  forget()
  // Each type of team is told, and only the battle team has not answered.
  spoil(REPLACE, 'lost')
  await tap('Take out', { times: 2 })
  await seconds(1)
  await tap('Take out')
  expect([asked(REPLACE).length, petIn(1, TeamType.trial)]).toEqual([8, undefined])
})

test.each([
  ['Level up', 'Bag.MsgUpLevelReq', 1, 1],
  ['Take out', 'CardTeam.MsgReplacePetReq', 8, 5],
] as const)(
  'a refused "%s" can be tapped again after a pet has left its teams',
  async (step, request, each, wait) => {
    await play('veteran')
    await openPet(CHIRRUP)
    await tap('Raise')
    await tap('Team 1')
    await tap('Take out')
    await tap('Team 1')
    forget()
    spoil(request, 'refused')
    await tap(step)
    await seconds(wait)
    await tap(step)
    expect(asked(request)).toHaveLength(2 * each)
  },
)

test('a pet in another team of the mode joins the one that it was opened for', async () => {
  await play('veteran')
  await openPet(CHIRRUP, { type: TeamType.trial, teamCount: 2 })
  await tap('Join team')
  await closeAll()
  await openPet(CHIRRUP, { type: TeamType.trial, teamCount: 0 })
  await tap('Join team')
  await sees('Leave team')
  expect([petIn(1, TeamType.trial), petIn(3, TeamType.trial)]).toEqual([CHIRRUP, undefined])
})

test('a sick pet can leave its teams but join none', async () => {
  await play('veteran')
  await openPet(BOBBLE)
  await tap('Team 1')
  await told(SICK)
  await picture('sick')
  expect(asked('CardTeam.MsgReplacePetReq')).toEqual([])
  await closeAll()
  await openPet(CHIRRUP, { type: TeamType.trial, teamCount: 2 })
  await seesNo('Team 1')
  await tap('Join team')
  expect(petIn(3, TeamType.trial)).toBe(CHIRRUP)
  await tap('btnBack')
  await sees(inside(cell('pet_system_type_unit', 0), 'spIcon'))
  await picture('in a trial team')
  await skip(4 * 86400)
  await closeAll()
  await openPet(CHIRRUP, { type: TeamType.trial, teamCount: 2 })
  await tap('Leave team')
  await tap('Join team')
  await told(SICK)
  expect(petIn(3, TeamType.trial)).toBeUndefined()
})

test('a level costs once, and what was short counts as soon as it is held', async () => {
  await play('veteran')
  await openPet(NIBBIN)
  charge(player, rewards([BISCUIT, held(player, BISCUIT)]))
  await tap('Raise')
  await tap('Level up')
  await told('Not enough resources')
  give(player, BISCUIT, 50)
  await sees('50/6')
  await picture('growth')
  spoil('Bag.MsgUpLevelReq', 'late')
  await tap('Level up', { times: 2 })
  await answer()
  await sees('44/8')
  expect(petLevel(mine(NIBBIN)[0]!)).toBe(4)
})

test('a level that takes only items is not called free', async () => {
  await play('veteran')
  const row = Config('petlevel')![3]!
  const { cost } = row
  onTestFinished(() => void Object.assign(row, { cost }))
  Object.assign(row, { cost: '[{"type":"item","value":"8011:6"}]' })
  await openPet(NIBBIN)
  await tap('Raise')
  await sees('btnUpgrade')
  await seesNo(/Free/)
})

test('a level whose answer is lost is paid once, and shown after the reconnect', async () => {
  await play('veteran')
  await openPet(NIBBIN)
  await tap('Raise')
  spoil('Bag.MsgUpLevelReq', 'unanswered')
  await tap('Level up')
  await reconnect()
  await sees('234/8')
  await tap('Level up')
  expect([petLevel(mine(NIBBIN)[0]!), held(player, BISCUIT)]).toEqual([5, 226])
})

test('too few coins offer the shop', async () => {
  await play('veteran')
  await command('roledata coin 1499')
  await openPet(NIBBIN)
  await tap('Raise')
  await tap('Level up')
  await sees('common_alert6_pop')
  expect(asked('Bag.MsgUpLevelReq')).toEqual([])
})

test.each([
  ['This pet is at the top level', { level: 25, intimacy: 5 }],
  ['It needs more friendship. Visit it in the pet room', { level: 22, intimacy: 4 }],
])('%s', async (tip, grown) => {
  await play('veteran', { prepare: (player) => Object.assign(petBag.of(player)[0]!, newPet(PUFFET, grown)) })
  await openPet(PUFFET)
  await tap('Raise')
  await tap('Level up')
  await told(tip)
  expect(asked('Bag.MsgUpLevelReq')).toEqual([])
})

test('talents and halos are read on the pet, in the catalogue and beside the chart', async () => {
  await play('veteran')
  await openPet(PUFFET)
  await tap(cell('svTalents', 1))
  await told('This talent is still locked')
  await tap(cell('svTalents', 0))
  await sees('Pounce 2')
  await picture('a talent')
  await tap('ndBlackBoard')
  await tap('tab2')
  await tap('Insight')
  await picture('halos')
  // What else comes into the bag leaves it chosen.
  give(player, BISCUIT, 1)
  await seconds(1)
  await tap('Details')
  await sees(inside(nodeOf('sheet'), /magic by 3%/))
  await tap('ndBlackBoard')
  await tap('Types')
  await sees('Mineral')
  await picture('chart')
  await tap('ndCloseBtn')
  await tap('Codex')
  await sees(/take a blow/)
  await picture('catalogue')
  await tap(inside(nodeOf('window'), 'Auras'))
  await sees(/HP by 3%/)
  await tap('Tailwind')
  await sees(/speed by 3%/)
})

test('a record without halos, washes or health is shown, also once it has left the bag', async () => {
  await play('veteran')
  const [pet] = mine(CHIRRUP)
  petBag.changed(player, Object.assign(pet!, { equipdata: [], cultureAttr: [track(pet!, PetGrowth.level)] }))
  await openPet(CHIRRUP)
  await sees('(0/0)')
  await tap('tab2')
  await tap('Details')
  await seesNo('ndBlackBoard')
  petBag.take(player, pet!)
  await seconds(1)
  await tap('Team 1')
  expect(asked('CardTeam.MsgReplacePetReq')).toHaveLength(1)
  await sees('Chirrup')
})

test('without pets the list and the release say so', async () => {
  await play('new')
  await command('roledata lv 30')
  await tap('Pets')
  await sees('0/100', /No pets yet/)
  await picture('no pets')
  await tap('Release pets')
  await tap('Add lowest level')
  await tap('Release')
  await told('Choose the pets to release first')
  await picture('nobody to release')
})

test('another team that is chosen before the answer is refused aloud', async () => {
  await play('veteran')
  await openPet(NIBBIN)
  slow(1)
  await tap('team0')
  await tap('team1')
  await told('Not so fast')
  expect(asked('CardTeam.MsgReplacePetReq')).toHaveLength(1)
})
