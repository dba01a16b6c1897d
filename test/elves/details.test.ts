import { expect, test } from 'vitest'
import { ProgressBar } from '#engine'
import { elvesFlags } from '../../src/view/elves/events'
import {
  closeAll,
  command,
  count,
  inside,
  nodeOf,
  open,
  picture,
  play,
  seconds,
  sees,
  seesNo,
  show,
  tap,
  texts,
  views,
} from '../play'

const DETAILS = 'elves_system_details_sys'
const onStage = (name: string) => inside(inside(DETAILS, 'stage'), name)

test('the details walk the team by their arrows and by the strip', async () => {
  await play('veteran')
  await tap('Creatures')
  await tap('Details')
  await sees(onStage('Blazefox'))
  await seesNo('btnPrevious')
  await tap('btnNext')
  await sees(onStage('Tidefin'), 'btnPrevious')
  await picture('team mode')
  await tap(inside(DETAILS, 'Skills'))
  await tap('Water Shot')
  await sees(/A hard jet/, 'Unlocks at level 10')
  await picture('skills')
  await tap('slot5')
  await sees(onStage('Nightdrake'), 'Night walk')
  await seesNo('btnNext')
  await tap('Types')
  await picture('type chart')
  await tap('Hits harder')
  await tap('btnLeave')
  await sees(inside('face', 'Nightdrake+1'))
})

test('a branching line is walked, and the tab stays', async () => {
  await play('new')
  await show(DETAILS, { id: 1071, type: 0 })
  await picture('a species')
  await tap('Traits')
  await sees('Second Wind', 'Dawnmoth')
  expect(count('btnEarlier')).toBe(0)
  await tap('btnLater')
  await seesNo('btnLater')
  await tap('Duskmoth')
  await sees(onStage('Duskmoth'), 'Mimicry')
  await picture('the other branch')
})

test('equal stats have bars of one length', async () => {
  await play('new')
  await show(DETAILS, { id: 1021, type: 0 })
  const shares = nodeOf('stats')
    .children.filter((tile) => texts(tile).includes('58'))
    .map((tile) => tile.find(({ name }) => name === 'bar')!.getComponent(ProgressBar)!.progress)
  expect([shares.length, new Set(shares).size]).toEqual([4, 1])
})

test('details that were closed with everything else do not come back by themselves', async () => {
  await play('veteran')
  await tap('Creatures')
  await tap('Details')
  await sees(DETAILS)
  await closeAll()
  await tap('Creatures')
  await command('addcard 1011')
  await seconds(1)
  expect([views().includes(DETAILS), elvesFlags.openDetails]).toEqual([false, false])
})

test('a creature in an item cell opens its details', async () => {
  await play('veteran')
  await open(218)
  await tap('Rebirth')
  await tap(inside('ordinaryMaterials', 'kzvBg'))
  await sees(onStage('Umbrelle'))
  await tap(inside(DETAILS, 'btnBack'))
  await sees('Perfect rebirth')
})
