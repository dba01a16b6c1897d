import type { Sprite } from '#engine'
import type { BaseComponent } from '../../core/component/base_component'
import { globals } from '../../global'
import { textIfAny } from '../../mgrs/code_base/texts'
import { skinAtlas } from '../../skin/atlas'
import type { ButtonRow } from '../../tables/rows/buttonsort'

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

/** The name of a function button as a picture, where the table has no words for it. */
export const namePicture = (row: ButtonRow | undefined) =>
  row?.title && !textIfAny(row, 'name') ? `${globals.ResNetPath}buttonsort/${row.title}` : undefined
