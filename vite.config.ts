import { defineConfig } from 'vite'
import { doors } from './tools/doors.mjs'
import { page } from './tools/page.ts'
import { skin } from './tools/skin.ts'

export default defineConfig({
  base: './',
  plugins: [doors(), skin(), page()],
  // The search for packages to bundle does not read this from tsconfig.json.
  optimizeDeps: { rolldownOptions: { transform: { jsx: { importSource: '#engine' } } } },
  build: {
    target: ['safari16', 'chrome110', 'firefox115'],
    chunkSizeWarningLimit: 2000,
    rolldownOptions: {
      output: {
        // Tables and layouts call classes and methods by their names.
        keepNames: true,
        codeSplitting: {
          // Few files, since each costs a round trip: all until the login, what screens share, and one for each view folder.
          groups: [
            { name: 'login', test: /\/src\/(main|generated\/view_(common|game|login))\.ts$/, priority: 1 },
            { name: 'game', minShareCount: 2 },
          ],
        },
      },
    },
  },
})
