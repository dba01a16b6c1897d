/*
 * Draws a car of the wheel with its chest, goal and tick. BoxChest does the common work of a box,
 * and this class adds only the car's picture and the handler for a tap.
 */
import { Sprite } from '#engine'
import { type Box, BoxChest, Piece, pressable, Txt } from '../../core/kit'
import { skinAtlas } from '../../skin/atlas'

export const layout = (
  <node width={112} height={130} use={pressable('didClickBox')}>
    <node name="light">
      <Piece name="rays" is="rays" width={260} height={260} />
      <Piece is="glow" width={190} height={190} />
    </node>
    <node name="car">
      <sprite name="spCar" frame="skin/fair-car" scale={0.76} />
      <sprite name="chest" width={72} height={72} anchor={[0.5, 0]} y={-38} />
      <Txt name="goal" as="count" size={25} dark y={-42} />
      <Piece name="tick" is="tick" width={40} height={40} x={36} y={-14} hidden />
    </node>
  </node>
)

/** A car of the big wheel, with a box that the carnival's points open. */
export class lanternFestival_carnival_box_unit extends BoxChest {
  /**
   * The arguments go to BoxChest unchanged, and only the car's frame is chosen here: "fair-car"
   * once the box is reached, "fair-car-off" before.
   */
  override show(box: Box, reached: boolean, chosen: boolean, tap: () => void): void {
    super.show(box, reached, chosen, tap)
    this.part('spCar', Sprite).spriteFrame = skinAtlas.getSpriteFrame(reached ? 'fair-car' : 'fair-car-off')
  }

  /**
   * The layout finds this handler by its name, and it passes the tap on to BoxChest.
   */
  didClickBox(): void {
    this.tapped()
  }
}
