import { assets, Component, Sprite, SpriteFrame, Texture } from '#engine'
import { settings } from '../../config'
import { coverWindow } from '../../core/component/page_edges'
import { openScene } from '../../scenes'
import { fitLogo } from '../login/platform_pictures'

export const layout = (
  <node cover>
    <sprite name="spBg" />
    <sprite name="spTitle" y={370} />
  </node>
)

/** The platform's background and logo, shown for a moment in front of the game. No manager is there yet. */
export class init extends Component {
  override onLoad(): void {
    coverWindow(this.part('spBg'), this.node)
    fitLogo(this.part('spTitle'))
    const seconds = settings.initSceneTime || 0
    if (seconds) {
      this.show('spBg', `bg${settings.PlatBgImgType || 1}`)
      this.show('spTitle', `logo${settings.PlatImgType || 1}`)
    }
    this.scheduleOnce(() => this.goOn(), seconds)
  }

  private show(part: string, picture: string): void {
    const sprite = this.part(part, Sprite)
    assets.load(`${settings.RES_SERVER}art/loginLogo/${picture}.png`, (_error, texture) => {
      if (sprite.isValid && texture instanceof Texture) sprite.spriteFrame = new SpriteFrame(texture)
    })
  }

  private goOn(): void {
    openScene('game').catch((error) => console.error('The game cannot be shown', error))
  }
}
