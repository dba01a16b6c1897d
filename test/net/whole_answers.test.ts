import { afterEach, expect, it, vi } from 'vitest'
import { Node, stage } from '#engine'
import { BaseComponent } from '../../src/core/component/base_component'
import { globals } from '../../src/global'
import type { Request } from '../../src/newStore'
import { answersTo, entryOf, type MapEntry, Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { end, Line, play, start } from '../login/world'

afterEach(() => {
  stage.scene.clear()
  end()
  vi.restoreAllMocks()
})

const fullNames = () =>
  new Map(
    Object.entries(Proto_MAP).flatMap(([pack, entries]) =>
      Object.entries(entries as Record<string, MapEntry>).map(([name, { id }]) => [id, `${pack}.${name}`]),
    ),
  )

it('every answer to what a login asks is known by name', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  start()
  play()
  const sent = vi.spyOn(zqx.Net, 'requestList')
  zqx.LoginMgr.requestAllData()
  const requests: Request[] = [...sent.mock.calls[0]![0], ...globals.ActProtoDatas]
  const names = fullNames()
  const strange = requests.filter(([{ id, back }, asked]) => {
    const answer = entryOf(answersTo(names.get(id)!, asked)[0]!)
    return !answer?.DataKey || (back && back !== answer.id)
  })
  expect(requests.length).toBeGreaterThan(90)
  expect(
    strange.map(([{ id }]) => names.get(id)),
    'Their answers need a DataKey, and an `answer` in the schema if they are named otherwise',
  ).toEqual([])
})

it('a screen hears what the login brings anew, also when the served map names no answers', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  start()
  for (const entries of Object.values(Proto_MAP))
    for (const entry of Object.values(entries as Record<string, MapEntry>)) delete entry.back
  play()
  zqx.LoginMgr.requestAllData()
  const draw = vi.fn()
  class Letters extends BaseComponent {
    override initWidget(): void {
      this.follow(draw, 'MsgMailUpdate')
    }
  }
  const node = new Node('letters')
  stage.scene.addChild(node)
  node.addComponent(Letters)
  draw.mockClear()
  Line.last.say('Mail.MsgMailListRsp', {})
  expect(draw).toHaveBeenCalledOnce()
  Line.last.say('Friend.MsgFriendListRsp', {})
  expect(draw).toHaveBeenCalledOnce()
})
