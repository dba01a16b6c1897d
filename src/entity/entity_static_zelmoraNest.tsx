import type { FingerEvent } from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { AnimHolder, Rich, Strip } from '../core/kit'
import { globals } from '../global'
import { NestGrade, nestRecord } from '../mgrs/code_base/nests'
import type { NestRow } from '../tables/rows/nest'
import { zqx } from '../zqx'
import { isNear } from './walk'

const NEST_WAY = 103
/** How far a finger may slip in a tap. */
const TAP = 16
const LOOPS = [
  { grade: NestGrade.hard, part: 'ndDifficult', animation: 10014 },
  { grade: NestGrade.nightmare, part: 'ndLegend', animation: 10015 },
]

export const layout = (
  <node width={180} height={200} anchor={[0.5, 0.3]}>
    <sprite name="spNest" width={176} height={176} y={52} />
    <AnimHolder name="ndDifficult" hidden />
    <AnimHolder name="ndLegend" hidden />
    <Strip is="pill" height={44} y={-44} padding={{ left: 20, right: 20 }}>
      <Rich name="rtNestName" as="label" dark />
    </Strip>
  </node>
)

/** A nest on the map of the nests, in the look of its grade. */
export class entity_static_zelmoraNest extends BaseComponent {
  private row!: NestRow

  setZelmoraNest(row: NestRow): void {
    this.row = row
  }

  override initWidget(): void {
    this.write('rtNestName', zqx.CodeBase.getConfigRealStr(this.row, 'name'))
    this.picture('spNest', `${globals.ResNetPath}nest/plain`)
    this.follow(this.showGrade)
    // No button: a finger that drags the map by a nest ends on that nest too.
    this.node.on('touch-end', ({ finger }: FingerEvent) => {
      if (isNear(finger.start, finger.point, TAP)) this.didClickOpen()
    })
  }

  didClickOpen(): void {
    const item = nestRecord(this.row.id)
    if (item) zqx.CodeBase.openDesignatedUI(NEST_WAY, { item, cfg: this.row })
  }

  private showGrade(): void {
    const shown = nestRecord(this.row.id)?.diffLv ?? NestGrade.normal
    this.shown('spNest', shown === NestGrade.normal)
    for (const { grade, part, animation } of LOOPS) {
      const holder = this.part(part, AnimHolder)
      this.shown(part, grade === shown)
      if (grade === shown && !holder.playing) holder.play(animation, 0)
    }
  }
}
