import { screen } from '../scene/changes'

/** What a page can draw from. */
export type Image = ImageBitmap | HTMLImageElement | HTMLCanvasElement | OffscreenCanvas

/** An image of more pixels is not kept for long when nobody sees it. */
const LARGE = 256 * 256
/** Milliseconds until then. */
const UNSEEN = 5000

/** Milliseconds until a file that could be read before is tried again; each further time it takes twice as long. */
const PAUSE = 2000

/** One image that pictures are cut from. Where there is no image yet, or no longer, nothing is seen. */
export class Texture {
  /** How the drawing side prepares one, where there is a page. */
  static _prepare: ((texture: Texture) => Promise<void>) | undefined

  readonly address: string
  /** In pixels. */
  width: number
  height: number
  /** Brings its image once it is wanted. */
  bring: ((texture: Texture) => void) | undefined
  /** What the drawing side keeps for the image. */
  _upload: { destroy(): void } | undefined
  /** A frame was drawn without it. */
  _missed = false
  /** It needs all of its pixels: it was prepared, or has been seen so large. */
  _whole = false
  /** It has been seen so small that it needs smaller versions of itself. */
  _smooth = false
  private source: Image | undefined
  /** From which the image can be made again. */
  private file: Blob | undefined
  private reading = false
  private pause = PAUSE
  private preparing: Promise<void> | undefined

  constructor({
    address = '',
    width = 0,
    height = 0,
    image,
  }: Partial<Pick<Texture, 'address' | 'width' | 'height' | 'image'>>) {
    this.address = address
    this.width = width
    this.height = height
    if (image) this.image = image
  }

  /** One that came out of a file is there only until the graphics memory holds it. */
  get image(): Image | undefined {
    return this.source
  }
  set image(image: Image | undefined) {
    if (this._missed || this._upload) screen.stale = true
    this._missed = false
    this._upload?.destroy()
    this._upload = undefined
    this.source = image
    if (image) {
      this.width = image.width
      this.height = image.height
    }
  }

  /** It has had an image, and still has it or can make it again. */
  get ready(): boolean {
    return this.source !== undefined || this.file !== undefined
  }

  /** It can be made again when it was given up. */
  get _returns(): boolean {
    return this.file !== undefined
  }

  /** Shows the picture of a file. */
  async read(file: Blob): Promise<void> {
    const known = file === this.file
    this.file = file
    this.reading = true
    try {
      const image = await createImageBitmap(file)
      if (this.file !== file) return image.close()
      this.image = image
      this.pause = PAUSE
      if (image.width * image.height > LARGE) {
        setTimeout(() => {
          if (!this._upload && !this.preparing) this._forgetImage()
        }, UNSEEN)
      }
    } catch (error) {
      if (!known) this.file = undefined
      throw error
    } finally {
      this.reading = false
    }
  }

  /** Puts it into the graphics memory before it is seen, bit by bit: all at once, a large one would stop the game. */
  async prepare(): Promise<void> {
    if (!this.file) return
    this._whole = true
    this.preparing ??= Texture._prepare?.(this).finally(() => {
      this.preparing = undefined
    })
    await this.preparing
  }

  /** Makes the image out of its file again, or has it brought for the first time. */
  async _readAgain(): Promise<void> {
    const { bring } = this
    this.bring = undefined
    bring?.(this)
    if (!this.file || this.reading) return
    await this.read(this.file).catch((error) => {
      console.error(`${this.address} cannot be read again`, error)
      // Memory may have been short. If it is still seen after a while, the next frame asks for it again.
      this.reading = true
      setTimeout(() => {
        this.reading = false
        screen.stale = true
      }, this.pause)
      this.pause *= 2
    })
  }

  /** It need not be kept: the graphics memory holds it, or nobody sees it. */
  _forgetImage(): void {
    if (!this.file) return
    this.closeImage()
    this.source = undefined
  }

  /** Nobody sees it for now. It comes back from its file when it is seen again. */
  rest(): void {
    if (!this.file) return
    this._forgetImage()
    if (!this._upload) return
    screen.stale = true
    this._upload.destroy()
    this._upload = undefined
  }

  /** Soon somebody will see it. */
  wake(): void {
    if (!this.source && !this._upload) this._readAgain()
  }

  /** Shows the same image as another. */
  copy({ file, image }: Texture): void {
    this.file = file
    this.image = file ? undefined : image
    this._readAgain()
  }

  /** Gives the image's memory back. */
  release(): void {
    this.closeImage()
    this.file = undefined
    this.image = undefined
  }

  private closeImage(): void {
    if (this.source && 'close' in this.source) this.source.close()
  }
}
