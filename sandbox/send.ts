import type { ServerResponse } from 'node:http'
import { promisify } from 'node:util'
import { gzip } from 'node:zlib'
import type { File } from './resources'

const pack = promisify(gzip)
const TEXT = /^text\/|json$|xml$/

/** Answers with the file, texts packed for whoever can unpack them, or says that there is none. */
export async function send(response: ServerResponse, file: File | undefined): Promise<void> {
  const type = file?.type ?? 'text/plain'
  const packed = file && TEXT.test(type) && /\bgzip\b/.test(String(response.req.headers['accept-encoding']))
  response.writeHead(file ? 200 : 404, {
    'content-type': type,
    ...(packed && { 'content-encoding': 'gzip' }),
  })
  response.end(packed ? await pack(file.body) : file?.body)
}
