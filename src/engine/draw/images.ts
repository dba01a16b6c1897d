import { ImageSource } from 'pixi.js'
import type { Texture } from '../picture/texture'

/** Pictures with more pixels, such as maps, are not shown much smaller than they are. */
const LARGEST_REDUCED = 2048 * 2048

/** The image as the renderer takes it; nothing while it is not there. */
export function sourceOf(texture: Texture): ImageSource | undefined {
  const { image, width, height } = texture
  if (!texture._upload && image) {
    // Smaller versions of the image keep it smooth where it is shown reduced.
    texture._upload = new ImageSource({
      resource: image,
      autoGenerateMipmaps: width * height <= LARGEST_REDUCED,
    })
  }
  return texture._upload as ImageSource | undefined
}
