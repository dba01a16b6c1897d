import type { Plugin } from 'vite'

/** Only the console and the gallery open the screens of these folders. */
const RARE = /\/view_(gallery|gm|old_panels|spirit)\.ts$/

const isWanted = (module: string | null) => !!module?.includes('/src/generated/') && !RARE.test(module)

/** The built page names the scripts of the view folders, which the client fetches once it rests. */
export const page = (): Plugin => ({
  name: 'page',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle }) {
      if (!bundle) return html
      const later = Object.values(bundle).flatMap((file) =>
        file.type === 'chunk' && isWanted(file.facadeModuleId)
          ? `    <link rel="later" crossorigin href="./${file.fileName}">\n`
          : [],
      )
      return html.replace(/ *<\/body>/, `${later.join('')}$&`)
    },
  },
})
