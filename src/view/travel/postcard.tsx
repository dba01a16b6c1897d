import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import type { TravelEventRow } from '../../tables/rows/travelevent'
import { travelPicture } from './agency'

/** The picture side of a postcard: a view, and a stamp in its corner. */
export class Postcard extends BaseComponent {
  static layout({ width, ...props }: NodeProps & { width: number }): NodeRecord {
    const stamp = width / 4.6
    return (
      <node width={width} height={width / 1.5} {...props}>
        <sprite name="view" cover />
        <sprite name="stamp" width={stamp} height={stamp} right={width / 26} top={width / 26} rotation={6} />
      </node>
    )
  }

  show({ pic1, pic2 }: TravelEventRow): void {
    this.picture('view', travelPicture(pic1))
    this.picture('stamp', travelPicture(pic2))
  }
}
