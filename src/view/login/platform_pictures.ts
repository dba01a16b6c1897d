import type { Node, Sprite } from '#engine'
import { coverWindow } from '../../core/component/page_edges'
import { globals } from '../../global'
import { zqx } from '../../zqx'
import type { view_base } from '../view_base'

/** Room for a logo: one that is as high as wide or higher, and a wide one. */
const LOGO = { height: 301, width: 578 }

/** The platform's logo over its picture that fills the window, in the player's language. */
export class PlatformPictures {
  constructor(
    private readonly view: view_base,
    private readonly logo: Sprite,
    private readonly ground: Sprite,
    private readonly name: 'login' | 'loading',
  ) {
    fitLogo(logo.node)
    coverWindow(ground.node, view.node)
  }

  /** Again whenever the platform or the player may have chosen others; what is shown already stays. */
  show(loaded?: () => void): void {
    const { getLogoSpNum, getBgSpNum, getLoadingSpNum } = zqx.CodeBase
    const wanted = [
      [this.logo, 'logo', getLogoSpNum()],
      [this.ground, this.name, this.name === 'login' ? getBgSpNum() : getLoadingSpNum()],
    ] as const
    for (const [sprite, , variant] of wanted) if (!variant) this.view.releaseNetPath(sprite, sprite._picUrl)
    const list = wanted.flatMap(([sprite, name, variant]): [Sprite, string, null, boolean][] =>
      variant ? [[sprite, `${globals.ResNetPath}loginLogo/${name}${variant}`, null, true]] : [],
    )
    const old = list.flatMap(([{ _picUrl }, path]) => (_picUrl && _picUrl !== path ? _picUrl : []))
    this.view.autoSetSpriteBat(list, () => {
      for (const path of old) this.view.releaseNetPath(null, path)
      loaded?.()
    })
  }

  /** Hidden, the large one needs no memory. */
  rest(): void {
    this.ground.spriteFrame?.texture.rest()
  }
}

/** Keeps a logo within its room, however large its picture is. */
export function fitLogo(logo: Node): void {
  logo.on('size', () => {
    const { width, height } = logo
    logo.setScale(Math.min(1, height >= width ? LOGO.height / height : LOGO.width / width))
  })
}
