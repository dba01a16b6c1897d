import { ImageSource } from 'pixi.js'
import type { Image, Texture } from '../picture/texture'
import { stage } from '../scene/stage'

/** Larger images, such as grounds and maps, are shown much reduced only in a window that is smaller than the design. */
const LARGE = 1024 * 1024

/** The image as the renderer takes it; nothing while it is not there. */
export function sourceOf(texture: Texture): ImageSource | undefined {
  if (!texture._upload && texture.image) texture._upload = upload(texture.image)
  return texture._upload as ImageSource | undefined
}

/** Smaller versions of an image keep it smooth where it is shown much reduced, but cost time and memory. */
function upload(image: Image): ImageSource {
  const smallWindow = stage.scale * devicePixelRatio < 0.9
  const autoGenerateMipmaps = smallWindow || image.width * image.height <= LARGE
  return new ImageSource({ resource: image, autoGenerateMipmaps })
}
