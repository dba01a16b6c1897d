import type { Sprite } from '#engine'
import type { BaseComponent } from '../../core/component/base_component'
import { globals } from '../../global'
import { skinAtlas } from '../../skin/atlas'

/** Shows the picture of a function button: the skin's own where it has one, else the resource server's. */
export function showButtonPicture(
  owner: BaseComponent,
  sprite: Sprite,
  icon?: string,
  folder = 'buttonicon',
): void {
  const own = icon && skinAtlas.getSpriteFrame(`icon-${icon}`)
  if (own) {
    // A picture that is still on its way would come on top.
    owner.releaseNetPath(sprite)
    sprite.spriteFrame = own
  } else if (icon) owner.autoSetSprite(sprite, `${globals.ResNetPath}${folder}/${icon}`)
}
