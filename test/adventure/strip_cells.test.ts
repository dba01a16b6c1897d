import { expect, test } from 'vitest'
import { changeRole } from '../../sandbox/features/role/role'
import { SLOTS, TEAMS, teamName } from '../../src/mgrs/code_base/teams'
import { zqx } from '../../src/zqx'
import { cell, nodeOf, play, seconds, showCells, tap, told } from '../play'

const TAB = 'common_btnRanks_item_unit'
const SLOT = 'common_spritBattle_item_unit'

const lit = (name: string, part: string, places: number[]) =>
  places.filter((at) => nodeOf(cell(name, at)).find((node) => node.name === part)!.active)

function listen(
  ...names: ('su_changeTeamCount' | 'changeTeamCount' | 'sprite_elvesBattle' | 'elvesBattle')[]
) {
  const heard: string[] = []
  for (const name of names)
    zqx.NewStore.addStateLister(
      (event) => void heard.push(`${name} ${'data' in event ? event.data.id : event.id}`),
      name,
    )
  return heard
}

test('a team’s tab switches only to a team that the trainer has earned', async () => {
  await play('veteran')
  await showCells(
    TAB,
    TEAMS.map((id) => ({ id, name: teamName(id), teamId: 0 })),
  )
  const heard = listen('su_changeTeamCount', 'changeTeamCount')
  await tap(cell(TAB, 1))
  await tap(cell(TAB, 2))
  await told(zqx.CodeBase.getI18nValue(1001451))
  expect([heard, lit(TAB, 'on', TEAMS)]).toEqual([['su_changeTeamCount 1', 'changeTeamCount 1'], [1]])
})

test('the slot of the screen’s creature chooses itself; an empty one tells only the gear screens', async () => {
  await play('veteran', { prepare: (player) => changeRole(player, { lv: 99 }) })
  const members = zqx.CodeBase.getTeamFunc(1, 1)!
  const heard = listen('sprite_elvesBattle', 'elvesBattle')
  await showCells(
    SLOT,
    SLOTS.map((id) => ({ id, cfg: members[id], teamData: members[2] })),
  )
  await seconds(1)
  expect(lit(SLOT, 'light', SLOTS)).toEqual([2])
  await tap(cell(SLOT, 4))
  expect(heard).toEqual(['sprite_elvesBattle 2', 'elvesBattle 2', 'sprite_elvesBattle 4'])
})
