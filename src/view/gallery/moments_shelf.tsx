import { BaseComponent } from '../../core/component/base_component'
import { Moment, MomentTitle } from '../../core/kit'
import { Shelf } from './shelf'

const MOMENTS = ['friend', 'change', 'thing']

export const layout = (
  <Shelf>
    {MOMENTS.map((name) => (
      <mask left={0} right={0} height={1150}>
        <Moment name={name}>
          <MomentTitle text={['伟大的时刻', 'A great moment!', '위대한 순간!']} />
        </Moment>
      </mask>
    ))}
  </Shelf>
)

/** Great moments, which have a whole window for themselves in the game. */
export class moments_shelf extends BaseComponent {
  override initWidget(): void {
    this.part('friend', Moment).meet(1091, { shut: true })
    this.part('change', Moment).evolve(1012, 1013)
    this.part('thing', Moment).showThing(8057)
  }
}
