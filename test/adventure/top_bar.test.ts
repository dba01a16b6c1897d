import { beforeEach, expect, test } from 'vitest'
import { ProgressBar } from '#engine'
import { changeRole } from '../../sandbox/features/role/role'
import type { Events } from '../../src/newStore'
import { common_maptop_unit } from '../../src/view/common/common_maptop_unit'
import { count, nodeOf, play, player, seconds, show, shown, tap, textOf, told } from '../play'

const LAND = {
  pos: 1,
  passId: 1,
  sceneId: 1,
  bornPoint: 1,
  action: 0,
  actionBuyCount: 0,
  keyNum: 0,
  seckillCard: 0,
  isFinished: false,
}

let bar: common_maptop_unit

function hear<Name extends keyof Events>(name: Name) {
  const heard: Events[Name][] = []
  bar.addStateLister((data) => void heard.push(data), name)
  return heard
}

const health = (slots: number) =>
  Array.from({ length: slots }, (_, slot) => {
    const fill = nodeOf(`member${slot}`).find(({ name }) => name === 'bar')!
    return fill.getComponent(ProgressBar)!.progress
  })

async function enterLand(...teams: number[][]) {
  const team = teams.map((curHp) => ({ curHp }))
  const curLandInfo = { ...LAND, team }
  player.send('Adventureland.MsgCurLandInfoRsp', { curLandInfo })
  await seconds(0.2)
  bar._isLand = true
}

beforeEach(async () => {
  await play('veteran', { offCamera: true })
  await show('common_maptop_unit')
  bar = shown(common_maptop_unit)
})

test('who has never chosen a default team goes with the first', async () => {
  await play('veteran', { offCamera: true, prepare: (player) => changeRole(player, { defaultteam: 0 }) })
  await show('common_maptop_unit')
  expect(shown(common_maptop_unit)._curTeamIndex).toBe(1)
})

test('a choice puts the team first and folds the numbers; a team without members is refused', async () => {
  const teams = hear('map_team_update')
  await tap('btnFold')
  await tap('number1')
  expect([textOf('number0'), count('number1')]).toEqual(['Team 2', 0])
  await tap('btnFold')
  await tap('number2')
  await told('That team isn’t set up yet')
  expect(teams).toEqual([2])
})

test('in a gym the health goes by position, and the team can’t be changed', async () => {
  bar.setHp([5000, 0])
  await tap('number0')
  expect([health(3), count('btnFold'), count('number1'), count('Fainted')]).toEqual([[0.5, 0, 1], 0, 0, 0])
})

test('on an island a team is down only when every member is known to be', () => {
  const [down, redraws] = [hear('map_team_isAllDie'), hear('map_teamHp_update')]
  const blood = bar.firstTeam!.teamList.map((member) => ({ uid: member!.uid, blood: 0 }))
  for (const list of [[], blood.slice(1), blood]) bar.setTeamHp(list)
  expect([down, redraws, count('Fainted')]).toEqual([[false, false, true], [], 6])
})

test('in the secret land the health goes by the formation', async () => {
  const { stand = [], teamList } = bar.firstTeam!
  stand.reverse()
  await enterLand(stand.map((uid) => (uid === teamList[0]!.uid ? 2500 : 10000)))
  bar._setLandHp()
  expect(health(2)).toEqual([0.25, 1])
})

test.each([
  ['has fallen', [[0, 0], []], true, 2],
  ['has fallen, but by no plot', [[0, 0], []], false, 1],
  ['has one left', [[0, 1], []], true, 1],
  ['and the next have fallen', [[0], [0]], true, 1],
])('when the first team %s', async (_, teams, changed, fighting) => {
  await enterLand(...teams)
  bar._setLandHp(changed)
  expect(bar._curTeamIndex).toBe(fighting)
})
