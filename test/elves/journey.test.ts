import { expect, test } from 'vitest'
import { rectsOverlap } from '#engine'
import { addCreature, creaturesOf, regroup } from '../../sandbox/features/elves/roster'
import { lineupOf, TeamType } from '../../sandbox/features/formation/teams'
import { changeRole } from '../../sandbox/features/role/role'
import { globals } from '../../src/global'
import { Growth } from '../../src/mgrs/code_base/creatures'
import { Config } from '../../src/tables'
import { elves_btn_unit } from '../../src/view/elves/elves_btn_unit'
import { zqx } from '../../src/zqx'
import {
  asked,
  count,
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
  tap,
  texts,
  told,
  until,
  views,
} from '../play'
import { serve } from '../served'
import { BLAZEFOX, leave, member, setGrowth } from './steps'
import { held, mine, openTab } from './veteran'

const EXPERIENCE = 4
const STONES = [6027, 6028, 6029, 6030, 6031, 6032]
/** The first who stands in no team. */
const IDLE = 9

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
  await sees('elves_system_cultivate_down')
  await picture('new')
  await tap('btnRoster')
  await sees(/^No creatures here yet.*capsules/)
  await picture('empty roster')
})

test('the roster sells room, and takes the strip to its own team', async () => {
  await openTab(1)
  await tap('Team 2')
  await tap('btnRoster')
  await tap('btnRoom')
  const diamonds = held(1)
  await tap('OK')
  await sees('Slots 27/110')
  expect(diamonds - held(1)).toBe(50)

  // For an idle creature it opens on the first team.
  await tap(inside('elves_system_backpack_sys', 'Raise'))
  await sees(inside('face', 'Umbrelle'))
  await tap('btnRoster')
  await sees(inside('slot5', '40'))
  await drag('area5', 'cell0')
  await until(() => !mine(1083).etype, 2)
})

test('the details bring the roster back on the team that it showed, also an empty one', async () => {
  await openTab(1, { prepare: (player) => changeRole(player, { trainerlv: 3 }) })
  await tap('btnRoster')
  await tap('Team 3', { force: true })
  await tap(inside('elves_system_backpack_sys', 'Details'))
  await seesNo('elves_system_backpack_sys')
  await tap(inside('elves_system_details_sys', 'btnBack'))
  await drag('cell0', 'area0')
  await until(() => mine(1121).etype === 3, 2)
})

test('a creature that is picked for a fusion is the one that is raised', async () => {
  await play('veteran')
  await open(21, { type: 'fit', cfg: mine(1121) })
  await tap('+1 level')
  await sees(inside('face', 'Umbrelle'), 'lv.21')
})

test('a tap on a locked slot changes nobody who is being raised', async () => {
  await play('veteran', {
    prepare(owner) {
      changeRole(owner, { lv: 19 })
      setGrowth(owner, IDLE, { [Growth.LEVEL]: 5 })
      regroup(owner, lineupOf(owner)!, creaturesOf(owner).slice(0, 5))
      regroup(owner, lineupOf(owner, TeamType.assist)!, [member(IDLE, owner)])
    },
  })
  const { uid } = member(IDLE)
  await open(21, { type: 'peiyang', cfg: mine(1121), close: 'assist' })
  await tap('slot5')
  for (const level of [6, 7, 8]) {
    await tap('+1 level')
    await sees(inside('face', `lv.${level}`))
  }
  expect(asked('Card.MsgCardUpLvReq').map((each) => each.uid)).toEqual([uid, uid, uid])
})

test('the strip lights nobody while the roster shows an idle creature', async () => {
  const lit = () => count(inside('slot0', 'light'))
  await openTab(1)
  expect(lit()).toBe(1)
  await tap('btnRoster')
  await sees('Release')
  expect(lit()).toBe(0)
  await tap(inside('elves_system_backpack_sys', 'btnBack'))
  expect(lit()).toBe(1)
})

test('"Raise" leads to the creature that was chosen, also when a gear view has opened the roster', async () => {
  await openTab(0)
  await tap('gear')
  await tap(inside('elf_equipment_sys', 'Team 2'))
  await tap(inside('elf_equipment_sys', 'slot5'))
  await tap('cell1')
  await tap(inside('elves_system_backpack_sys', 'Raise'))
  await sees(inside('face', 'Nightdrake'))
  expect(views()).toEqual(['common_uibase_sys'])
})

test('a creature that comes by itself leaves the choice in the roster to the player', async () => {
  await openTab(0)
  await tap('btnRoster')
  await tap('cell3')
  await sees(inside('detail', 'Grovestag'))
  addCreature(player, creaturesOf(player)[0]!.id, 1)
  await sees('Slots 28/100', inside('detail', 'Grovestag'))
  await drag('cell0', 'area1')
  expect(asked('CardTeam.MsgReplaceCardReq')).toHaveLength(1)
  await sees(inside('detail', 'Grovestag'))
})

test('"Raise" leads to a creature of another team, though the team on show is empty', async () => {
  await openTab(1, { prepare: (player) => changeRole(player, { trainerlv: 3 }) })
  await tap('btnRoster')
  await tap('area1')
  await tap('Team 3', { force: true })
  await sees(inside('detail', 'Tidefin'))
  await tap(inside('elves_system_backpack_sys', 'Raise'))
  await sees(inside('face', 'Tidefin'), '+1 level')
})

test('over an empty team nothing can be done to another team’s creature', async () => {
  await openTab(1, { prepare: (player) => changeRole(player, { trainerlv: 3 }) })
  await tap('Team 3')
  await sees(/No creature in this team/)
  await picture('empty team')
  await seesNo('+1 level')
  await tap('Team 1')
  await sees('+1 level')
})

test('a tab stops calling once the means to raise the creature are gone', async () => {
  const calls = () => count(inside('tab1', 'ndRed'))
  await openTab(1)
  expect(calls()).toBe(1)
  for (const id of [EXPERIENCE, ...STONES]) leave(player, id, 0)
  await until(() => !calls(), 1)
})

test('a tab calls nobody while it is locked', async () => {
  await openTab(1, { prepare: (player) => changeRole(player, { lv: 7 }) })
  await sees(inside('tab3', 'ndLock'))
  await seesNo(inside('tab3', 'ndRed'))
  changeRole(player, { lv: 40 })
  await sees(inside('tab3', 'ndRed'))
})

test.each([4, 9])('who calls in the strip shows each of %i stars on its own head', async (count) => {
  await openTab(1, { prepare: (player) => setGrowth(player, BLAZEFOX, { [Growth.STAR]: count }) })
  const [frame, stars, dot] = ['frame', 'stars', 'dot'].map(
    (mark) => nodeOf(inside(`slot${BLAZEFOX}`, mark)).worldBox,
  )
  expect(rectsOverlap(stars!, dot!)).toBe(false)
  expect(stars!.x).toBeGreaterThan(frame!.x - 4)
})

test('a tab that arrives leaves another’s touch mask up', async () => {
  await openTab(1)
  zqx.ViewMgr.showMaskBtn('guide')
  nodeOf('tab3').getComponent(elves_btn_unit)!.didClickTab()
  await sees('Star up')
  await seconds(1)
  expect(globals.SHOWMASK).toBe(true)
  zqx.ViewMgr.hideMaskBtn('guide')
  expect(globals.SHOWMASK).toBe(false)
})

test('more room than the list has prices costs the last one, and none is sold beyond the most', async () => {
  await openTab(1)
  serve([Config('configvalue')![10220]!], { content: '50' })
  serve([Config('configvalue')![10221]!], { content: '120|40|10' })
  await tap('btnRoster')
  for (const room of [110, 120]) {
    await tap('btnRoom')
    await sees('Add 10 creature slots for 50 diamonds?')
    await tap('OK')
    await sees(`Slots 27/${room}`)
  }
  await tap('btnRoom')
  await told('You’ve reached the limit')
})
