import { Mask, type NodeProps, type NodeRecord, Sprite, SpriteFrame } from '#engine'
import { BaseComponent } from '../component/base_component'
import { Piece, painted } from './pieces'

export interface LandscapeProps extends NodeProps {
  land?: 'glade' | 'dusk' | 'arena' | 'room' | undefined
  /** Without card and frame, from edge to edge. */
  bare?: boolean | undefined
  /** Of the height that the card has no room for, this share is cut off below. */
  cutBelow?: number
}

/** From the edge of the card to the picture. */
export const LAND_RIM = { left: 8, right: 8, top: 7, bottom: 11 }
const CORNER = 17
const CUT_BELOW = { glade: 0.6, dusk: 0.15, arena: 0.55, room: 0.1 }

/** A picture of a place in a card, of any size: it is scaled to cover the card. */
export class Landscape extends BaseComponent {
  static layout({ land = 'glade', bare, cutBelow = CUT_BELOW[land], ...props }: LandscapeProps): NodeRecord {
    return (
      <node
        width={688}
        height={320}
        {...props}
        use={bare ? [] : painted('card')}
        fields={{ corner: bare ? 0 : CORNER, cutBelow }}
      >
        <mask name="window" {...(bare ? { cover: true } : LAND_RIM)}>
          <sprite name="land" frame={`skin/land-${land}`} anchor={[0.5, 0]} />
        </mask>
        {!bare && <Piece is="mode-frame" {...LAND_RIM} />}
      </node>
    )
  }

  corner = 0
  cutBelow = 0

  override initWidget(): void {
    // The picture hides the middle of the card, once it is there.
    const card = this.node.getComponent(Sprite)
    if (card?.spriteFrame && this.part('land', Sprite).spriteFrame?.texture.ready) {
      card.spriteFrame = new SpriteFrame(card.spriteFrame.texture, { ...card.spriteFrame, hollow: true })
    }
    for (const part of ['window', 'land']) this.part(part).on('size', () => this.cover())
    this.cover()
  }

  /** A picture of the resource server in place of its own, which stays until that has come. */
  showLand(path: string): void {
    this.autoSetSprite(this.part('land', Sprite), path, undefined, true)
  }

  private cover(): void {
    const { box } = this.part('window')
    const land = this.part('land')
    land.setScale(Math.max(box.width / land.width, box.height / land.height))
    land.y = box.y - (land.height * land.scaleY - box.height) * this.cutBelow
    if (!this.corner) return
    const { drawing } = this.part('window', Mask)
    drawing.clear()
    drawing.roundRect(box, this.corner)
  }
}
