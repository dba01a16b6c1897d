import { expect, test } from 'vitest'
import { regroup } from '../../sandbox/features/elves/roster'
import { manualOf } from '../../sandbox/features/formation/formations'
import { lineupOf, membersOf, TeamType } from '../../sandbox/features/formation/teams'
import { give } from '../../sandbox/features/item/goods'
import { getTeamFollowFunc } from '../../src/mgrs/code_base/creatures'
import { Config } from '../../src/tables'
import { FormationEditor } from '../../src/view/formation'
import { FormationSpot } from '../../src/view/formation/formation_spot'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  count,
  drag,
  forget,
  inClient,
  inside,
  lift,
  moveTo,
  nodeOf,
  open,
  picture,
  play,
  player,
  press,
  reconnect,
  relogin,
  seconds,
  sees,
  seesNo,
  slow,
  spoil,
  tap,
  told,
} from '../play'
import { serve } from '../served'

const SPOTS = [1, 2, 3, 4, 5, 6]
const standing = () =>
  SPOTS.map((pos) => nodeOf(`spot${pos}`).getComponent(FormationSpot)!.creature?.uid ?? 0)
const hidden = () =>
  SPOTS.filter((pos) => nodeOf(`spot${pos}`).find(({ name }) => name === 'figure')!.opacity < 255)
const formations = () => [0, 1].map((team) => getTeamFollowFunc(1, team)?.formId)
const dots = () =>
  [1, 2, 3, 4, 5, 6, 7].filter((formId) => count(inside(nodeOf(`tab${formId}`), 'ndDot')) > 0)

test('each team has its own formation and spots, and one is the default team', async () => {
  await play('veteran')
  await tap('Formation')
  await sees('Daystar effects', 'Lv.3', 'Default team')
  await picture('first team')
  await tap('Team 3')
  await told('Unlocks at trainer rank 3')
  await tap('Team 2')
  await tap('tab3')
  await sees('Bulwark effects', 'Speed: -3%', 'Damage +5%', 'Damage -5%')
  expect(formations()).toEqual([1, 3])

  await press('spot1')
  await moveTo('spot5', 1.5)
  expect([hidden(), nodeOf('drag').child('ghost')?.opacity]).toEqual([[1], 255])
  await lift()
  await seconds(0.6)
  await drag('spot2', 'spot3')
  await seconds(0.6)
  expect(standing()).toEqual([0, 9, 8, 0, 7, 0])
  expect(hidden()).toEqual([])

  await tap('Set as default')
  await sees('Default team', 'ndDefault1')
  await picture('second team')
  await relogin()
  await tap('Formation')
  await sees('Bulwark effects')
  expect(standing()).toEqual([0, 9, 8, 0, 7, 0])
})

test('the answer to a change of formation is for the team that asked', async () => {
  await play('veteran')
  await open(92)
  spoil('CardTeam.MsgChangeFormationReq', 'unanswered')
  await tap('tab4')
  await tap('Team 2')
  player.send('CardTeam.MsgChangeFormationRsp', { result: true, formId: 4, info: [1, 0] })
  await seconds(0.5)
  expect(formations()).toEqual([4, 1])
  await sees('Daystar effects')
})

test('on a slow line the last of several formations counts, for the team that it was chosen for', async () => {
  await play('veteran')
  await open(92)
  slow(5)
  for (const tab of ['tab3', 'tab4', 'tab4']) await tap(tab)
  await tap('Team 2')
  await tap('tab6')
  await told('Not so fast')
  await seconds(6)
  expect([asked('CardTeam.MsgChangeFormationReq').length, ...formations()]).toEqual([2, 4, 1])
})

test('who takes a formation back before its answer keeps the one before', async () => {
  await play('veteran')
  await open(92)
  slow(2)
  await tap('tab3')
  await tap('tab1')
  await seconds(5)
  expect(formations()).toEqual([1, 1])
})

test.each(['refused', 'unanswered'] as const)(
  'a move that is %s leaves nobody hidden or locked',
  async (mishap) => {
    await play('veteran')
    await open(92)
    await drag('spot1', { x: 100, y: 0 })
    spoil('CardTeam.MsgChangeFormPosReq', mishap)
    await drag('spot1', 'spot2')
    if (mishap === 'unanswered') {
      await drag('spot3', 'spot4')
      await reconnect()
    }
    await seconds(0.6)
    expect(asked('CardTeam.MsgChangeFormPosReq')).toEqual([{ index: 1, pos: 2, uid: 1 }])
    expect(hidden()).toEqual([])
    await drag('spot3', 'spot6')
    expect(standing().slice(2)).toEqual([6, 4, 5, 3])
  },
)

test('the second touch on "Level up" spends no manual in the window that it opens; there they go one after the other', async () => {
  await play('veteran')
  await open(92)
  await tap('Level up', { times: 2, apart: 0.7 })
  expect(asked('CardTeam.MsgUpgradeFormReq')).toEqual([])
  await tap('Daystar manual', { times: 3, apart: 0.4 })
  expect(asked('CardTeam.MsgUpgradeFormReq')).toHaveLength(3)
})

test('a formation rises by the item and by the button, for every team', async () => {
  await play('veteran')
  await sees('spBZ_HD')
  await open(92)
  expect(dots()).toEqual([1, 3])
  await tap('Level up')
  await sees('Level 3', '100 / 300', 'X 6')
  await seesNo('btnLeft')
  await picture('level up')
  await tap('Daystar manual')
  await sees('150 / 300', 'X 5')
  await tap('btnUp', { times: 2 })
  await sees('Level 4', '0 / 400', 'X 2')
  expect(asked('CardTeam.MsgUpgradeFormReq')).toEqual([{ formId: 1, count: 1 }, { formId: 1 }])
  expect(
    zqx.NewStore.getData('teamInfo')
      .list?.slice(0, 2)
      .map(({ formInfo }) => formInfo[0]),
  ).toEqual([4, 4])

  for (const _ of [2, 3]) await tap('btnRight')
  await tap('btnUp')
  await sees('Level 2', 'txtNoItem')
  await tap('btnUp')
  await told('You have no manuals for this formation')

  forget()
  spoil('CardTeam.MsgGetFormationInfoReq', 'late')
  await tap('btnRight')
  await answer()
  for (const _ of [5, 6, 7]) await tap('btnRight')
  await sees('Level 15', '0 / 0')
  await seesNo('btnRight')
  await tap('btnUp')
  await told('This formation is at max level')
  expect(asked('CardTeam.MsgUpgradeFormReq')).toEqual([])
  await tap('ndCloseBtn')
  await sees('Daystar effects', 'Lv.4')
  expect(dots()).toEqual([])
  await tap('btnBack')
  await seesNo('spBZ_HD')
})

test('a formation may leave a spot without effects', async () => {
  await play('veteran')
  for (const row of Object.values(Config('embattle')!))
    serve([row], { attribute: row.attribute!.with(1, 0 as never) })
  await open(92)
  await sees('Daystar effects')
  expect(zqx.CodeBase.getUpLevelFunc(standing()[1]!, 0, 0)).toBeGreaterThan(0)
  await tap('Level up')
  await sees('Level up formation')
})

test('manuals that come light the point of the button that leads to them', async () => {
  await play('veteran', { usual: true })
  await seesNo('spBZ_HD')
  give(player, manualOf(1), 20)
  await sees('spBZ_HD')
})

test('a level whose answer is lost is paid once, and shown after the reconnect', async () => {
  await play('veteran')
  await open(92)
  await tap('Level up')
  spoil('CardTeam.MsgUpgradeFormReq', 'unanswered')
  await tap('Daystar manual')
  await reconnect()
  await sees('150 / 300', 'X 5')
  await tap('Daystar manual')
  await sees('200 / 300', 'X 4')
})

test('a default team whose answer is lost is the one after the reconnect', async () => {
  await play('veteran')
  await open(92)
  await tap('Team 2')
  spoil('CardTeam.MsgSetDefaultTeamReq', 'unanswered')
  await tap('Set as default')
  await reconnect()
  await sees('Default team', 'ndDefault1')
})

test('an empty team shows the first formation and can’t be the default one', async () => {
  await play('veteran', {
    prepare: (trainer) => regroup(trainer, lineupOf(trainer, TeamType.battle, 2)!, []),
  })
  await open(92)
  await tap('Team 2')
  await sees('No creatures on this team yet', 'Daystar effects')
  await tap('Set as default')
  await told('That team isn’t set up yet')
  expect(asked('CardTeam.MsgSetDefaultTeamReq')).toEqual([])
})

test('a team of which the server has not told takes a formation, also the one that is lit', async () => {
  await play('veteran')
  await open(92)
  await tap('Team 2')
  const { list = [] } = zqx.NewStore.getData('teamInfo')
  player.send('CardTeam.MsgUpdateCardDataRsp', { list: list.filter(({ index }) => index !== 2) as never })
  await sees('No creatures on this team yet')
  for (const [tab, formId, effects] of [
    ['tab1', 1, 'Daystar effects'],
    ['tab3', 3, 'Bulwark effects'],
  ] as const) {
    spoil('CardTeam.MsgChangeFormationReq', 'unanswered')
    await tap(tab)
    player.send('CardTeam.MsgChangeFormationRsp', { result: true, formId, info: [1, 0] })
    await sees(effects)
    expect(formations()[1]).toBe(formId)
  }
  expect(asked('CardTeam.MsgChangeFormationReq').map(({ formId }) => formId)).toEqual([1, 3])
})

test('a mode’s team closes up, and those who stay keep their spots', async () => {
  await play('veteran')
  const gym = lineupOf(player, TeamType.gym)!
  const [a, b, c, d] = membersOf(lineupOf(player)!)
  regroup(player, gym, [a, b, c])
  regroup(player, gym, [c, undefined, d, a])
  await open(92)
  const team = zqx.NewStore.getData('teamInfo').list?.find(({ teamType }) => teamType === TeamType.gym)
  expect(team?.info.map((member) => member?.uid ?? 0)).toEqual([3, 4, 1, 0, 0, 0])
  expect(team?.form?.stand).toEqual([1, 4, 3, 0, 0, 0])
  expect(standing()).toEqual([1, 2, 3, 4, 5, 6])
})

test('the editor names a mode’s team in its requests', async () => {
  await play('veteran')
  regroup(player, lineupOf(player, TeamType.zodiac)!, membersOf(lineupOf(player, TeamType.battle, 2)!))
  await open(175, { teamType: TeamType.zodiac })
  await tap('tab6')
  await drag('spot1', 'spot2')
  await sees('Crescent effects')
  expect([standing(), formations()]).toEqual([
    [8, 7, 9, 0, 0, 0],
    [1, 1],
  ])
  await picture('a mode’s team')
})

test('the editor changes a draft in place', async () => {
  await play('veteran')
  await open(92)
  const editor = nodeOf('editor').getComponent(FormationEditor)!
  const draft = { formId: 2, stand: [1, 2] }
  await inClient(() => editor.edit({ draft }))
  forget()
  await drag('spot1', 'spot6')
  await tap('tab5')
  await sees('Wings effects')
  expect(draft).toEqual({ formId: 5, stand: [0, 2, 0, 0, 0, 1] })
  expect([...asked('CardTeam.MsgChangeFormPosReq'), ...asked('CardTeam.MsgChangeFormationReq')]).toEqual([])
})
