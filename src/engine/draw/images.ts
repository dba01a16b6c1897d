import { ImageSource } from 'pixi.js'
import type { Image, Texture } from '../picture/texture'
import { stage } from '../scene/stage'

/** Larger images, such as grounds and maps, are shown much reduced only in a window that is smaller than the design. */
const LARGE = 1024 * 1024

/** Counts the drawing contexts: each begins with an empty graphics memory. */
let context = 0

/** An image as the renderer takes it. */
class Upload extends ImageSource {
  readonly context = context
}

/** Seen for the first time in this frame. */
const fresh: Texture[] = []

/** The image as the renderer takes it; nothing while it is not there. */
export function sourceOf(texture: Texture): ImageSource | undefined {
  const held = texture._upload as Upload | undefined
  const { image } = texture
  if (held && (held.context === context || image)) return held
  if (!image) {
    texture._readAgain()
    return undefined
  }
  fresh.push(texture)
  texture._upload = upload(image)
  return texture._upload as Upload
}

/** After a frame was drawn: its new images are in the graphics memory. */
export function uploaded(): void {
  for (const texture of fresh.splice(0)) {
    texture._forgetImage()
    const held = texture._upload as Upload | undefined
    // What is not seen for a minute leaves the graphics memory, if it can come back at once.
    if (held) held.autoGarbageCollect = texture.image !== undefined
  }
}

/** The drawing context was lost, and all images with it. */
export function forgetImages(): void {
  context += 1
}

/** Smaller versions of an image keep it smooth where it is shown much reduced, but cost time and memory. */
function upload(image: Image): ImageSource {
  const smallWindow = stage.scale * devicePixelRatio < 0.9
  const autoGenerateMipmaps = smallWindow || image.width * image.height <= LARGE
  return new Upload({ resource: image, autoGenerateMipmaps })
}
