import { AudioClip, assets, Texture } from '#engine'
import { sizeOf } from '../../sandbox/art'
import { languageIn } from '../../sandbox/language'
import { navigate } from '../../sandbox/navigation'
import { fileAt } from '../../sandbox/resources'
import hostPage from '../../sandbox/settings.js?raw'
import { host, makeSettings, settings } from '../../src/config'

const ORIGIN = 'http://localhost'

/** After the version folder comes the path of the file. */
const pathOf = (address: string) =>
  decodeURIComponent(new URL(address).pathname).split('/').slice(3).join('/')

async function answer(address: string, request?: RequestInit): Promise<Response> {
  const url = new URL(address)
  const language = languageIn(new Headers(request?.headers).get('accept-language') ?? '')
  const body = url.pathname.startsWith('/api/')
    ? JSON.stringify(navigate(Object.fromEntries(url.searchParams), { host: url.host, language }))
    : (await fileAt(pathOf(address)))?.body
  return new Response(Buffer.from(body ?? ''), { status: body === undefined ? 404 : 200 })
}

/** The world's HTTP side without a network. Pictures have a size and nothing else, sounds not even that. */
export function serveInMemory(): void {
  const location = { origin: ORIGIN, search: '', href: `${ORIGIN}/` }
  new Function('location', hostPage)(location)
  Object.assign(settings, makeSettings(host, ORIGIN))
  Object.assign(globalThis, {
    fetch: (address: string, request?: RequestInit) =>
      answer(address, request).catch((error) => {
        console.error(`The stand-in world has no answer to ${address}:`, error)
        throw error
      }),
  })
  assets.handle(['.png'], async (address) => new Texture({ address, ...sizeOf(pathOf(address)) }))
  assets.handle(['.mp3', '.wav'], async (address) => new AudioClip(address, 0))
}
