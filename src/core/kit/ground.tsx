import { type NodeProps, type NodeRecord, Sprite } from '#engine'
import type { PieceName } from '../../skin/piece'
import { BaseComponent } from '../component/base_component'
import { Piece } from './pieces'

export type GroundName = Extract<PieceName, `fest-${string}` | 'moment-land' | 'sea-chart'>

/**
 * A place that covers what it lies in, mostly a whole window, in its own size or larger. Its picture is fetched when it
 * is first seen.
 */
export class Ground extends BaseComponent {
  static layout = ({ is, ...props }: NodeProps & { is?: GroundName | undefined }): NodeRecord => (
    <node cover {...props}>
      {is ? <Piece name="ground" is={is} /> : <sprite name="ground" />}
    </node>
  )

  private readonly sprite = this.part('ground', Sprite)

  override initWidget(): void {
    for (const node of [this.node, this.part('ground')]) node.on('size', () => this.cover())
    this.cover()
  }

  /** A picture of the resource server. */
  showLand(path: string): void {
    this.autoSetSprite(this.sprite, path)
  }

  override cleanUp(): void {
    this.sprite.spriteFrame?.texture.rest()
    super.cleanUp()
  }

  private cover(): void {
    const { width, height } = this.node
    const ground = this.part('ground')
    ground.setScale(Math.max(1, width / ground.width, height / ground.height))
  }
}
