import { defineConfig } from 'vite'
import { doors } from './tools/doors.mjs'
import { skin } from './tools/skin.ts'

export default defineConfig({
  base: './',
  plugins: [doors(), skin()],
  // The search for packages to bundle does not read this from tsconfig.json.
  optimizeDeps: { rolldownOptions: { transform: { jsx: { importSource: '#engine' } } } },
  build: {
    target: 'es2022',
    // Tables and layouts call classes and methods by their names.
    rolldownOptions: { output: { keepNames: true } },
  },
})
