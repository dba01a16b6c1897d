import { Component, Sprite, type Vec2 } from '#engine'
import { globals } from '../../global'
import { type Picture, pictureOf } from './sprite_list'
import { wrapIndex } from './wrap_index'

export interface LanguageList {
  sprite: Picture
  /** Where the node stands with this picture. */
  pos?: Vec2
  changePos?: boolean
}

/** Shows its node's picture in the player's language: Chinese, English, Korean. */
export class LanguageSprite extends Component {
  spriteList: readonly LanguageList[] = []
  index = 0

  override onLoad(): void {
    this.setIndex(globals.LanguageIndex)
  }
  // The language changes while screens are hidden.
  override onDisable(): void {
    this.setIndex(globals.LanguageIndex)
  }

  setIndex(index: unknown): void {
    this.index = wrapIndex(index, this.spriteList.length)
    const sprite = this.getComponent(Sprite)
    const look = this.spriteList[this.index]
    if (!sprite || !look) return
    sprite.spriteFrame = pictureOf(look.sprite)
    if (look.changePos && look.pos) this.node.position = look.pos
  }
  setSpriteList(list: readonly LanguageList[]): void {
    this.spriteList = list
    this.setIndex(this.index)
  }
}
