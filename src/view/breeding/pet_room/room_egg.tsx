import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { AnimHolder, Piece } from '../../../core/kit'
import { hatchValue } from '../../../rules/breeding'
import { color } from '../../../skin/look'
import { configNumbers } from '../../../tables/config_value'
import { petHeadPath } from '../../pet'
import { groupOfEgg } from '../house'
import type { Resident } from './residents'

type Point = readonly [x: number, y: number]

// biome-ignore format: a table
const CRACKS: Point[][] = [
  [[0, 104], [-14, 72], [8, 50], [-10, 22]],
  [[96, 10], [64, -2], [52, 22], [22, -10], [-10, 22]],
  [[-98, -14], [-66, -30], [-48, -4], [-22, -46], [10, -30], [22, -72]],
]

/** What leads to each stage from 1; the last is the hatch. */
const BREAKS = ['lie1', 'lie2', 'lie3', 'liekai']
const SLOWLY = 0.5
const THRESHOLDS = 10361

/** The hatch values from which the stages 1 to 4 begin. */
export const stageThresholds = () => configNumbers(THRESHOLDS).slice(1)

function Stroke({ from: [x, y], to: [toX, toY] }: { from: Point; to: Point }): NodeRecord {
  const [across, up] = [toX - x, toY - y]
  const rotation = (-Math.atan2(up, across) * 180) / Math.PI
  return (
    <node x={x + across / 2} y={y + up / 2} rotation={rotation}>
      <Piece is="line" width={Math.hypot(across, up) + 4} height={6} color={color.ink} />
    </node>
  )
}

/** The egg in the room, with the cracks that its hatch value has made. Its place is that of its foot. */
export class RoomEgg extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <Piece is="shadow" width={240} height={72} y={6} />
        <sprite name="spEgg" y={112} width={256} height={256}>
          {CRACKS.map((points, at) => (
            <node name={`crack${at}`} hidden>
              {points.slice(1).map((to, from) => (
                <Stroke from={points[from]!} to={to} />
              ))}
            </node>
          ))}
        </sprite>
        <AnimHolder name="model" />
      </node>
    )
  }

  private readonly model = this.part('model', AnimHolder)
  private stage: number | undefined

  /** The next egg is another one. */
  forget(): void {
    this.stage = undefined
    this.model.clear()
  }

  /** It shakes when it has cracked further since the last showing. */
  show(egg: Resident): void {
    const stage = stageThresholds().filter((least) => hatchValue(egg) >= least).length
    const before = this.stage ?? stage
    const icon = groupOfEgg(egg.id)?.eggicon
    this.stage = stage
    this.picture('spEgg', icon && petHeadPath(icon))
    for (const at of CRACKS.keys()) this.shown(`crack${at}`, at < stage && stage < BREAKS.length)
    if (stage > before) this.crack(egg, stage, () => this.shown('spEgg', true))
    else this.shown('spEgg', !this.model.playing)
  }

  hatch(egg: Resident, ended: () => void): void {
    this.crack(egg, BREAKS.length, ended)
  }

  private crack({ id }: Resident, stage: number, ended: () => void): void {
    const animation = groupOfEgg(id)?.animpathid
    const spineName = BREAKS[stage - 1]
    if (!animation || !spineName) return ended()
    this.shown('spEgg', false)
    this.model.play(animation, { spineName }, ended, SLOWLY)
  }
}
