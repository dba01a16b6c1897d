import { Component, type Node, Skeleton } from '#engine'

export interface Follower {
  bone: string
  node: Node
}

/** Lets nodes hang on the bones of its node's skeleton. They end with it. */
export class SpineNode extends Component {
  private followers: readonly Follower[] = []

  initData(followers: readonly Follower[]): void {
    this.followers = followers
    for (const { node } of followers) this.node.addChild(node)
  }

  override update(): void {
    const skeleton = this.getComponent(Skeleton)
    for (const { bone: name, node } of this.followers) {
      const bone = skeleton?.bone(name)
      if (!bone) continue
      node.setPosition(bone.worldX, bone.worldY)
      node.setScale(bone.worldScaleX, bone.worldScaleY)
      node.angle = bone.worldRotation
    }
  }
}
