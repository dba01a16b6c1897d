import { beforeEach, expect, test } from 'vitest'
import { blank } from '../../sandbox/blank'
import { strangerProfile } from '../../sandbox/features/friend/stranger_profile'
import { equipmentId } from '../../sandbox/features/gear/equipment_kinds'
import { strollers } from '../../sandbox/features/map/strollers'
import { roleOf } from '../../sandbox/features/role/role'
import { tables } from '../../sandbox/tables'
import type { BaseType } from '../../src/protocol'
import { Growth } from '../../src/rules/growth'
import { tapButton } from '../activity/events'
import {
  cell,
  entries,
  heard,
  inClient,
  inside,
  nodeOf,
  picture,
  play,
  player,
  rows,
  scrollTo,
  sees,
  seesNo,
  show,
  tap,
  texts,
} from '../play'

const DETAILS = 'check_information_elves_details_pop'
const best = strollers.toSorted((a, b) => b.lv - a.lv)[0]!
const nameOf = (id: number) => tables.item[id]!.name.en

const grown = (creature: BaseType.CardInfo, values: Record<number, number>) => ({
  ...creature,
  cultureAttr: creature.cultureAttr.map((entry) => ({ ...entry, value: values[entry.type] ?? entry.value })),
})

beforeEach(() => play('veteran'))

test('the best stranger is looked at from the rankings: teams, pets, and a creature with its three pages', async () => {
  await tapButton('Rankings')
  await tap('Level')
  await tap(best.look.name)
  await sees('Add friend')
  await picture('a profile')
  const [profile] = heard('OtherPeople.MsgOtherPeopleDataRsp')
  const leader = profile!.group[0]!.info[0]!
  await tap('Team 3')
  expect(entries('team')).toBe(profile!.group[2]!.info.length)
  await tap('Pets')
  await sees('Aptitude')
  await picture('pets')
  await tap('tabPerson')

  await tap(cell('team', 0))
  await sees(inside('stat0', String(leader.attrList[0]!.value)), inside('stat9', 'Lv.1'))
  await picture('attributes')
  await tap('subTab1')
  await tap(cell('skills', 0))
  await sees(inside(cell('skills', 0), 'txtDes'), inside(cell('skills', 0), 'ndTick'))
  await picture('skills')
  await tap('heading2')
  await picture('traits')
  await tap('heading3')
  await sees(inside(cell('giantSkills', 0), 'txtDes'))
  await picture('a giant skill')
  await tap('Held items')
  const golden = profile!.carryList.find(({ uid }) => uid === leader.supercarry[1])!
  await sees(inside('supercarry1', nameOf(golden.id)))
  await picture('held items')
})

test('a player’s profile has what the player wears, down to the gear of a creature', async () => {
  const { roleId } = roleOf(player)
  await inClient((zqx, roleId) => zqx.CodeBase.reqRoleInfo(roleId), roleId)
  await tap('Team 2')
  const { equip, equiplv, cardequip } = heard('OtherPeople.MsgOtherPeopleDataRsp')[0]!
  expect(equip).toHaveLength(6)
  await sees(inside('gear1', String(equiplv[0])))
  await tap(cell('team', 0))
  await sees(inside('gear', `${tables.cardequipment[cardequip[0]!.list[0]!.id]!.grade} pts`))
})

test('an empty place of a team is nobody to look at', async () => {
  const nobody = { uid: 0, id: 0, count: 0, power: 0, clCount: 0, character: 0, sex: 0 }
  player.send('OtherPeople.MsgOtherPeopleDataRsp', {
    ...blank('OtherPeople.MsgOtherPeopleDataRsp'),
    group: [{ teamType: 1, index: 1, info: [nobody], power: 0 }],
  })
  await sees('Nobody is on this team yet')
  expect(entries('team')).toBe(0)
})

test.each([
  ['its own gear, not the first of the list', true, 1],
  ['no gear while it is in no team', false, 0],
])('a creature shows %s', async (_, enter, shown) => {
  const [first, own] = [equipmentId(1, 1), equipmentId(1, 5)].map((id) => ({
    id,
    count: 1,
    equipdata: [],
    cultureAttr: [],
  }))
  const cfg = { ...best.team[1]!, enter }
  const equip = [
    { uid: cfg.uid + 1, list: [first!] },
    { uid: cfg.uid, list: [own!] },
  ]
  await show(DETAILS, { cfg, equip })
  expect(texts('gear')).toEqual([`${tables.cardequipment[own!.id]!.grade} pts`].slice(0, shown))
})

test('a skill is locked until its level, and stays unfolded when its line is drawn again', async () => {
  const cfg = grown(best.team[0]!, { [Growth.LEVEL]: 1, [Growth.EVOLUTION]: 2 })
  await show(DETAILS, { cfg })
  await sees(/\+2$/)
  await tap('subTab1')
  const locked = cell('skills', entries('skills') - 1)
  await tap(cell('skills', 0))
  const open = nodeOf(cell('skills', 0)).height
  await scrollTo(locked)
  await sees(inside(locked, /^Unlocks at level/), inside(locked, 'ndLock'))
  await seesNo(inside(locked, 'ndBox'))
  await scrollTo(cell('skills', 0))
  expect(rows('skills')[0]).toContain('Unlocked')
  expect(nodeOf(cell('skills', 0)).height).toBe(open)
  await tap(cell('skills', 0))
  expect(nodeOf(cell('skills', 0)).height).toBeLessThan(open)
  await tap('heading3')
  await sees('No skill book equipped')
})

test('carried items stand in their places, and one that the profile lacks leaves its place empty', async () => {
  const { carryList = [] } = strangerProfile(best)
  const [first, second] = carryList as [BaseType.BagData, BaseType.BagData]
  const cfg = { ...best.team[0]!, carryitem: [first.uid!, 0, 99_999, second.uid!], supercarry: [] }
  await show(DETAILS, { cfg, other: carryList })
  await tap('Held items')
  expect([0, 1, 2, 3].map((at) => texts(`carryitem${at}`))).toEqual([
    [nameOf(first.id)],
    [],
    [],
    [nameOf(second.id)],
  ])
})
