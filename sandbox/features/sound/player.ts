import { Worker } from 'node:worker_threads'
import { Cache, cacheFolder } from '../../art/cache'
import orchestra from './orchestra.mjs?raw'
import { type Score, sheetOf } from './score'

const cache = new Cache(cacheFolder())
const waiting = new Map<number, { done: (body: Buffer) => void; failed: (error: unknown) => void }>()
let worker: Worker | undefined
let count = 0

/** Starts with the first piece, and keeps no process alive. */
function players(): Worker {
  if (worker) return worker
  worker = new Worker(new URL('./orchestra.mjs', import.meta.url))
  worker.on('message', ({ id, body, error }) => {
    const { done, failed } = waiting.get(id)!
    waiting.delete(id)
    if (!waiting.size) worker?.unref()
    if (body) done(Buffer.from(body))
    else failed(error)
  })
  worker.on('error', (error) => {
    for (const { failed } of waiting.values()) failed(error)
    waiting.clear()
    worker = undefined
  })
  return worker
}

/** A score as an MP3 file: played once, then kept like the pictures. */
export function play(score: Score, loudness: number): Promise<Buffer> {
  const sheet = sheetOf(score, loudness)
  return cache.get(JSON.stringify(sheet) + orchestra, () => {
    const id = count++
    return new Promise((done, failed) => {
      waiting.set(id, { done, failed })
      players().ref()
      players().postMessage({ id, sheet })
    })
  })
}
