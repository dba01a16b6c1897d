import { getRewardPath } from '../../core/component/picture_paths'
import { Btn, Gauge, painted } from '../../core/kit'
import { buildingAt, levelRow, outputOf, storedIn } from '../../mgrs/code_base/homeland'
import { tell, text } from '../../mgrs/code_base/say'
import { type HomeBuild, Proto_MAP } from '../../protocol'
import { Collect } from '../../rules/homeland'
import { BuildingLayout, home_buildbase, Step, TOP_LEVEL } from './home_buildbase'

export const layout = (
  <BuildingLayout>
    <Step name="Capacity" />
    <node width={552} height={96} use={painted('inset')}>
      <sprite name="spProItem" left={14} centerY={0} width={64} height={64} />
      <Gauge name="ndPro" left={88} right={180} centerY={0} />
      <Btn text={['收取', 'Collect', '수령']} as="small" right={14} centerY={-2} click="didClickGet" />
    </node>
  </BuildingLayout>
)

const CAPACITY = 1003516
const NOTHING_STORED = 1003521

/** The details of a workshop, with what it has made. */
export class home_buildmine_sys extends home_buildbase {
  override initWidget(): void {
    super.initWidget()
    this.schedule(this.drawStore, 1)
  }

  protected override draw(building: HomeBuild.BuildData): void {
    super.draw(building)
    const output = outputOf(building)
    this.write('txtCapacity', text(CAPACITY, levelRow(building)?.capacity ?? 0))
    this.write('txtNextCapacity', levelRow(building, 1)?.capacity ?? text(TOP_LEVEL))
    this.picture('spProItem', output && getRewardPath(output.id))
    this.drawStore()
  }

  private readonly drawStore = (): void => {
    const building = buildingAt(this.pos)
    if (building) this.part('ndPro', Gauge).show(storedIn(building), levelRow(building)?.capacity ?? 0)
  }

  didClickGet(): void {
    const building = buildingAt(this.pos)
    if (!building || !storedIn(building)) return tell(NOTHING_STORED)
    this.asking.ask(Proto_MAP.HomeBuild.MsgGetResourceReq, { type: Collect.one, index: this.pos })
  }
}
