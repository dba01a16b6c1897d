// npm run build: the client as static files in dist/, and what its game servers have to speak in protocol/.
import { clearOldFiles } from './old_files.mjs'
import { publishProtocol } from './protocol.mjs'
import { fail, prepare, root } from './setup.mjs'

prepare()
const { build } = await import('vite')
clearOldFiles(`${root}dist`)
await build({ root, build: { emptyOutDir: false } }).catch((error) =>
  fail(`The build failed: ${error.message}`),
)
publishProtocol(`${root}protocol`)
