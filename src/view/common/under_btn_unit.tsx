/*
 * Draws a tab from its row in the button table: icon, caption, a picture of the name and the red
 * mark. The name's picture is scaled once it has loaded, as its size isn't known before.
 */
import { Sprite } from '#engine'
import { Badge, Slot } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { namePicture, showButtonPicture } from './button_picture'
import { SlotTab } from './slot_tab'

export const layout = (
  <Slot iconName="spIcon" label="txtName" click="didClick">
    <sprite name="spName" y={-40} />
    <Badge name="redPoint" x={34} y={44} right={undefined} top={undefined} />
  </Slot>
)

/** What a tab of the strip shows. */
export interface StripTab {
  btnId?: number | undefined
  width: number
}

/** A tab at the foot of the tab container. */
export class under_btn_unit extends SlotTab<StripTab> {
  protected draw({ btnId = 0, width }: StripTab): void {
    const row = Config('buttonsort')?.[btnId]
    this.node.width = width
    showButtonPicture(this, this.part('spIcon', Sprite), row?.icon, 'buttonsort')
    this.caption(zqx.CodeBase.textIfAny(row, 'name'))
    this.showName(namePicture(row))
    this.redKey(btnId)
  }

  private showName(picture: string | undefined): void {
    const sprite = this.part('spName', Sprite)
    // Without a name picture, the sprite gives up its path instead of loading one.
    if (!picture) return this.releaseNetPath(sprite)
    this.autoSetSprite(sprite, picture, (error) => {
      const { width, height } = sprite.node
      // Fits the picture into 132 by 32 without distortion: 264 by 40 gives min(0.5, 0.8), so 0.5.
      // Smaller pictures are enlarged; after an error the scale stays.
      if (!error) sprite.node.setScale(Math.min(132 / width, 32 / height))
    })
  }
}
