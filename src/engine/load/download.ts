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

const PATIENCE = 30_000

async function download<T>(address: string, read: (answer: Response) => Promise<T>): Promise<T> {
  try {
    const answer = await fetch(address, { signal: AbortSignal.timeout(PATIENCE) })
    if (!answer.ok) throw new DownloadError(address, 'status', answer.status)
    return await read(answer)
  } catch (error) {
    if (error instanceof DownloadError) throw error
    const late = error instanceof Error && error.name === 'TimeoutError'
    throw new DownloadError(address, late ? 'timeout' : 'network')
  }
}

export function downloadBytes(address: string): Promise<Uint8Array> {
  return download(address, async (answer) => new Uint8Array(await answer.arrayBuffer()))
}

export function downloadText(address: string): Promise<string> {
  return download(address, (answer) => answer.text())
}
