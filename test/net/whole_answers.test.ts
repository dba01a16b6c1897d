import { afterEach, expect, it, vi } from 'vitest'
import { globals } from '../../src/global'
import type { Request } from '../../src/newStore'
import { answersTo, entryOf, type MapEntry, Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { end, play, start } from '../login/world'

afterEach(() => {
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
