import { expect, test } from 'vitest'
import { creaturesOf, setFollower } from '../../sandbox/features/elves/roster'
import { changeRole } from '../../sandbox/features/role/role'
import { Config } from '../../src/tables'
import { assistantOn } from '../../src/view/formation/assist_team'
import { zqx } from '../../src/zqx'
import { lit } from '../activity/events'
import {
  answer,
  asked,
  command,
  drag,
  inside,
  nodeOf,
  open,
  picture,
  play,
  player,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  textOf,
  told,
  until,
  views,
  walkTo,
} from '../play'
import { serve } from '../served'

const onBench = (name: string) => inside(nodeOf('bench'), name)
const slot = (which: 'first' | 'second') => inside(nodeOf(which), 'cell')
const seated = () => [1, 2].map((at) => assistantOn(at)?.id)
const isFollowed = () => !!Reflect.get(zqx.SceneMgr.getCurMap()!.mainRole!, 'followZuvo')?.isValid
const [GROVESTAG, UMBRELLE] = [1091, 1121]

test('creatures are seated, swapped and taken out, and the totals follow', async () => {
  await play('veteran')
  await tap('Assist')
  await sees('Slot 1', 'Slot 2')
  await seesNo('btnDesc')
  await picture('empty slots')
  await drag(onBench('Grovestag'), slot('first'))
  await drag(onBench('Umbrelle'), slot('second'))
  expect(seated()).toEqual([GROVESTAG, UMBRELLE])
  await seesNo(onBench('Grovestag'))

  await tap(inside(nodeOf('first'), 'btnDesc'))
  await sees('Lends 25% of its HP', 'Level 20 +3%')
  await picture('conditions')
  await tap('btnCloseDesc')
  const hp = creaturesOf(player).find(({ id }) => id === GROVESTAG)!.attrList[0]!.value!
  expect([textOf('total1'), textOf('own1')]).toEqual([`HP: ${Math.floor(hp / 4)}`, `HP: ${hp}`])
  await picture('two seated')

  await drag(slot('first'), slot('second'))
  expect(seated()).toEqual([UMBRELLE, GROVESTAG])
  await drag(slot('first'), 'bench')
  expect(seated()).toEqual([undefined, GROVESTAG])
  await sees(onBench('Umbrelle'))
  expect(textOf('total1')).toBe('HP: 0')
})

test('kin of a team member and locked slots are refused; a refusal leaves the creature on the bench', async () => {
  await play('veteran')
  await open(91)
  await drag(onBench('Blazefox'), slot('first'))
  await told('One of its kind is already on a team')
  await tap('btnNext')
  await drag('Slot 4', { x: -400, y: 0 })
  await sees('Beat 5 gyms to unlock')
  await drag(onBench('Grovestag'), slot('first'))
  await picture('locked')
  expect(asked('CardTeam.MsgReplaceCardReq')).toEqual([])

  await tap('btnPrevious')
  spoil('CardTeam.MsgReplaceCardReq', 'refused')
  await drag(onBench('Grovestag'), slot('first'))
  await drag(onBench('Grovestag'), slot('second'))
  expect(assistantOn(4)?.id).toBe(GROVESTAG)
})

test('the raise button leads to the creature and back to its slot', async () => {
  await play('veteran')
  await open(91)
  await tap('btnNext')
  await drag(onBench('Lakeshell'), slot('first'))
  await tap('Raise')
  await sees('elves_system_sys')
  await tap('btnBack')
  await sees(inside(nodeOf('assist_sys'), 'Slot 4'))
  expect(textOf(inside(nodeOf('stage'), 'name'))).toBe('Lakeshell')
})

test('a condition ends with its number, also where the text goes on', async () => {
  await play('veteran')
  serve([Config('i18n')![1002195]!], { value_en: 'Base +${str0}% more' })
  await open(91)
  await drag(onBench('Grovestag'), slot('first'))
  await tap(inside(nodeOf('first'), 'btnDesc'))
  await sees('Base +5%', 'Level 20 +3%')
})

test('a trainer without a rank reads what opens the first follower’s place', async () => {
  await play('veteran', { prepare: (trainer) => changeRole(trainer, { trainerlv: 0 }) })
  await open(93)
  await sees('Unlocks at trainer rank 1')
})

test('followers are set, moved and sent home; the red point goes when the open slots are full', async () => {
  await play('veteran', { prepare: (trainer) => setFollower(trainer, 1, 0) })
  expect(isFollowed()).toBe(false)
  await open(93)
  const place = (at: number) => inside(nodeOf(`slot${at}`), 'place')
  const following = () => zqx.NewStore.getData('roleInfo').roleData?.follow
  const waits = () => lit('getMapFollowRedPoint')
  await seesNo(onBench('Blazefox'))
  await drag(onBench('Grovestag'), place(2))
  await told('That slot isn’t unlocked yet')
  await drag(onBench('Grovestag'), place(0))
  await sees('Friendship 5', 'walker0')
  expect(waits()).toBeTruthy()
  await drag(place(0), place(1))
  await drag(onBench('Umbrelle'), place(0))
  expect(following()).toEqual([10, 12, 0])
  expect(waits()).toBeFalsy()
  await seconds(0.5)
  await picture('two followers')

  await drag(place(0), 'bench')
  expect(following()).toEqual([0, 12, 0])
  await sees(onBench('Umbrelle'))
  await tap('btnBack')
  await walkTo({ x: 56, y: 56 })
  expect(isFollowed()).toBe(true)
  await picture('on the map')
})

test('followers who were changed on the way to another scene are known there', async () => {
  await play('veteran', { prepare: (trainer) => setFollower(trainer, 1, 0) })
  await open(93)
  spoil('CardTeam.MsgSetFollowTeamReq', 'late')
  await drag(onBench('Grovestag'), inside(nodeOf('slot0'), 'place'))
  await tap('btnBack')
  await tap('Field')
  await until(() => zqx.SceneMgr.isLoading || !zqx.SceneMgr.getCurMap()?.mainRole)
  await answer()
  await until(() => zqx.SceneMgr.hasMap && !views().includes('loading_map_sys'))
  await open(93)
  await sees('Friendship 5', 'walker0')
})

test('a new trainer’s tabs are empty, and say why', async () => {
  await play('new')
  await command('setrolelv 12')
  await open(91)
  await sees('Beat a gym to unlock', 'No creatures are free to assist')
  await picture('new assist')
  await tap('Followers')
  await sees(/Legendary quality/, 'Unlocks at trainer rank 2')
  await picture('new followers')
})
