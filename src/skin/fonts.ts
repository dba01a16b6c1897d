const fallback =
  '"PingFang SC", "Noto Sans SC", "Microsoft YaHei", "Apple SD Gothic Neo", "Noto Sans KR", "Malgun Gothic", sans-serif'

/** Titles, buttons, names and numbers, in weight 600. */
export const displayFont = `Fredoka, ${fallback}`

/** Everything that is read, in weight 700; stressed words in 800. */
export const readingFont = `Nunito, ${fallback}`

/** Milliseconds until the game goes on without letters that don't come. */
const PATIENCE = 10_000

const settled = (letters: Promise<unknown>) =>
  Promise.race([letters, new Promise((passed) => setTimeout(passed, PATIENCE))])

/** Resolves when a canvas can draw the plain letters of the login. */
export async function loginFontsReady(): Promise<void> {
  await settled(
    Promise.allSettled(['600 1em Fredoka', '700 1em Nunito'].map((font) => document.fonts.load(font))),
  )
}

/** Resolves when a canvas can draw with the fonts, or when it is clear which are missing. */
export async function fontsReady(): Promise<void> {
  await settled(loadFonts())
}

async function loadFonts(): Promise<void> {
  const faces = [...document.fonts]
  await Promise.allSettled(faces.map((face) => face.load()))
  // Safari doesn't tell it by itself.
  document.fonts.dispatchEvent(new Event('loadingdone'))
  const missing = faces.filter((face) => face.status !== 'loaded')
  if (missing.length === 0) return
  const names = missing.map((face) => `${face.family} ${face.weight}`)
  console.error(`Fonts that could not be loaded: ${names.join(', ')}`)
}
