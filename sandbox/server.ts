import type { IncomingMessage, Server, ServerResponse } from 'node:http'
import { WebSocketServer } from 'ws'
import { clock } from './clock'
import { serveGame } from './game'
import { languageIn } from './language'
import { navigate } from './navigation'
import { type File, fileAt, json } from './resources'
import { send } from './send'
import settings from './settings.js?raw'

type Page = (request: IncomingMessage, response: ServerResponse) => void
type Answer = (url: URL, request: IncomingMessage) => File | undefined | Promise<File | undefined>

/** The HTTP side of the world, by the first part of the address. */
const answers: Record<string, Answer> = {
  'settings.js': () => {
    // The client takes 0 for another zone.
    const body = settings.replace('TimeZone = 8', `TimeZone = ${clock.zone || 1e-9}`)
    return { type: 'text/javascript', body }
  },
  api: (url, { headers }) =>
    json(
      navigate(Object.fromEntries(url.searchParams), {
        host: url.host,
        language: languageIn(headers['accept-language']),
      }),
    ),
  // After the version folder comes the path of the file.
  resources: (url) => fileAt(decodeURIComponent(url.pathname).split('/').slice(3).join('/')),
}

/**
 * Stands in for all servers of the game on one HTTP server. Everything that the world does lies in
 * `features`; what is not the world's own, the client's files, comes from `page`. The time zone is in hours.
 */
export function openWorld(server: Server, page: Page, zone = 8) {
  clock.zone = zone
  server.on('request', async (request, response) => {
    try {
      const url = new URL(`http://${request.headers.host}${request.url}`)
      const door = url.pathname.split('/')[1]!
      if (!Object.hasOwn(answers, door)) return page(request, response)
      // The pages of other servers may begin with these files.
      if (door === 'resources') response.setHeader('access-control-allow-origin', '*')
      await send(response, await answers[door]!(url, request))
    } catch (error) {
      console.error(`The stand-in world has no answer to ${request.url?.split('?')[0]}:`, error)
      response.writeHead(500).end()
    }
  })

  const games = new WebSocketServer({ noServer: true })
  server.on('upgrade', (request, socket, head) => {
    const number = /^\/game\/(\d+)$/.exec(request.url ?? '')?.[1]
    if (number) games.handleUpgrade(request, socket, head, (link) => serveGame(link, Number(number)))
  })
}
