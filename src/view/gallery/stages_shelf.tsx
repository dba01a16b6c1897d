import { BaseComponent } from '../../core/component/base_component'
import { Awakenings, Landscape, Plinth, Stage, Stars, StatGrid } from '../../core/kit'
import { someCreatures } from './creature_samples'
import { Shelf, Specimens } from './shelf'

const RIVALS = [-220, 0, 220]

export const layout = (
  <Shelf>
    <Stage name="grown" land="dusk" left={0} right={0} />
    <row gap={8}>
      <Stage name="species" width={340} />
      <Stage name="trainer" width={340} />
    </row>
    <Landscape land="arena" left={0} right={0}>
      {RIVALS.map((x, at) => (
        <Plinth name={`rival${at}`} size={216} x={x} y={x ? -88 : -76} />
      ))}
    </Landscape>
    <Specimens of="StatGrid, Stars, Awakenings">
      <StatGrid name="stats" />
      <StatGrid name="bars" bars />
      <row gap={32}>
        <Stars name="stars" />
        <Stars name="rating" plain />
        <Awakenings name="awakenings" />
      </row>
    </Specimens>
  </Shelf>
)

/** Figures on stages, and what is told about them. */
export class stages_shelf extends BaseComponent {
  override initWidget(): void {
    this.part('grown', Stage).show(someCreatures(1)[0], { mostStars: 10, grade: 5, group: 2 })
    this.part('species', Stage).show(1091)
    this.part('trainer', Stage).showTrainer({ name: 'Linnea', lv: 37, sex: 2 })
    this.part('rival0', Plinth).showTrainer({ wardrobe: 3 })
    this.part('rival1', Plinth).show(1083)
    this.part('rival2', Plinth).show(undefined)
    this.part('stats', StatGrid).show([
      { type: 1, value: 3240, next: 3560 },
      { type: 4, value: 488, next: 536 },
      { type: 2, value: 612 },
      [3, 250, 1],
      { type: 6, value: 175, gain: 13 },
      { name: 'Wins', value: 86 },
    ])
    this.part('bars', StatGrid).show([
      { type: 1, value: 32, max: 100 },
      { type: 5, value: 452, share: 0.6 },
    ])
    this.part('stars', Stars).show(7, 10)
    this.part('rating', Stars).show(2, 3)
    this.part('awakenings', Awakenings).show(3)
  }
}
