import { once } from 'node:events'
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { globals } from '../../src/global'
import { Http } from '../../src/mgrs/http'

let server: Server
let url: string
/** Status and text of the answers in turn; the last one repeats, none keeps silent. */
let answers: [status: number, text: string][]
let asked: string[]

beforeEach(async () => {
  for (const channel of ['log', 'warn', 'error'] as const)
    vi.spyOn(console, channel).mockImplementation(() => {})
  asked = []
  server = createServer(async (request, response) => {
    const body = (await request.toArray()).join('')
    asked.push(`${request.method} ${request.url} ${body}`.trim())
    const answer = answers[Math.min(asked.length, answers.length) - 1]
    if (answer) response.writeHead(answer[0]).end(answer[1])
  }).listen(0, '127.0.0.1')
  await once(server, 'listening')
  url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`
})

afterEach(() => {
  server.closeAllConnections()
  server.close()
  vi.restoreAllMocks()
})

it('builds queries', () => {
  const fields = { module: 'Auth', v: 0, plat: { value: 'a b', encode: false }, 'wo&rd': '#1&2' }
  expect(Http.addParamWithData('http://a/', fields)).toBe('http://a/?module=Auth&v=&plat=a b&wo&rd=%231%262')
  expect(Http.addParamWithData('http://a/?b=1&', { c: 2 })).toBe('http://a/?b=1&c=2')
  expect(Http.addParam('http://a/?b=1', 'wo&rd', '#1&2')).toBe('http://a/?b=1&wo%26rd=%231%262')
  expect(Http.addParam('http://a/', 'c', 'a b', false)).toBe('http://a/?c=a b')
  expect(Http.addParam('http://a/', 'c', 0)).toBe('http://a/?c=0')
  expect(Http.addParam('a/', 'c', 1)).toBe('a/')
  expect(Http.getParamByKey('http://a/?a=1&b=2', 'b')).toBe('2')
  expect(Http.getParamByKey('http://a/', 'b')).toBeUndefined()
})

it('asks in the language of the player', async () => {
  answers = [[200, '{}']]
  const request = once(server, 'request')
  globals.LanguageIndex = 2
  await Http.getJson({ url })
  globals.LanguageIndex = 0
  expect((await request)[0].headers['accept-language']).toBe('ko')
})

it('tries again and hands on the first good answer', async () => {
  answers = [
    [500, ''],
    [404, ''],
    [200, '{"result":true}'],
  ]
  const request = { url, param: { v: 7 }, succ: vi.fn(), fail: vi.fn(), retry: 3 }
  await Http.getJson(request)
  expect(asked).toEqual(Array(3).fill('GET /?v=7'))
  expect(request.succ).toHaveBeenCalledExactlyOnceWith({ result: true })
  expect(request.fail).not.toHaveBeenCalled()
})

it.each<[what: string, answer: [number, string][], retry: number, reason: unknown]>([
  ['a bad status', [[503, '']], 2, 503],
  ['silence', [], 1, 0],
  ['an answer that is no JSON', [[200, '{"token":"SECRET"']], 2, expect.any(Error)],
])('reports %s once', async (_, given, retry, reason) => {
  answers = given
  const request = {
    url,
    param: { token: 'SECRET' },
    succ: vi.fn(),
    fail: vi.fn(),
    retry,
    timeout: reason === 0 ? 100 : 5000,
    log: true,
  }
  await Http.getJson(request)
  expect(asked).toHaveLength(reason === 503 || reason === 0 ? retry + 1 : 1)
  expect(request.fail).toHaveBeenCalledExactlyOnceWith(reason)
  expect(request.succ).not.toHaveBeenCalled()
  const lines = [console.log, console.warn, console.error].flatMap((log) => vi.mocked(log).mock.calls)
  expect(lines.length).toBeGreaterThan(1)
  expect(lines.join()).not.toContain('SECRET')
})

describe('on a bad line', () => {
  let tries: number

  /** Each try is answered after so many seconds, unless the client gives it up before. */
  function answerAfter(seconds: number, status: number) {
    tries = 0
    vi.stubGlobal('fetch', (_url: string, { signal }: { signal: AbortSignal }) => {
      tries += 1
      return new Promise((answer, fail) => {
        setTimeout(() => answer(new Response('{}', { status })), seconds * 1000)
        signal.addEventListener('abort', fail)
      })
    })
  }
  const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)

  beforeEach(() => vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] }))
  afterEach(() => {
    vi.useRealTimers()
    vi.unstubAllGlobals()
  })

  it('waits for an answer that takes long', async () => {
    answerAfter(19, 200)
    const succ = vi.fn()
    Http.getJson({ url, succ })
    await pass(20)
    expect([succ.mock.calls.length, tries]).toEqual([1, 1])
  })

  it('spares a server in trouble, and stops when nobody waits any more', async () => {
    answerAfter(0, 500)
    let wanted = true
    const fail = vi.fn()
    Http.getJson({ url, retry: 100, fail, wanted: () => wanted })
    await pass(1)
    expect(tries).toBeGreaterThan(1)
    await pass(59)
    expect(tries).toBeLessThan(20)
    expect(fail).not.toHaveBeenCalled()
    const before = tries
    wanted = false
    await pass(60)
    expect([fail.mock.calls.length, tries]).toEqual([1, before])
  })

  it.each([
    ['silence', 99],
    ['errors', 4],
  ])('gives up in time after %s', async (_, seconds) => {
    answerAfter(seconds, 500)
    const fail = vi.fn()
    Http.getJson({ url, retry: 100, within: 30_000, fail })
    await pass(15)
    expect(fail).not.toHaveBeenCalled()
    await pass(16)
    expect(fail).toHaveBeenCalledOnce()
  })
})

it('survives a caller that throws, and posts forms', async () => {
  answers = [[200, '']]
  const succ = vi.fn(() => {
    throw new Error('a view broke')
  })
  await Http.postJson({ url, param: 'a=1', succ })
  expect(asked).toEqual(['POST / a=1'])
  expect(succ).toHaveBeenCalledWith({})
})

it('sendGetRequest passes on what is true, and tells of failures', async () => {
  answers = [
    [200, '[1]'],
    [200, '0'],
    [200, 'no JSON'],
    [500, ''],
  ]
  const onResult = vi.fn()
  const onFail = vi.fn()
  for (let i = 0; i < 4; i++) await Http.sendGetRequest(url, onResult, 'extra', 0, onFail)
  expect(onResult).toHaveBeenCalledExactlyOnceWith([1], 'extra')
  expect(onFail).toHaveBeenCalledTimes(2)
})
