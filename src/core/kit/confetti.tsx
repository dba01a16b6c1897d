import {
  Component,
  easeIn,
  easeOut,
  fadeOut,
  moveBy,
  Node,
  type NodeProps,
  rotateBy,
  Shapes,
  together,
} from '#engine'
import { getMathAreaNum } from '../../mgrs/code_base/random'
import { color, qualityColor } from '../../skin/look'

const COLORS = [color.gold, color.red, color.blue, color.plumPale, color.brassLight, qualityColor.onDark[2]!]
const SCRAPS = 48

/** Scraps of paper that burst from its place and flutter down. */
export class Confetti extends Component {
  static layout = (props: NodeProps) => <node {...props} />

  override onLoad(): void {
    for (let i = 0; i < SCRAPS; i++) {
      const scrap = new Node('scrap')
      const fall = getMathAreaNum(2.4, 3.6)
      scrap
        .addComponent(Shapes)
        .drawing.roundRect({ x: -9, y: -5, width: 18, height: 10 }, 3, { fill: COLORS[i % COLORS.length]! })
      scrap.angle = getMathAreaNum(0, 180)
      this.node.addChild(scrap)
      scrap.runAction(
        moveBy(0.45, getMathAreaNum(-370, 370), getMathAreaNum(-120, 380), easeOut(3)),
        together(
          moveBy(fall, getMathAreaNum(-50, 50), -420, easeIn(1.4)),
          rotateBy(fall, getMathAreaNum(-540, 540)),
        ),
        fadeOut(0.3),
      )
    }
  }
}
