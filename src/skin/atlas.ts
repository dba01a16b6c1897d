import { frames, pages, scale } from 'virtual:skin'
import { registerAtlas, SpriteAtlas, SpriteFrame, Texture } from '#engine'

/** All pieces; layouts find them as "skin/name". */
export const skinAtlas = new SpriteAtlas('skin')

const textures = pages.map((address) => new Texture({ address }))

for (const [name, { page, x, y, w, h, width, height, slice }] of Object.entries(frames)) {
  skinAtlas.add(
    new SpriteFrame(textures[page]!, {
      name,
      rect: { x, y, width: w, height: h },
      density: scale,
      size: { width, height },
      insets: slice,
    }),
  )
}
registerAtlas(skinAtlas)

/** Loads the pictures of the pieces; until then layouts stand, but show nothing. */
export async function loadSkin(): Promise<void> {
  await Promise.all(
    textures.map(async (texture) => {
      const image = new Image()
      image.src = texture.address
      await image.decode()
      texture.image = image
    }),
  )
}
