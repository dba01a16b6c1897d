import { ImageSource } from 'pixi.js'
import type { Image, Texture } from '../picture/texture'

/** Pictures with more pixels, such as maps, are not shown much smaller than they are. */
const LARGEST_REDUCED = 2048 * 2048

/** The image as the renderer takes it; nothing while it is not there. */
export function sourceOf(texture: Texture): ImageSource | undefined {
  if (!texture._upload && texture.image) texture._upload = upload(texture.image)
  return texture._upload as ImageSource | undefined
}

/** Smaller versions of the image keep it smooth where it is shown reduced. */
function upload(image: Image): ImageSource {
  const autoGenerateMipmaps = image.width * image.height <= LARGEST_REDUCED
  return new ImageSource({ resource: image, autoGenerateMipmaps })
}
