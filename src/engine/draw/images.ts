import { ImageSource, type WebGLRenderer } from 'pixi.js'
import type { Patch } from '../picture/patch'
import type { Image, Texture } from '../picture/texture'
import { loop } from '../scene/loop'
import { stage } from '../scene/stage'
import type { Matrix } from './matrix'

/** Larger images, such as grounds and maps, are shown much reduced only in a window that is smaller than the design. */
const LARGE = 1024 * 1024

/** From this size on it pays to hold an image smaller than it is, and to read it again when it is wanted. */
const WORTH = 512 * 512

/** The shares of its size that are enough for an image up to so many canvas pixels for one of its own, and at most. */
const SHARES = [
  { share: 0.5, to: 0.6, most: 0.75 },
  { share: 0.75, to: 0.8, most: 0.95 },
]

/**
 * Smaller versions of an image keep it smooth where it is shown much reduced, but cost time and memory. One held at a
 * fitting size begins without them when it is shown at the first share of that, and gets them below the second.
 */
const SMOOTH = { from: 0.65, least: 0.45 }

/** What is only passing through a small size, as a window that opens, begins below. */
const PASSING = 0.1

/** Of an image that is prepared, so many pixels go to the graphics memory after each frame. */
const PART = 1024 * 1024

/** Counts the drawing contexts: each begins with an empty graphics memory. */
let context = 0

/** An image as the renderer takes it. */
class Upload extends ImageSource {
  readonly context = context
  /** Canvas pixels for one of the image's. Seen smaller or larger than that, it has to be read again. */
  least = 0
  most = Number.POSITIVE_INFINITY
}

/** Seen for the first time in this frame. */
const fresh: Texture[] = []

/** The image as the renderer takes it, to show this patch there; nothing while it is not there. */
export function sourceOf(texture: Texture, patch: Patch, place: Matrix): ImageSource | undefined {
  const held = texture._upload as Upload | undefined
  const { image } = texture
  if (held && (held.context === context || image)) {
    if (held.resolution < 1) check(texture, held, scaleOf(patch, place))
    return held
  }
  if (!image) {
    texture._missed = true
    texture._readAgain()
    return undefined
  }
  fresh.push(texture)
  const worth = texture._returns && !texture._whole && texture.width * texture.height >= WORTH
  texture._upload = upload(texture, image, worth ? scaleOf(patch, place) : 1)
  return texture._upload as Upload
}

/** After a frame was drawn: its new images are in the graphics memory. */
export function uploaded({ texture: images }: WebGLRenderer): void {
  for (const texture of fresh.splice(0)) {
    const held = texture._upload as Upload | undefined
    // What was seen in vain, before all had to be drawn anew, may not be in the frame.
    if (held) images.initSource(held)
    texture._forgetImage()
    if (!held) continue
    if (held.resolution < 1 && held.resource instanceof HTMLCanvasElement) held.resource.width = 0
    // What is not seen for a minute leaves the graphics memory, if it can come back at once.
    held.autoGarbageCollect = texture.image !== undefined
  }
}

/** Writes the image into the graphics memory, some rows after each frame, unless it is seen or given up before that. */
export async function prepare(texture: Texture, { gl, texture: images }: WebGLRenderer): Promise<void> {
  const before = texture._upload as Upload | undefined
  if (before?.context === context && before.resolution === 1) return
  if (!texture.image) await texture._readAgain()
  const { image } = texture
  if (!image) return
  const { width, height } = image
  const held = new Upload({ width, height, autoGenerateMipmaps: hasSmallerOnes(image) })
  held.uploadMethodId = 'none'
  held.autoGarbageCollect = false
  // Of all ways to cut an image, only this one is quick and keeps its colours in every browser.
  const pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!
  const { canvas } = pen
  canvas.width = width
  canvas.height = Math.min(height, Math.ceil(PART / width))
  pen.globalCompositeOperation = 'copy'
  for (let top = 0; top < height; top += canvas.height) {
    await new Promise<void>((drawn) => loop.afterDraw(drawn))
    if (texture.image !== image || held.context !== context) return held.destroy()
    pen.drawImage(image, 0, -top)
    const rows = Math.min(canvas.height, height - top)
    gl.bindTexture(gl.TEXTURE_2D, images.getGlSource(held).texture)
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true)
    gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, top, width, rows, gl.RGBA, gl.UNSIGNED_BYTE, canvas)
    images.resetState()
  }
  canvas.width = 0
  held.updateMipmaps()
  texture._upload = held
  texture._forgetImage()
}

/** The drawing context was lost, and all images with it. */
export function forgetImages(): void {
  context += 1
}

/** Canvas pixels for one of the image's, in the patch's first triangle. Asked in every frame, it makes nothing on the way. */
function scaleOf({ vertices, indices }: Patch, { a, b, c, d }: Matrix): number {
  const p = indices[0]! * 4
  const q = indices[1]! * 4
  const r = indices[2]! * 4
  const seen = Math.abs(areaOf(vertices, p, q, r) * (a * d - b * c))
  return Math.sqrt(seen / Math.abs(areaOf(vertices, p + 2, q + 2, r + 2)))
}

/** Twice the area of a triangle. */
function areaOf(numbers: Float32Array, p: number, q: number, r: number): number {
  const x = numbers[p]!
  const y = numbers[p + 1]!
  return (numbers[q]! - x) * (numbers[r + 1]! - y) - (numbers[q + 1]! - y) * (numbers[r]! - x)
}

function check(texture: Texture, { least, most }: Upload, scale: number): void {
  if (scale > most && !texture._whole) texture._whole = true
  else if (scale < least && !texture._smooth) texture._smooth = true
  else return
  texture._readAgain()
}

function upload(texture: Texture, image: Image, scale: number): Upload {
  const enough = scale > PASSING && SHARES.find(({ to }) => scale < to)
  if (!enough) return new Upload({ resource: image, autoGenerateMipmaps: hasSmallerOnes(image) })
  const { share, most } = enough
  const autoGenerateMipmaps = isWindowSmall() || texture._smooth || scale < share * SMOOTH.from
  const held = new Upload({ resource: reduced(image, share), resolution: share, autoGenerateMipmaps })
  held.most = most
  if (!autoGenerateMipmaps) held.least = share * SMOOTH.least
  return held
}

const isWindowSmall = () => stage.scale * devicePixelRatio < 0.9

/** Whether an image that is held whole gets smaller versions. */
const hasSmallerOnes = ({ width, height }: Image) => isWindowSmall() || width * height <= LARGE

function reduced(image: Image, share: number): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  canvas.width = Math.ceil(image.width * share)
  canvas.height = Math.ceil(image.height * share)
  const pen = canvas.getContext('2d')!
  pen.imageSmoothingQuality = 'high'
  pen.drawImage(image, 0, 0, image.width * share, image.height * share)
  return canvas
}
