import { readFile } from 'node:fs/promises'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname } from 'node:path'
import { send } from '../../sandbox/send'
import { openWorld } from '../../sandbox/server'

/** The windows that every screen is looked at in. */
export const SCREENS = {
  design: { width: 720, height: 1280 },
  longPhone: { width: 740, height: 1604 },
  tablet: { width: 960, height: 1280 },
  tallIPhone: { width: 390, height: 844 },
}

/** What a page is opened with to be such a window. */
export const windowOf = (size: keyof typeof SCREENS) => ({
  viewport: SCREENS[size],
  ...(size === 'tallIPhone' && {
    userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148',
    deviceScaleFactor: 2,
  }),
})

const TYPES: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
  '.woff2': 'font/woff2',
}

/** The stand-in world on a free port, with a built client from a folder. */
export async function openServer(client: string) {
  const server = createServer()
  openWorld(server, async (request, response) => {
    const path = new URL(request.url ?? '', 'http://client').pathname.replace(/\/$/, '/index.html')
    const body = await readFile(`${client}${path}`).catch(() => undefined)
    await send(response, body && { type: TYPES[extname(path)] ?? 'application/octet-stream', body })
  })
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening))
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close() {
      server.closeAllConnections()
      server.close()
    },
  }
}
