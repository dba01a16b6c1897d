import { AudioClip, assets, Texture } from '#engine'
import { sizeOf } from '../../sandbox/art'
import { languageIn } from '../../sandbox/language'
import { navigate } from '../../sandbox/navigation'
import hostPage from '../../sandbox/settings.js?raw'
import { host, makeSettings, settings } from '../../src/config'
import { fileAt } from './files'

const ORIGIN = 'http://localhost'

/** After the version folder comes the path of the file. */
const pathOf = (address: string) =>
  decodeURIComponent(new URL(address).pathname).split('/').slice(3).join('/')

const isNavigation = (address: string) => new URL(address).pathname.startsWith('/api/')

async function answer(address: string, request?: RequestInit): Promise<Response> {
  const url = new URL(address)
  const language = languageIn(new Headers(request?.headers).get('accept-language') ?? '')
  const body = isNavigation(address)
    ? JSON.stringify(navigate(Object.fromEntries(url.searchParams), { host: url.host, language }))
    : (await fileAt(pathOf(address)))?.body
  return new Response(Buffer.from(body ?? ''), { status: body === undefined ? 404 : 200 })
}

/** Seconds that the navigation service's answers are under way. */
export const navigation = { delay: 0 }

/** As the platform's own, but by the game's time. */
function timeout(milliseconds: number): AbortSignal {
  const ending = new AbortController()
  setTimeout(() => ending.abort(new DOMException('It took too long', 'TimeoutError')), milliseconds)
  return ending.signal
}

/** What goes wrong with a file or a question: its status (0 without a connection), or the seconds that it takes. */
export interface Outage {
  status?: number
  late?: number
  /** How often; always, if not said. */
  times?: number
}

/** By a part of the address. */
export const outages = new Map<string, Outage>()

function outageOf(address: string): Outage {
  const [part = '', outage = {}] = [...outages].find(([part]) => address.includes(part)) ?? []
  if (outage.times && --outage.times === 0) outages.delete(part)
  return outage
}

async function fetch(address: string, request?: RequestInit): Promise<Response> {
  const { status, late = 0 } = outageOf(address)
  if (status === 0) throw new TypeError('There is no connection')
  if (status) return new Response(null, { status })
  const given = await answer(address, request).catch((error) => {
    console.error(`The stand-in world has no answer to ${address}:`, error)
    throw error
  })
  const delay = late || (isNavigation(address) && navigation.delay)
  if (delay)
    await new Promise<void>((done, fail) => {
      if (delay < Infinity) setTimeout(done, delay * 1000)
      request?.signal?.addEventListener('abort', () => fail(request.signal?.reason))
    })
  return given
}

/** The world's HTTP side without a network. Pictures have a size and nothing else, sounds not even that. */
export function serveInMemory(): void {
  const location = { origin: ORIGIN, search: '', href: `${ORIGIN}/` }
  new Function('location', hostPage)(location)
  Object.assign(settings, makeSettings(host, ORIGIN))
  Object.assign(globalThis, { fetch })
  Object.assign(AbortSignal, { timeout })
  assets.handle(['.png'], async (address) => new Texture({ address, ...sizeOf(pathOf(address)) }))
  assets.handle(['.mp3', '.wav'], async (address) => new AudioClip(address, 0))
}
