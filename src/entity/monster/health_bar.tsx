import { Component, type NodeProps, type NodeRecord, ProgressBar, Shapes, scaleTo, wait } from '#engine'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { color } from '../../skin/look'
import type { PieceName } from '../../skin/piece'
import { zqx } from '../../zqx'

const WIDTH = 92
/** Of the skin's fills. */
const NATURAL = 20

/** A thin line in the track over a fighter. Its name leads to the `ProgressBar`. */
export function Line({ is, height, ...props }: NodeProps & { is: PieceName; height: number }): NodeRecord {
  const scale = height / NATURAL
  return (
    <progress {...props} width={WIDTH / scale} height={NATURAL} scale={scale}>
      <sprite frame={`skin/${is}`} height={NATURAL} />
    </progress>
  )
}

/** A fighter's health in the colour of its side. What was lost stays pale for a moment, then drains. */
export class HealthBar extends Component {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <node name="lost" x={-WIDTH / 2} scale={[0, 1]} use={{ type: 'shapes' }} />
        <progress name="bar" width={WIDTH / 0.6} height={NATURAL} scale={0.6}>
          <sprite name="kzvBlood" height={NATURAL} use={looks('skin/bar-green', 'skin/bar-red')} />
        </progress>
      </node>
    )
  }

  override onLoad(): void {
    const { drawing } = this.part('lost', Shapes)
    drawing.roundRect({ x: 0, y: -5, width: WIDTH, height: 10 }, 5, { fill: color.page })
  }

  setSide(realSide: number): void {
    this.part('kzvBlood', SpriteList).index = realSide - 1
  }

  show(hp: number, most: number): void {
    const bar = this.part('bar', ProgressBar)
    const lost = this.part('lost')
    const beat = 0.3 / zqx.SkillMgr._nowSpeed
    lost.scaleX = Math.max(lost.scaleX, bar.progress)
    bar.progress = most && hp / most
    lost.stopAllActions()
    lost.runAction(wait(beat), scaleTo(beat, bar.progress, 1))
  }
}
