import { expect, it } from 'vitest'
import { Label, type Node, touches } from '#engine'
import type { elves_system_attribute_down } from '../../src/view/elves/elves_system_attribute_down'
import type { elves_system_attribute_unit } from '../../src/view/elves/elves_system_attribute_unit'
import type { elves_system_backpack_sys } from '../../src/view/elves/elves_system_backpack_sys'
import type { elves_system_sys } from '../../src/view/elves/elves_system_sys'
import { rosterCreatures } from '../../src/view/elves/roster_list'
import { refusalOfChange } from '../../src/view/elves/team_change'
import { rosterRoom } from '../../src/view/mail'
import { zqx } from '../../src/zqx'
import { frames, loaded } from '../common/world'
import { asked, opened, show, told } from '../item/world'
import { creature, fire, useCreatures } from './world'

const text = ({ node }: { node: Node }, part: string) => node.parts!.component(part, Label).string
const named = (root: Node, name: string) => root.find((node) => node.name === name)

it.each([
  ['the assist team has the creature', { uid: 7, id: 41, index: 3, replace: true }, 1001904],
  ['the assist team has one of its kind', { uid: 9, id: 42, index: 3, replace: true }, 1002191],
  ['the one to be replaced is of its kind', { uid: 9, id: 12, index: 0, replace: true }, 1002191],
  ['another team has one of its kind', { uid: 9, id: 32, index: 0, replace: true }, 1002191],
  ['there is room for one more', { uid: 9, id: 51, index: 2, replace: true }, undefined],
  ['an occupied slot can always change', { uid: 9, id: 51, index: 0, replace: true }, undefined],
  ['one of two may leave', { uid: 1, index: 10, replace: false }, undefined],
])('a change of the team when %s', (_, change, refusal) => {
  const team = [creature(1, 11), creature(2, 21)]
  useCreatures([team, [creature(3, 31)]], [], [creature(7, 41)])
  expect(refusalOfChange(change, team)).toBe(refusal)
})

it('a team keeps one creature, and grows with the level of the role', () => {
  const three = [creature(1, 11), creature(2, 21), creature(3, 31)]
  useCreatures([three])
  expect(refusalOfChange({ uid: 9, id: 51, index: 3, replace: true }, three)).toBe(1001736)
  expect(refusalOfChange({ uid: 1, index: 10, replace: false }, [three[0]])).toBe(1001735)
})

it('the screen shows the creature that is tapped, and keeps to the teams that are open', async () => {
  useCreatures([[creature(1, 11), creature(2, 21, 30), undefined, undefined, undefined, undefined], []])
  const screen = await show<elves_system_sys>('elves_system_sys', { initData: {} })
  const up = await loaded(() => named(screen.node, 'elves_system_attribute_up'))
  await loaded(() => named(screen.node, 'elves_system_cultivate_down'))
  const level = () => named(up, 'line')!.getComponent(Label)!.string
  expect(level()).toBe('lv.1')
  const slots = [0, 1, 2, 3].map((slot) => named(screen.node, `slot${slot}`)!)
  fire('detailsClickEvles', 2)
  expect(level()).toBe('lv.30')
  expect(slots.map((slot) => named(slot, 'light')!.active)).toEqual([false, true, false, false])
  expect(slots.map((slot) => named(slot, 'lock')!.active)).toEqual([false, false, false, true])

  fire('changeTeamCount', { id: 2, type: 0 })
  expect(told).toEqual(['1001451'])
  fire('pushTeam', { uid: 9, id: 51, index: 0, replace: true })
  expect(asked).toEqual([['MsgReplaceCardReq', { uid: 9, index: 1, replace: true, taruid: 1 }]])
})

it('with a roster that comes first, a tap in the roster does not go round in circles', async () => {
  useCreatures([[creature(1, 11), creature(2, 21)]])
  await show<elves_system_sys>('elves_system_sys', { initData: { open: 2 } })
  frames(2)
  expect(opened.at(-1)?.[0]).toBe('elves_system_backpack_sys')
  const { elvesFlags } = await import('../../src/view/elves/events')
  elvesFlags.isClickBackpack = true
  expect(() => fire('selectModel', { uid: 1, bol: true })).not.toThrow()
})

it('the roster is sorted by quality or level, and by species', () => {
  useCreatures([[creature(1, 11)]], [creature(2, 21, 9), creature(3, 31), creature(4, 32), creature(5, 31)])
  expect(rosterCreatures(0).map(({ uid }) => uid)).toEqual([4, 3, 5, 2])
  expect(rosterCreatures(1).map(({ uid }) => uid)).toEqual([2, 4, 3, 5])
})

it('the roster has room for 100, and for more as it is bought', () => {
  const { bagInfo } = useCreatures([[creature(1, 11)]], [creature(2, 21)])
  expect(rosterRoom()).toEqual({ held: 1, room: 100 })
  bagInfo.buygridcount.push({ type: 2, count: 9 }, { type: 1, count: 5 })
  expect(rosterRoom()).toEqual({ held: 1, room: 150 })
})

it('the roster turns its pages; creatures are carried into the team and back', async () => {
  const others = Array.from({ length: 17 }, (_, i) => creature(10 + i, 51))
  useCreatures([[creature(1, 11), creature(2, 21)]], others)
  const roster = await show<elves_system_backpack_sys>('elves_system_backpack_sys', { teamNum: 0 })
  const pushed: object[] = []
  zqx.NewStore.addStateLister((change) => pushed.push(change), 'pushTeam')
  const part = (name: string) => named(roster.node, name)!
  const page = () => [0, 1, 2, 3, 4, 5, 6, 7].filter((at) => part(`cell${at}`).active).length
  const arrows = () => [part('btnLeft').active, part('btnRight').active]
  expect([page(), ...arrows()]).toEqual([8, false, true])
  roster.clickRight()
  roster.clickRight()
  expect([page(), ...arrows()]).toEqual([1, true, false])

  const middle = (name: string) => {
    const { x, y, width, height } = part(name).worldBox
    return [x + width / 2, y + height / 2] as const
  }
  const carry = (from: string, to: string) => {
    touches.press(...middle(from))
    touches.move(...middle(to))
    frames(1)
    touches.lift(...middle(to))
    frames(1)
  }
  carry('cell0', 'area3')
  carry('area1', 'cell0')
  expect(pushed).toEqual([
    { uid: 26, index: 3, replace: true, id: 51 },
    { uid: 2, index: 10, replace: false },
  ])
})

it('a nature is told once, and the trait as strong as the stars make it', async () => {
  const stars = [
    { type: 1, value: 1 },
    { type: 3, value: 1 },
  ]
  useCreatures([[creature(1, 11), creature(2, 21, 1, { character: 2, cultureAttr: stars })]])
  const panel = await show<elves_system_attribute_down>('elves_system_attribute_down', 1)
  const notes = () => [text(panel, 'txtNatureDes'), text(panel, 'txtTraitDes')]
  expect(notes()).toEqual(['even', 'weak'])
  panel.setData(2)
  expect(notes()).toEqual(['up\ndown', 'strong'])
})

it.each([
  ['plain', 0, { cfg: { type: 1, value: 7 } }, ['7', '']],
  [
    'with what a step makes of it',
    0,
    { cfg: { type: 1, value: 7 }, basicProperties: true, cardData: 9 },
    ['7', '9'],
  ],
  ['intimacy', 0, { cfg: { type: 1 }, intimacy: true, qmdLv: 3, cardData: 20 }, ['60', '80']],
  ['intimacy in percent', 3, { cfg: { type: 4 }, intimacy: true, qmdLv: 3, cardData: 50 }, ['1.5%', '2%']],
])('a stat row: %s', async (_, position, row, shown) => {
  useCreatures([])
  const cell = await show<elves_system_attribute_unit>('elves_system_attribute_unit', position, row)
  expect([text(cell, 'value'), text(cell, 'next')]).toEqual(shown)
})
