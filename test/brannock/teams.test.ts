import { expect, test } from 'vitest'
import { standingOf } from '../../sandbox/features/brannock/season'
import { addCreature, creaturesOf } from '../../sandbox/features/elves/roster'
import { membersOf } from '../../sandbox/features/formation/teams'
import { petBag } from '../../sandbox/features/pet/pets'
import { candidates } from '../../src/view/formation'
import { zqx } from '../../src/zqx'
import {
  asked,
  drag,
  inside,
  lift,
  moveTo,
  picture,
  player,
  press,
  reconnect,
  seconds,
  sees,
  spoil,
  tap,
  textOf,
  texts,
  told,
  until,
} from '../play'
import { openTrial, trialTeam } from './trial'

const REPLACE = 'CardTeam.MsgReplaceCardReq'
const EDITOR = 'brannockTrial_team_sys'

const inTeam = (team: number, part: string) => inside(inside(EDITOR, `team${team - 1}`), part)
const slot = (team: number, place: number) => inTeam(team, `slot${place - 1}`)
const uids = (team: number) => membersOf(trialTeam(player, team)).map(({ uid }) => uid)

/** Turns to a creature's page of the bench, and names its card. */
async function seatOf(uid: number) {
  const { getMainTeamFunc } = zqx.DataMgr.getDataInst('Spirit')
  const at = candidates('quality', (each) => !getMainTeamFunc(each.uid)).findIndex((each) => each.uid === uid)
  const page = () => Number.parseInt(textOf('txtPage'), 10) - 1
  while (page() !== Math.floor(at / 6)) await tap(page() < Math.floor(at / 6) ? 'btnNext' : 'btnPrevious')
  return `seat${at % 6}`
}

test('the third team is filled, changed and thinned by dragging, and the power follows', async () => {
  await openTrial()
  const [first = 0, second = 0, third = 0] = creaturesOf(player).map(({ uid }) => uid)
  await tap('team2')
  await sees('Third team')
  await picture('two teams')
  await drag(await seatOf(first), slot(3, 1))
  await until(() => uids(3).length === 1)
  await drag(slot(3, 1), 'bench')
  await told('A team needs at least one creature')
  await drag(await seatOf(second), slot(3, 2))
  await drag(await seatOf(third), slot(3, 1))
  await until(() => uids(3)[0] === third)
  await drag(slot(3, 1), slot(1, 6))
  await drag(await seatOf(first), inTeam(3, 'txtTeam'))
  expect(uids(3)).toEqual([third, second])
  await picture('three teams')
  await drag(slot(3, 1), 'bench')
  await until(() => uids(3).length === 1)
  expect(asked(REPLACE)).toMatchObject([
    { teamType: 2, index: 3, uid: first, replace: true, pos: 1 },
    { uid: second, pos: 2 },
    { uid: third, taruid: first },
    { index: 3, uid: third, replace: false },
  ])
  await sees(inTeam(3, `Power: ${creaturesOf(player)[1]!.power}`))
  await tap(inside(EDITOR, 'btnBack'))
  await sees(inside('own', new RegExp(`Power: ${standingOf(player).self.power}$`)))
})

test('news of a pet leave a creature in the hand that carries it', async () => {
  await openTrial()
  await tap('team2')
  await sees('Third team')
  const { uid } = creaturesOf(player)[0]!
  await press(await seatOf(uid))
  await moveTo(slot(3, 1))
  petBag.changed(player, petBag.of(player)[0]!)
  await seconds(0.3)
  await lift()
  await until(() => uids(3)[0] === uid)
})

test('a family serves once in all three teams', async () => {
  let twin = 0
  await openTrial((player) => {
    twin = addCreature(player, membersOf(trialTeam(player, 1))[0]!.id, 60).uid
  })
  await tap('team0')
  await sees('Third team')
  await drag(await seatOf(twin), slot(3, 1))
  await told(zqx.CodeBase.getI18nValue(1002191))
  expect(asked(REPLACE)).toEqual([])
})

test.each([
  ['Pet', 'pet_system_sys'],
  ['Formation', 'editor'],
])('a team’s door "%s" leaves the trial open beneath', async (door, part) => {
  await openTrial()
  await tap('team1')
  await tap(inTeam(2, door))
  await sees(part)
  await picture(door)
  await tap('btnBack')
  await tap(inside(EDITOR, 'btnBack'))
  await sees('Find a match')
})

test('a change whose answer is lost is shown after the reconnection', async () => {
  await openTrial()
  const { uid, power } = creaturesOf(player)[0]!
  await tap('team2')
  await sees('Third team')
  const seat = await seatOf(uid)
  const before = texts(seat)
  spoil(REPLACE, 'unanswered')
  await drag(seat, slot(3, 1))
  await reconnect()
  await sees(inTeam(3, `Power: ${power}`))
  expect(texts(seat)).not.toEqual(before)
})
