import { Resvg } from '@resvg/resvg-js'

/** What markup covers of its 200 x 200 picture. */
export function boundsOf(markup: string) {
  const text = `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200">${markup}</svg>`
  const { x, y, width, height } = new Resvg(text, { font: { loadSystemFonts: false } }).getBBox()!
  return { x, y, width, height }
}

/** The same for a being, without the light around it. */
export const bodyOf = (being: string) =>
  boundsOf(being.replace(/<path d="[^"]*" fill="url\(#g\w+\)"\/>/g, ''))
