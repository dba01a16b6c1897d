import { createServer, type Server, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { downloadText } from '#engine'

let server: Server
let answers: ServerResponse[]
/** Hears of every byte that the client has waited for. */
const news = vi.fn()

beforeEach(async () => {
  answers = []
  server = createServer((_, answer) => answers.push(answer))
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening))
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const { clearTimeout } = globalThis
  vi.stubGlobal('clearTimeout', (timer: number) => {
    news()
    clearTimeout(timer)
  })
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
  server.closeAllConnections()
  server.close()
})

async function ask() {
  const download = downloadText(`http://127.0.0.1:${(server.address() as AddressInfo).port}/file`)
  const failure = download.then(
    () => undefined,
    (error) => error.failure,
  )
  await vi.waitUntil(() => answers.length, 5000)
  return { download, failure, answer: answers[0]! }
}

it('a slow download goes on as long as bytes come', async () => {
  const { download, answer } = await ask()
  for (const piece of 'slow') {
    news.mockClear()
    answer.write(piece)
    await vi.waitUntil(() => news.mock.calls.length, 5000)
    vi.advanceTimersByTime(14_000)
  }
  answer.end()
  expect(await download).toBe('slow')
})

const cut = (answer: ServerResponse) => answer.destroy()
const fail = (answer: ServerResponse) => answer.writeHead(502).end()

it.each([
  ['comes in spite of three failures of the network', cut, 3, 'whole'],
  ['comes in spite of three failures of the server', fail, 3, 'whole'],
  ['is given up after four', cut, 4, 'network'],
])('a download %s', async (_, spoil, failures, result) => {
  const { download, failure, answer } = await ask()
  spoil(answer)
  for (let tried = 1; tried < 4; tried++) {
    await vi.waitUntil(() => vi.advanceTimersByTime(500) && answers.length > tried, 5000)
    if (tried < failures) spoil(answers[tried]!)
    else answers[tried]!.end('whole')
  }
  expect((await failure) ?? (await download)).toBe(result)
})

it.each([
  ['no answer comes', () => {}],
  ['the bytes stop', (answer: ServerResponse) => answer.write('half')],
])('when %s for 15 seconds, a download tries one more connection', async (_, begin) => {
  const silence = async (answer: ServerResponse) => {
    news.mockClear()
    if (begin(answer)) await vi.waitUntil(() => news.mock.calls.length > 1, 5000)
    vi.advanceTimersByTime(15_000)
  }
  const first = await ask()
  await silence(first.answer)
  await vi.waitUntil(() => answers.length > 1, 5000)
  answers[1]!.end('whole')
  expect(await first.download).toBe('whole')

  answers = []
  const second = await ask()
  await silence(second.answer)
  await vi.waitUntil(() => answers.length > 1, 5000)
  await silence(answers[1]!)
  expect(await second.failure).toBe('timeout')
})
