import { expect, test } from 'vitest'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { Growth } from '../../src/mgrs/code_base/creatures'
import { asked, drag, inside, picture, play, sees, tap, texts } from '../play'

test('a veteran looks at the team, and carries a creature from the roster into it', async () => {
  await play('veteran', {
    prepare(player) {
      const grown: Record<number, number> = {
        [Growth.STAR]: 7,
        [Growth.AWAKENING]: 5,
        [Growth.RANK]: 12,
        [Growth.EVOLUTION]: 2,
      }
      for (const growth of creaturesOf(player)[2]!.cultureAttr)
        growth.value = grown[growth.type] ?? growth.value
    },
  })
  await tap('Creatures')
  await tap('Stats')
  await tap('slot2')
  await sees(inside('face', 'Grandleek+2'), inside('ndRank', '12'))
  await picture('stats')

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
