/** Why a download failed. */
export type DownloadFailure = 'status' | 'network' | 'timeout'

export class DownloadError extends Error {
  constructor(
    readonly address: string,
    readonly failure: DownloadFailure,
    /** The HTTP status, 0 without an answer. */
    readonly status = 0,
  ) {
    super(`${address}: ${failure === 'status' ? `answered with status ${status}` : `failed (${failure})`}`)
  }
}

/** Milliseconds without a byte after which a connection is given up. One that flows may take as long as it needs. */
const PATIENCE = 15_000

/** Milliseconds before each further try, and at most until a device without a network has one. */
const PAUSES = [500, 2000, 5000]
const OUTAGE = 60_000

/** Tries again when the network or the server fails. */
export async function persist<T>(task: () => Promise<T>, mayPass = (_error: unknown) => true): Promise<T> {
  for (const pause of PAUSES) {
    try {
      return await task()
    } catch (error) {
      if (!mayPass(error)) throw error
      await new Promise<unknown>((goOn) => {
        const offline = globalThis.navigator?.onLine === false
        if (offline) addEventListener('online', goOn, { once: true })
        setTimeout(goOn, offline ? OUTAGE : pause)
      })
    }
  }
  return task()
}

/** The file at an address; `cache` as `fetch` takes it. */
export const download = (address: string, cache?: RequestCache): Promise<Blob> =>
  persist(
    () => fetchFile(address, cache).catch((error) => askAgain(error, cache)),
    (error) => error instanceof DownloadError && (error.failure === 'network' || error.status >= 500),
  )

/** A connection that has fallen silent may be dead, as after a change of networks; a new one is tried once. */
function askAgain(error: unknown, cache?: RequestCache): Promise<Blob> {
  if (error instanceof DownloadError && error.failure === 'timeout') return fetchFile(error.address, cache)
  throw error
}

async function fetchFile(address: string, cache: RequestCache = 'default'): Promise<Blob> {
  const silence = new AbortController()
  let alarm: ReturnType<typeof setTimeout> | undefined
  const wait = <T>(news: Promise<T>): Promise<T> => {
    clearTimeout(alarm)
    alarm = setTimeout(() => silence.abort(), PATIENCE)
    return news
  }
  try {
    const { ok, status, body } = await wait(fetch(address, { cache, signal: silence.signal }))
    if (!ok) {
      body?.cancel().catch(() => {})
      throw new DownloadError(address, 'status', status)
    }
    const pieces: Uint8Array<ArrayBuffer>[] = []
    const reader = body!.getReader()
    for (let next = await wait(reader.read()); !next.done; next = await wait(reader.read())) {
      pieces.push(next.value)
    }
    return new Blob(pieces)
  } catch (error) {
    if (error instanceof DownloadError) throw error
    throw new DownloadError(address, silence.signal.aborted ? 'timeout' : 'network')
  } finally {
    clearTimeout(alarm)
  }
}

/** What can’t be read, as half a file or the page of a public network, the browser may keep: it is fetched anew. */
export async function downloadAs<T>(address: string, read: (file: Blob) => Promise<T>): Promise<T> {
  const file = await download(address)
  return read(file).catch(async () => read(await download(address, 'reload')))
}

export const downloadJson = (address: string): Promise<unknown> =>
  downloadAs(address, async (file) => JSON.parse(await file.text()) as unknown)

export async function downloadBytes(address: string): Promise<Uint8Array<ArrayBuffer>> {
  return new Uint8Array(await (await download(address)).arrayBuffer())
}

export async function downloadText(address: string): Promise<string> {
  return (await download(address)).text()
}
