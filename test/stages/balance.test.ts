import { expect, test } from 'vitest'
import { fightUnseen } from '../../sandbox/features/battle/course'
import { Fight } from '../../sandbox/features/battle/fight'
import { type Team, teamOf, wildTeam } from '../../sandbox/features/battle/teams'
import { STARTERS } from '../../sandbox/features/elves/species'
import { foesAt } from '../../sandbox/features/stages/foes'
import { play, player } from '../play'

const SEEDS = [1, 2, 3, 4, 5, 6]

/** The stages up to the last that the team loses with any of the seeds. */
const lostBy = (team: Team, last: number) =>
  Array.from({ length: last }, (_, i) => i + 1).filter((stage) =>
    SEEDS.some((seed) => !fightUnseen({ type: 1, team, foes: foesAt(stage), seed }).won),
  )

test('a lone starter wins the first three stages, but not the first ten', async () => {
  await play('new')
  for (const starter of STARTERS) {
    expect(lostBy(wildTeam([starter], 1), 3)).toEqual([])
    expect(lostBy(wildTeam([starter], 1), 10)).toContain(10)
  }
})

test('the first foes mostly stand the first blow, and soon fall', () => {
  const blows = STARTERS.flatMap((starter) =>
    [1, 2, 3].flatMap((stage) =>
      SEEDS.map((seed) => {
        const fight = new Fight([wildTeam([starter], stage), foesAt(stage)], 0, seed)
        let turns = 0
        while (fight.next) {
          turns += Number(fight.next.side === 1)
          fight.turn()
        }
        return turns
      }),
    ),
  )
  expect(blows.filter((turns) => turns === 1).length).toBeLessThan(blows.length / 5)
  expect(Math.max(...blows)).toBeLessThan(7)
})

test('the veteran wins the stages up to 70, but not all', async () => {
  await play('veteran')
  expect(lostBy(teamOf(player), 70)).toEqual([])
  expect(lostBy(teamOf(player), 100)).toContain(100)
})
