import { assets, guarded, Texture, type Urgency } from '#engine'
import { settings } from '../../config'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'
import type { Loaded } from '../files'

/** One animation file: its parts are fetched once, for all who wait for it. */
export abstract class BaseAnimData<Clip> {
  /** What the file holds, once it is there. */
  clip: Clip | undefined
  released = false
  private readonly addresses: string[] = []
  /** On their way. */
  private readonly coming = new Set<string>()
  private urgency: Urgency = 'figure'
  private readonly _callbackList: ((clip?: Clip) => void)[] = []

  /** The path on the resource server, without an ending. */
  constructor(protected readonly _orginPath: string) {}

  /** Puts the file together from its parts. */
  protected abstract createAnimaClip(): Promise<Clip>

  /** Calls back at once when the file is there; with nothing when it can't be had. */
  load(callback: (clip?: Clip) => void, urgency: Urgency = 'figure'): void {
    if (this.clip) {
      for (const picture of this.pictures) picture.wake()
      return callback(this.clip)
    }
    this._callbackList.push(callback)
    if (urgency !== 'figure') {
      this.urgency = urgency
      for (const address of this.coming) assets.hurry(address, urgency)
    }
    if (this._callbackList.length > 1) return
    this.createAnimaClip().then(
      (clip) => {
        if (!this.released) this.clip = clip
        this.callback()
      },
      (error: unknown) => {
        warnOnce(`The animation ${this._orginPath} could not be loaded`, String(error))
        this.release()
        this.callback()
      },
    )
  }

  release(): void {
    this.released = true
    this.clip = undefined
    zqx.ResMgr.release(this.addresses.splice(0))
  }

  /** They come back when somebody asks for the file again. */
  restPictures(): void {
    for (const picture of this.pictures) picture.rest()
  }

  private get pictures(): Texture[] {
    return this.addresses.map((address) => assets.get(address)).filter((part) => part instanceof Texture)
  }

  protected fetch(ending: string): Promise<unknown> {
    const address = settings.RES_SERVER + this._orginPath + ending
    this.coming.add(address)
    return new Promise((resolve, reject) => {
      const arrived: Loaded = (error, part) => {
        this.coming.delete(address)
        if (error) return reject(error)
        this.addresses.push(address)
        if (this.released) this.release()
        resolve(part)
      }
      zqx.ResMgr.load(address, arrived, this.urgency)
    })
  }

  protected async fetchPicture(ending: string): Promise<Texture> {
    const picture = await this.fetch(ending)
    if (picture instanceof Texture) return picture
    throw new Error(`${this._orginPath}${ending} is no picture`)
  }

  /** The last one who asked hears first. */
  private callback(): void {
    for (const callback of this._callbackList.splice(0).reverse()) {
      guarded(`${this._orginPath}: its user failed`, () => callback(this.clip))
    }
  }
}
