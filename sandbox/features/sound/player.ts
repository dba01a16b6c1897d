import { Worker } from 'node:worker_threads'
import { Cache, cacheFolder } from '../../art/cache'
import orchestra from './orchestra.mjs?raw'
import { type Score, sheetOf } from './score'

const cache = new Cache(cacheFolder())

/** A score as an MP3 file: played once, in a thread of its own, then kept like the pictures. */
export function play(score: Score, loudness: number): Promise<Buffer> {
  const sheet = sheetOf(score, loudness)
  return cache.get(
    JSON.stringify(sheet) + orchestra,
    () =>
      new Promise((done, failed) => {
        new Worker(new URL('./orchestra.mjs', import.meta.url), { workerData: sheet })
          .on('message', (body) => done(Buffer.from(body)))
          .on('error', failed)
          .on('exit', () => failed(new Error('the orchestra has left')))
      }),
  )
}
