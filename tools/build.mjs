// npm run build: the client as static files in dist/.
import { fail, prepare, root } from './setup.mjs'

prepare()
const { build } = await import('vite')
await build({ root }).catch((error) => fail(`The build failed: ${error.message}`))
