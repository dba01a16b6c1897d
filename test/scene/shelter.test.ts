/*
 * Enters one scene of each of three map groups at a set time of drizzle and checks that particles
 * show in groups 101 and 201, but not in 1401.
 */
import { expect, test } from 'vitest'
import { tables } from '../../sandbox/tables'
import { enter, play, setClock } from '../play'
import { seen } from '../play/screen'

const DRIZZLE = '13:30'
const sceneIn = (group: number) =>
  Number(Object.keys(tables.map).find((id) => tables.map[+id]!.group === group))

test('it rains over the city, and not in a gym’s hall', async () => {
  await play('veteran')
  await setClock(3, DRIZZLE)
  const rains = async (group: number) => {
    await enter(sceneIn(group))
    return seen('particles').length > 0
  }
  // The awaits run from left to right, so each scene is judged before the next is entered.
  expect([await rains(101), await rains(1401), await rains(201)]).toEqual([true, false, true])
})
