import { Component, Sprite, SpriteState } from '#engine'

/** Shows its node's picture in grey. */
export class SpriteGray extends Component {
  override start(): void {
    this.setGray()
  }

  setGray(): void {
    this.getComponent(Sprite)?.setState(SpriteState.grey)
  }
}
