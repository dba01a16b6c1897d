import { ImageSource } from 'pixi.js'
import type { Patch } from '../picture/patch'
import type { Image, Texture } from '../picture/texture'
import { stage } from '../scene/stage'
import type { Matrix } from './matrix'

/** Larger images, such as grounds and maps, are shown much reduced only in a window that is smaller than the design. */
const LARGE = 1024 * 1024

/** From this size on it pays to hold an image at half its size, and to read it again when it is wanted. */
const WORTH = 512 * 512

/**
 * Canvas pixels for one of an image: between the first two half the image is enough, above the third it is not.
 * What is only passing through a small size, as a window that opens, begins below.
 */
const HALF = { from: 0.1, to: 0.6, most: 0.75 }

/** Counts the drawing contexts: each begins with an empty graphics memory. */
let context = 0

/** An image as the renderer takes it. */
class Upload extends ImageSource {
  readonly context = context
}

/** Seen for the first time in this frame. */
const fresh: Texture[] = []

/** The image as the renderer takes it, to show this patch there; nothing while it is not there. */
export function sourceOf(texture: Texture, patch: Patch, place: Matrix): ImageSource | undefined {
  const held = texture._upload as Upload | undefined
  const { image } = texture
  if (held && (held.context === context || image)) {
    if (held.resolution < 1 && !texture._whole && scaleOf(patch, place) > HALF.most) {
      texture._whole = true
      texture._readAgain()
    }
    return held
  }
  if (!image) {
    texture._readAgain()
    return undefined
  }
  fresh.push(texture)
  const worth = texture._returns && !texture._whole && texture.width * texture.height >= WORTH
  const scale = worth ? scaleOf(patch, place) : 1
  texture._upload = upload(image, scale > HALF.from && scale < HALF.to)
  return texture._upload as Upload
}

/** After a frame was drawn: its new images are in the graphics memory. */
export function uploaded(): void {
  for (const texture of fresh.splice(0)) {
    texture._forgetImage()
    const held = texture._upload as Upload | undefined
    if (!held) continue
    if (held.resolution < 1 && held.resource instanceof HTMLCanvasElement) held.resource.width = 0
    // What is not seen for a minute leaves the graphics memory, if it can come back at once.
    held.autoGarbageCollect = texture.image !== undefined
  }
}

/** The drawing context was lost, and all images with it. */
export function forgetImages(): void {
  context += 1
}

/** Canvas pixels for one of the image's, in the patch's first triangle. */
function scaleOf({ vertices, indices }: Patch, { a, b, c, d }: Matrix): number {
  const [p, q, r] = [indices[0]! * 4, indices[1]! * 4, indices[2]! * 4]
  const area = (at: number) => {
    const [x, y] = [vertices[p + at]!, vertices[p + at + 1]!]
    const [right, up] = [vertices[q + at]! - x, vertices[q + at + 1]! - y]
    return Math.abs(right * (vertices[r + at + 1]! - y) - up * (vertices[r + at]! - x))
  }
  return Math.sqrt((area(0) * Math.abs(a * d - b * c)) / area(2))
}

/** Smaller versions of an image keep it smooth where it is shown much reduced, but cost time and memory. */
function upload(image: Image, half: boolean): ImageSource {
  const smallWindow = stage.scale * devicePixelRatio < 0.9
  const autoGenerateMipmaps = smallWindow || image.width * image.height <= LARGE
  if (!half) return new Upload({ resource: image, autoGenerateMipmaps })
  return new Upload({ resource: halved(image), resolution: 0.5, autoGenerateMipmaps })
}

function halved(image: Image): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  canvas.width = Math.ceil(image.width / 2)
  canvas.height = Math.ceil(image.height / 2)
  canvas.getContext('2d')!.drawImage(image, 0, 0, image.width / 2, image.height / 2)
  return canvas
}
