import { expect, test } from 'vitest'
import { addCreature, creaturesOf, regroup } from '../../sandbox/features/elves/roster'
import { lineupOf, membersOf, TeamType } from '../../sandbox/features/formation/teams'
import { petBag } from '../../sandbox/features/pet/pets'
import type { Player } from '../../sandbox/player'
import { tables } from '../../sandbox/tables'
import type { daoguan_setView_sys } from '../../src/view/gym/daoguan_setView_sys'
import { type Creature, TeamDraft } from '../../src/view/gym/team_draft'
import { zqx } from '../../src/zqx'
import {
  asked,
  count,
  drag,
  forget,
  inside,
  nodeOf,
  onlyAsked,
  open,
  picture,
  play,
  player,
  relogin,
  sees,
  seesNo,
  tap,
  textOf,
  told,
} from '../play'
import { enterStreet } from './gyms'

const LIST = 'CardTeam.MsgReplaceCardListReq'
const BELOW = 'Formation'

const onBench = (name: string) => inside(nodeOf('bench'), name)
const draft = () => (zqx.ViewMgr.getUIJsByName('daoguan_setView_sys') as daoguan_setView_sys).draft
const saved = () => lineupOf(player, TeamType.gym)!
const withTeamOf = (size: number) => (player: Player) =>
  regroup(player, lineupOf(player, TeamType.gym)!, membersOf(lineupOf(player)!).slice(0, size))

test('the team starts as the default one; members, formation and spots go out at the confirmation', async () => {
  await enterStreet()
  await tap('Seize')
  await tap('Gym team')
  await sees('Vera', 'No pet')
  expect(asked(LIST)).toEqual([{ teamType: 3, index: 1, uidInPos: [1, 2, 3, 4, 5, 6] }])
  await drag('slot1', BELOW)
  await drag('slot1', BELOW)
  await drag(onBench('Umbrelle'), 'slot5')
  await picture('editor')
  const [umbrelle] = draft().slots.slice(4)
  await tap('Formation')
  await tap('tab3')
  await drag('spot1', 'spot6')
  await picture('lineup')
  await tap('btnBack')
  expect([saved().formId, membersOf(saved()).length]).toEqual([1, 6])

  await tap('Confirm')
  await tap('btnBack')
  expect(membersOf(saved()).map(({ uid }) => uid)).toEqual([1, 4, 5, 6, umbrelle])
  expect(saved()).toMatchObject({ formId: 3, stand: [0, 4, 5, 6, umbrelle, 1] })
  expect(textOf('member4')).toContain('20')
  await picture('new team')
})

test('kin, a member on another slot and the last member are refused; closing sends nothing', async () => {
  await play('veteran', { prepare: withTeamOf(1) })
  await open(160)
  forget()
  await drag('slot0', BELOW)
  await told(/at least one/)
  await drag('slot0', 'slot3')
  await told('One of its kind is already on a team')
  while (!count(onBench('Blazefox'))) await tap('btnNext')
  await drag(onBench('Blazefox'), 'slot0')
  await tap('slot0')
  expect(draft().slots).toEqual([1, 0, 0, 0, 0, 0])
  await tap('ndCloseBtn')
  expect(asked(LIST)).toEqual([])
})

test('the saved team is kept if the editor opens before the client knows it', async () => {
  await play('veteran', { prepare: withTeamOf(2) })
  onlyAsked('CardTeam.MsgUpdateCardDataRsp')
  await relogin()
  await open(160)
  await tap('Confirm')
  await told(/at least one/)
  expect(membersOf(saved())).toHaveLength(2)
})

test('when an edit empties the last page of the bench, the one before is shown', async () => {
  await play('new', {
    prepare(player) {
      withTeamOf(1)(player)
      const [own] = tables.card[creaturesOf(player)[0]!.id]!.sameId!
      const stranger = Object.keys(tables.card)
        .map(Number)
        .find((id) => !tables.card[id]!.sameId?.includes(own!))!
      for (let made = 0; made < 7; made++) addCreature(player, stranger)
    },
  })
  await open(160)
  await tap('btnNext')
  await sees('2 / 2')
  await drag(inside(nodeOf('bench'), /^Lv/), 'slot3')
  expect(draft().members).toHaveLength(2)
  expect(count(inside(nodeOf('bench'), /^Lv/))).toBe(6)
})

test('the pet is chosen beside the editor, which keeps its changes', async () => {
  await play('veteran', { prepare: withTeamOf(2) })
  await open(160)
  await drag('slot0', BELOW)
  await tap('No pet')
  await sees('pet_system_sys')
  await tap('btnBack')
  regroup(player, Object.assign(saved(), { pet: petBag.of(player)[0] }))
  await sees('Pet deployed')
  expect(draft().slots).toEqual([2, 0, 0, 0, 0, 0])
})

test('a new trainer has nobody on the bench, and no pet line', async () => {
  await play('new')
  await open(160)
  await sees('All your creatures are on the team')
  await seesNo('No pet')
  await picture('new trainer')
})

const creature = (uid: number) => ({ uid }) as Creature

test.each<[string, (draft: TeamDraft) => void, number[], number[]]>([
  ['who leaves lets slots and spots close up', (it) => it.remove(creature(2)), [1, 3, 4], [3, 1, 4, 0, 0, 0]],
  ['a replacement takes the spot', (it) => it.put(creature(9), 0), [9, 2, 3, 4], [0, 3, 9, 0, 2, 4]],
  [
    'a newcomer takes the first free ones',
    (it) => it.put(creature(9), 5),
    [1, 2, 3, 4, 9],
    [9, 3, 1, 0, 2, 4],
  ],
])('%s', (_, change, slots, stand) => {
  const form = { formId: 2, stand: [0, 3, 1, 0, 2, 4] }
  const team = new TeamDraft([1, 2, 3, 4].map(creature), form)
  change(team)
  expect([team.slots.filter(Boolean), team.form.stand]).toEqual([slots, stand])
  expect(form.stand).toEqual([0, 3, 1, 0, 2, 4])
})

test.each([
  [2, [], 2],
  [0, [0, 0, 0, 0, 0, 0], 1],
])('a team with formation %i and places %j stands in the order of its slots', (formId, stand, shown) => {
  const team = new TeamDraft([4, 2, 3].map(creature), { formId, stand })
  expect(team.form).toEqual({ formId: shown, stand: [4, 2, 3, 0, 0, 0] })
})
