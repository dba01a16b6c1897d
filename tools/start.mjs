// npm start: the stand-in world and the client in one server on this machine.
import { createServer } from 'node:http'
import { relative } from 'node:path'
import { fail, prepare, root } from './setup.mjs'

const port = Number(process.env.PORT || 8080)
if (!(Number.isInteger(port) && port > 0 && port < 65536))
  fail(`PORT is ${process.env.PORT}, which is no port: use a whole number up to 65535.`)

const server = createServer()
server.on('error', (error) =>
  fail(
    error.code === 'EADDRINUSE'
      ? `Port ${port} is in use: set another one, for example PORT=${port + 1} npm start.`
      : `The server cannot start on port ${port}: ${error.message}.`,
  ),
)

// Taken for a moment, so that who has to choose another port needn't wait to hear it.
await new Promise((free) => server.listen(port, '127.0.0.1', () => server.close(free)))
prepare()

/** Says so in place of Vite, which would tell of a new page. */
const oldWorld = {
  name: 'old-world',
  hotUpdate({ file, modules }) {
    if (this.environment.name !== 'ssr' || !modules.length) return undefined
    console.log(
      `The world goes on without the change of ${relative(root, file)}: for that, stop npm start and begin anew.`,
    )
    return []
  },
}

const { createServer: createVite } = await import('vite')
const vite = await createVite({
  root,
  appType: 'mpa',
  // Its own, since commands with other plugins throw away what this one has prepared.
  cacheDir: 'node_modules/.vite/start',
  server: { middlewareMode: true, hmr: { server } },
  plugins: [oldWorld],
})
const { openWorld } = await vite
  .ssrLoadModule('/sandbox/server.ts')
  .catch((error) => fail(`The stand-in world does not start: ${error.message}.`))
// The device's zone is the world's too, or the game would show two clocks.
openWorld(server, vite.middlewares, -new Date().getTimezoneOffset() / 60)
// Here, since the page would wait for it without a word.
await vite.warmupRequest('virtual:skin')
// Last, since who comes earlier would get no answer.
await new Promise((listening) => server.listen(port, '127.0.0.1', listening))

const address = `http://localhost:${port}/`
console.log(`The game is at ${address}
With console commands and the gallery: ${address}?debug=1`)

const { playAhead } = await vite.ssrLoadModule('/sandbox/features/sound/sounds.ts')
playAhead().catch((error) => console.warn(`Music is only made when it is asked for: ${error.message}`))
