import { defineConfig } from 'vite'
import { skin } from './tools/skin.ts'

export default defineConfig({
  base: './',
  plugins: [skin()],
  build: {
    target: 'es2022',
    // Tables and layouts call classes and methods by their names.
    rolldownOptions: { output: { keepNames: true } },
  },
})
