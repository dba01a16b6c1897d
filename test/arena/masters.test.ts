import { expect, test, vi } from 'vitest'
import { placesOf } from '../../sandbox/features/arena/masters'
import { KINDS } from '../../sandbox/features/elves/kinds'
import { card } from '../../sandbox/features/elves/species'
import { getTeamFunc } from '../../src/mgrs/code_base/creatures'
import { deployed } from '../../src/view/formation'
import { win } from '../adventure/fights'
import {
  answer,
  asked,
  cell,
  count,
  drag,
  entries,
  heard,
  inside,
  nodeOf,
  onlyAsked,
  picture,
  play,
  player,
  reconnect,
  rows,
  scrollTo,
  seconds,
  sees,
  seesNo,
  slow,
  spoil,
  tap,
  tapOutside,
  textOf,
  told,
  until,
} from '../play'

const SERIES = 'arena_challengeMaster_sys'
const slot = (at: number) => inside('ndSlots', `slot${at}`)
const speciesIn = (series: number) => getTeamFunc(7, series - 1)?.flatMap((member) => member?.id ?? [])

async function openMasters() {
  await play('veteran')
  await tap('Arena')
  await tap('Masters')
}

async function challenge(place: number) {
  await scrollTo(cell('ranking', place - 1))
  await tap(inside(cell('ranking', place - 1), 'Challenge'))
}

test('the masters boast until the list is scrolled, and the own places are listed', async () => {
  await openMasters()
  expect(entries('masters')).toBe(18)
  await until(/^Nobody beats my/)
  expect(count('ndTalk')).toBe(1)
  await picture('masters')
  await drag('Stone Master', { x: 0, y: 60 })
  for (const _ of [1, 2, 3, 4, 5]) {
    expect(count('ndTalk')).toBe(0)
    await seconds(1)
  }
  await tap('My ranks')
  await sees(inside(cell('ranks', 0), 'Rank 7'), inside(cell('ranks', 1), 'Unranked'))
  await picture('own ranks')
})

test('each of the eighteen series has creatures that may fight in it', () => {
  const kinds = new Set(Object.values(card).flatMap(({ attribute }) => attribute))
  expect([...kinds].sort((a, b) => Number(a) - Number(b))).toEqual(KINDS.map((_, at) => at + 1))
})

test('a series takes creatures of its element, one of a family, and a win takes the place', async () => {
  await openMasters()
  await tap('Water Master')
  await tap(inside(SERIES, 'btnNext'))
  await sees('Challenge: Leaf Master')
  await challenge(1)
  await told('Deploy a team for this series first')

  await tap('Deploy')
  await tap('Confirm')
  await told('Put a creature on a slot first')
  await drag('seat0', slot(4))
  const shakes = vi.spyOn(nodeOf('seat3'), 'runAction')
  await drag(inside('seat3', 'Sproutle'), slot(0))
  await told('One of its kind is already on a team')
  expect(shakes).toHaveBeenCalledOnce()
  await drag(inside('bench', 'Grovestag'), slot(3))
  await picture('leaf team')
  await tap('Confirm')
  expect(speciesIn(3)).toEqual([1033, 1091])
  await picture('series')

  await challenge(10)
  await win()
  expect(asked('ZuvoArena.MsgBattleMasterReq')).toEqual([{ pos: 10, series: 3 }])
  expect([placesOf(player)[3], textOf(inside(cell('ranking', 9), 'name'))]).toEqual([10, 'Vera'])
  await challenge(10)
  await told('You can’t challenge yourself')

  await tap('Deploy')
  await drag(slot(0), 'seat3')
  await tap('Confirm')
  expect(speciesIn(3)).toEqual([1091])
  await tap('Rewards')
  expect(entries('prizes')).toBe(10)
  await picture('rewards')
  await tapOutside()
  for (const _ of [1, 2]) await tap(inside(SERIES, 'btnPrevious'))
  await sees('Challenge: Fire Master')
  await seesNo(inside(SERIES, 'btnPrevious'))
})

/** The veteran looks at the second series, with a team for it. */
async function openWater() {
  await openMasters()
  await tap('Water Master')
  await tap('Deploy')
  await drag('seat0', slot(0))
  await tap('Confirm')
}

test('a series team fights though its first place is empty', async () => {
  await openWater()
  const { team } = heard('CardTeam.MsgUpdateOneCardDataRsp').at(-1)!
  const nobody = { ...team!.info[0]!, uid: 0 }
  player.send('CardTeam.MsgUpdateOneCardDataRsp', { team: { ...team!, info: [nobody, ...team!.info] } })
  await challenge(10)
  expect(asked('ZuvoArena.MsgBattleMasterReq')).toHaveLength(1)
})

test('a place that was won is shown, also where the world tells so only when it is asked', async () => {
  await openWater()
  onlyAsked('ZuvoArena.MsgGetMasterSeriesDataRsp')
  await challenge(10)
  await win()
  await sees(inside(cell('ranking', 9), 'Vera'))
})

test('no ranking stands under the title of another series, however late its answer', async () => {
  await openWater()
  const names = () => rows('ranking').map(([, name]) => name)
  const water = names()
  spoil('ZuvoArena.MsgGetMasterSeriesDataReq', 'late')
  await tap(inside(SERIES, 'btnNext'))
  await sees('Challenge: Leaf Master')
  await seesNo('ranking')
  await tap(inside(SERIES, 'btnPrevious'))
  await answer()
  await sees('Challenge: Water Master', 'ranking')
  expect(names()).toEqual(water)
})

test.each([0, 1])('a ranking that is refused after %i seconds leaves no other to challenge', async (late) => {
  await openWater()
  slow(late)
  spoil('ZuvoArena.MsgGetMasterSeriesDataReq', 'refused')
  await tap(inside(SERIES, 'btnNext'))
  await seconds(2)
  await sees('Challenge: Leaf Master', 'ranking')
  expect(entries('ranking')).toBe(0)
  await tap(inside(SERIES, 'btnPrevious'))
  await sees(cell('ranking', 0))
})

test('a series team whose answer is lost is shown after the reconnection', async () => {
  await openMasters()
  await tap('Water Master')
  await sees(inside(SERIES, 'Power 0'))
  await tap('Deploy')
  await drag('seat0', slot(0))
  spoil('CardTeam.MsgReplaceCardListReq', 'unanswered')
  await tap('Confirm')
  await reconnect()
  await seesNo(inside(SERIES, 'Power 0'))
  expect(speciesIn(2)).toHaveLength(1)
})

test.each([
  ['replaces the one on its slot', [1, 2], 0, [9, 2]],
  ['goes to the end from an empty slot', [1, 2], 4, [1, 2, 9]],
  ['goes to the end from between the slots', [1, 2], -1, [1, 2, 9]],
  ['is no seventh', [1, 2, 3, 4, 5, 6], -1, [1, 2, 3, 4, 5, 6]],
])('a newcomer %s', (_, list, at, after) => {
  expect(deployed(list, 9, at)).toEqual(after)
})
