import { Component } from '#engine'

/** Shows its node and all below it like a black-and-white negative. */
export class Negative_Black_White extends Component {
  override onEnable(): void {
    this.node.negative = true
  }
  override onDisable(): void {
    this.node.negative = false
  }
}
