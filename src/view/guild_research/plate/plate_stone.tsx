/*
 * Places the plate's eight stones, gives each a tap area in its own outline, and draws it by its
 * status. The layout works out position and outline from the stone's id, while draw looks the
 * stone up again by that id, so it has to be called after each change in the store.
 */
import { component, fadeTo, forever, type NodeRecord, Sprite, sequence, type Vec2 } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { SpecialClick } from '../../../core/component/special_click'
import { canRaiseBadge, platePicture, Status, stoneOf } from './plate'

const FIRST_STONE = 82065
export const STONE_IDS = Array.from({ length: 8 }, (_, at) => FIRST_STONE + at)

/** Six stones make the ring, clockwise from the top; two halves, right and left, its heart. */
const [RING, HEART, RIM] = [6, 122, 272]
const PICTURE = 300

/**
 * Degrees run clockwise from the top, since sine gives x: toward(90, 100) is (100, 0).
 */
const toward = (degrees: number, reach: number): Vec2 => ({
  x: reach * Math.sin((degrees * Math.PI) / 180),
  y: reach * Math.cos((degrees * Math.PI) / 180),
})

/** A stone's middle on the plate, and its outline from there. */
function shapeOf(at: number): { middle: Vec2; points: Vec2[] } {
  // Stone 1 of the ring is centred on 60 degrees, 30 to either side, with its middle at reach 197.
  // Stone 6, the right half of the heart, is centred on 90 degrees with its middle at reach 61.
  const [angle, half, inner, outer] =
    at < RING ? [60 * at, 30, HEART, RIM] : [90 + 180 * (at - RING), 90, 0, HEART]
  const middle = toward(angle, (inner + outer) / 2)
  const arc = (reach: number) =>
    [-3, -2, -1, 0, 1, 2, 3].map((step) => toward(angle + (half * step) / 3, reach))
  // The inner arc runs backwards so that the outline goes round without crossing itself. For the
  // heart's halves it shrinks to the centre point.
  const corners = [...arc(outer), ...arc(inner).reverse()]
  return { middle, points: corners.map(({ x, y }) => ({ x: x - middle.x, y: y - middle.y })) }
}

/** One of the plate's eight stones. */
export class PlateStone extends BaseComponent {
  static layout({ name, stoneId }: { name: string; stoneId: number }): NodeRecord {
    const { middle, points } = shapeOf(stoneId - FIRST_STONE)
    const size = { width: PICTURE, height: PICTURE }
    return (
      <node name={name} {...middle} {...size} fields={{ stoneId }} use={component(SpecialClick, { points })}>
        <sprite name="spStone" {...size} />
        <sprite name="spGlow" {...size} hidden />
      </node>
    )
  }

  private stoneId = FIRST_STONE

  onTap(tapped: () => void): void {
    this.getComponent(SpecialClick)!.setClickFunc(tapped)
  }

  draw(): void {
    const stone = stoneOf(this.stoneId)
    const status = stone?.stoneStatus ?? Status.locked
    const pictured = (look: string | number) => platePicture(`shipan/${this.stoneId - FIRST_STONE}_${look}`)
    // Glowing shares the picture of active; the glow is a sprite of its own.
    this.autoSetSprite(
      this.part('spStone', Sprite),
      pictured(Math.min(status, Status.active)),
      undefined,
      true,
    )

    const glow = this.part('spGlow')
    const glows = status === Status.glowing || (!!stone && canRaiseBadge(stone))
    // Leaves a running pulse alone, so that drawing again doesn't restart it.
    if (glows === glow.active) return
    glow.stopAllActions()
    glow.active = glows
    if (!glows) return
    this.picture('spGlow', pictured('glow'))
    glow.runAction(forever(sequence(fadeTo(0.5, 255), fadeTo(0.5, 0), fadeTo(0.5, 255))))
  }
}
