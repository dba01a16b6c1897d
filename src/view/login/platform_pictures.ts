import type { Node, Sprite } from '#engine'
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
    view.node.on('size', () => this.fit())
  }

  /** Again whenever the platform or the player may have chosen others; what is shown already stays. */
  show(loaded?: () => void): void {
    const { getLogoSpNum, getBgSpNum, getLoadingSpNum } = zqx.CodeBase
    const ground = this.name === 'login' ? getBgSpNum() : getLoadingSpNum()
    const wanted = [
      [this.logo, 'logo', getLogoSpNum()],
      [this.ground, this.name, ground],
    ] as const
    const list = wanted.flatMap(([sprite, name, variant]): [Sprite, string, null, boolean][] =>
      variant ? [[sprite, `${globals.ResNetPath}loginLogo/${name}${variant}`, null, true]] : [],
    )
    this.view.autoSetSpriteBat(list, () => {
      this.fit()
      loaded?.()
    })
  }

  private fit(): void {
    if (!this.view.isValid) return
    fitLogo(this.logo.node)
    coverWindow(this.ground.node, this.view.node)
  }
}

function fitLogo(logo: Node): void {
  const { width, height } = logo
  const share = height >= width ? LOGO.height / height : LOGO.width / width
  logo.setScale(Math.min(1, share))
}

/** Makes a picture large enough for the window; one that is larger stays as it is. */
export function coverWindow(picture: Node, window: Node): void {
  const share = Math.max(window.width / picture.width, window.height / picture.height)
  if (Number.isFinite(share)) picture.setScale(Math.max(1, share))
}
