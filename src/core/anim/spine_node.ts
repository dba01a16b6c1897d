import { Component, type Node, Skeleton } from '#engine'

export interface Follower {
  bone: string
  node: Node
}

/** Hangs nodes on the bones of its node's skeleton. They end with it. */
export class SpineNode extends Component {
  private followers: readonly Follower[] = []

  initData(followers: readonly Follower[]): void {
    this.followers = followers
  }

  override update(): void {
    const skeleton = this.getComponent(Skeleton)
    for (const { bone: name, node } of this.followers) {
      const bone = skeleton?.bone(name)
      if (!bone) continue
      if (node.parent !== this.node) this.node.addChild(node)
      node.setPosition(bone.worldX, bone.worldY)
      node.setScale(bone.worldScaleX, bone.worldScaleY)
      node.angle = bone.worldRotation
    }
  }

  override cleanUp(): void {
    for (const { node } of this.followers) node.destroy()
  }
}
