import { BaseComponent } from '../../core/component/base_component'
import { Gauge, Piece, Stamp, Txt } from '../../core/kit'
import { factsOfTask } from './task_facts'

const line = { left: 116, right: 210, overflow: 'shrink' } as const

export const layout = (
  <Piece is="row" width={688} height={122}>
    <Piece is="round" width={88} height={88} left={14} centerY={2}>
      <sprite name="spIcon" width={56} height={56} y={3} />
    </Piece>
    <Txt name="txtName" as="rowTitle" top={22} height={36} {...line} />
    <Txt name="txtDes" as="note" role="note" top={62} height={30} {...line} />
    <Gauge name="progress" width={180} right={20} centerY={2} />
    <Stamp name="ndDone" text={1001492} right={36} centerY={2} />
  </Piece>
)

/** A task of a chapter; it completes by itself. */
export class activeQuestTask_down_task_unit extends BaseComponent {
  readonly wide = true

  initData(_index: number, { id, value }: { id: number; value: number }): void {
    const { name, description, goal, icon } = factsOfTask(id)
    const done = value >= goal
    this.picture('spIcon', icon)
    this.write('txtName', name)
    this.write('txtDes', description)
    this.shown('ndDone', done)
    this.shown('progress', !done)
    this.part('progress', Gauge).show(Math.min(value, goal), goal)
  }
}
