import type { Plugin } from 'vite'

/** Only the console and the gallery open the screens of these folders. */
const RARE = /\/view_(gallery|gm|old_panels|spirit)\.ts$/

const isWanted = (module: string | null) => !!module?.includes('/src/generated/') && !RARE.test(module)

/**
 * The built page shows its first picture before anything else has come, and names the scripts of the view folders,
 * which the client fetches once it rests.
 */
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
      // In the head, styles would hold back the picture.
      const styles = /^ *<link rel="stylesheet".*\n/gm
      const atTheEnd = [...(html.match(styles) ?? []), ...later].join('')
      return html.replace(styles, '').replace(/ *<\/body>/, `${atTheEnd}$&`)
    },
  },
})
