import { expect, test } from 'vitest'
import { asked, drag, inside, picture, play, sees, tap, texts, told } from '../play'

test('a veteran looks at the team, and carries a creature from the roster into it', async () => {
  await play('veteran')
  await tap('Creatures')
  await tap('Stats')
  await tap('slot2')
  await sees(inside('face', 'Blazefox'))
  await picture('stats')
  await tap('Team 3')
  await told(/./)

  await tap('btnRoster')
  await sees('Release')
  await picture('roster')
  await tap('Sort')
  await picture('sorting')
  await tap('order1')
  await tap('btnLock')
  await sees('Locked')
  const name = texts('cell0').at(-1)!
  await drag('cell0', 'area1')
  expect(asked('CardTeam.MsgReplaceCardReq')).toHaveLength(1)
  expect(texts('cell0')).not.toContain(name)
})

test('a new trainer has one creature, locked slots and an empty roster', async () => {
  await play('new')
  await tap('Creatures')
  await sees('elves_system_attribute_down')
  await picture('new')
  await tap('btnRoster')
  await sees('No creatures here yet')
  await picture('empty roster')
})
