import { Sprite } from '#engine'
import { settings } from '../../config'
import { zqx } from '../../zqx'

/** A sprite whose picture lies on the resource server. */
export class NetSprite extends Sprite {
  iconid = ''
  iconpath = ''
  private address = ''

  override onLoad(): void {
    if (!this.iconid || !this.iconpath) return
    const path = this.iconpath + this.iconid
    this.address = `${settings.RES_SERVER}${path}.png`
    zqx.ResMgr.getSpriteFrameFromNet(path, (error, frame) => {
      // What failed is not held.
      if (error) this.address = ''
      if (this.isValid && frame) this.spriteFrame = frame
    })
  }

  override cleanUp(): void {
    if (this.address) zqx.ResMgr.release(this.address)
  }
}
