import { frames, pages, scale } from 'virtual:skin'
import { registerAtlas, SpriteAtlas, SpriteFrame, Texture } from '#engine'
import { fontsReady, loginFontsReady } from './fonts'
import type { Frame } from './piece'

/** All pieces; layouts find them as "skin/name". */
export const skinAtlas = new SpriteAtlas('skin')

/** Without a page there is nothing to load. */
const hasPage = typeof document !== 'undefined'

const textures = pages.map((address) => new Texture({ address }))

for (const [name, frame] of Object.entries(frames)) {
  const { page, x, y, w, h, width, height, slice, hollow, density = scale, late, rare } = frame
  skinAtlas.add(
    new SpriteFrame(textures[page]!, {
      name,
      rect: { x, y, width: w, height: h },
      density,
      size: { width, height },
      insets: slice,
      hollow,
    }),
  )
  if ((late || rare) && hasPage)
    textures[page]!.bring = (texture) => load(texture, late ? readImage : readFile)
}
registerAtlas(skinAtlas)

const texturesOf = (wanted: (frame: Frame) => boolean | undefined) =>
  new Set(Object.values(frames).flatMap((frame) => (wanted(frame) ? textures[frame.page]! : [])))

const PAUSE = 2000

async function readImage(texture: Texture): Promise<void> {
  const image = new Image()
  image.src = texture.address
  await image.decode()
  texture.image = image
}

/** As a file, from which it comes back when nobody saw it for a while. */
async function readFile(texture: Texture): Promise<void> {
  const answer = await fetch(texture.address)
  if (!answer.ok) throw new Error(`${answer.status}`)
  await texture.read(await answer.blob())
}

/** Its pieces are on all screens: none of them shall wait until it is decoded. */
async function readPage(texture: Texture): Promise<void> {
  await readFile(texture)
  await texture.prepare()
}

/** Whether the server lacks it. What it answers replaces nonsense that the browser may have kept. */
async function isMissing({ address }: Texture): Promise<boolean> {
  const answer = await fetch(address, { cache: 'no-cache' })
  await answer.blob()
  return answer.status === 404
}

/**
 * No screen can do without its pieces, so a page that fails is asked for again: less and less often when the server
 * lacks it, since it may have gone with a release.
 */
async function load(texture: Texture, read = readPage): Promise<void> {
  for (let pause = PAUSE; !texture.ready; ) {
    try {
      await read(texture)
    } catch (error) {
      console.error(`${texture.address}: pieces of the skin are missing:`, error)
      await new Promise((passed) => setTimeout(passed, pause))
      if (await isMissing(texture).catch(() => false)) pause *= 2
    }
  }
}

/** Loads the pieces and letters that the login shows; until then layouts stand, but show nothing. */
export async function loadLoginSkin(): Promise<void> {
  await Promise.all([
    loginFontsReady(),
    ...[...texturesOf(({ login }) => login)].map((texture) => load(texture)),
  ])
}

let whole = !hasPage
let loading: Promise<unknown> | undefined
let loadingLate: Promise<unknown> | undefined

/** What any screen shows is there, but for the late pieces. */
export const skinIsWhole = () => whole

/** Loads the pieces and letters of all screens. */
export async function loadSkin(): Promise<void> {
  if (whole) return
  const needed = texturesOf(({ late, rare }) => !late && !rare)
  loading ??= Promise.all([fontsReady(), ...[...needed].map((texture) => load(texture))])
  await loading
  whole = true
}

export async function loadLateSkin(): Promise<void> {
  if (!hasPage) return
  loadingLate ??= Promise.all([...texturesOf(({ late }) => late)].map((texture) => load(texture, readImage)))
  await loadingLate
}
