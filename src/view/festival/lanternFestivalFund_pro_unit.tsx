import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, Txt } from '../../core/kit'
import { zqx } from '../../zqx'

export const layout = (
  <node width={96} height={48}>
    <Piece is="radio-off" width={36} height={36} />
    <Piece name="ndStar" is="star-gold" width={52} height={52} y={2} />
    <Txt name="txtNum" as="count" y={-40} />
  </node>
)

/** A marker is as wide as so many points. */
const POINTS = 20

/** A level's place on the fund's bar. */
export class lanternFestivalFund_pro_unit extends BaseComponent {
  /** Pixels for each point. */
  getScl(): number {
    return this.node.width / POINTS
  }

  setPosX(points: number): void {
    this.node.x = points * this.getScl()
  }

  setStars(reached: boolean): void {
    this.shown('ndStar', reached)
  }

  setNum(points: number, colorId: number): void {
    this.write('txtNum', points)
    zqx.CodeBase.getColorCfg(this.part('txtNum', Label), colorId)
  }
}
