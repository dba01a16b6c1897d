import { screen } from '../scene/changes'

/** What a page can draw from. */
export type Image = ImageBitmap | HTMLImageElement | HTMLCanvasElement | OffscreenCanvas

/** One image that pictures are cut from. Where there is no image yet, or no longer, nothing is seen. */
export class Texture {
  readonly address: string
  /** In pixels. */
  width: number
  height: number
  /** What the drawing side keeps for the image. */
  _upload: { destroy(): void } | undefined
  private source: Image | undefined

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

  get image(): Image | undefined {
    return this.source
  }
  set image(image: Image | undefined) {
    this._upload?.destroy()
    this._upload = undefined
    this.source = image
    if (image) {
      this.width = image.width
      this.height = image.height
    }
    screen.stale = true
  }

  get ready(): boolean {
    return this.source !== undefined
  }

  /** Gives the image's memory back. */
  release(): void {
    if (this.source && 'close' in this.source) this.source.close()
    this.image = undefined
  }
}
