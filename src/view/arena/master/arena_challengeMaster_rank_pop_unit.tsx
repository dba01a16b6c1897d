import { BaseComponent } from '../../../core/component/base_component'
import { getSignPath } from '../../../core/component/picture_paths'
import { looks, SpriteList } from '../../../core/component/sprite_list'
import { Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { elementName } from './series'

export const layout = (
  <sprite width={272} height={84} use={looks('skin/row', 'skin/row-on')}>
    <sprite name="spElement" width={52} height={52} left={16} centerY={3} />
    <Txt name="txtName" as="label" left={82} centerY={17} />
    <Txt name="txtRank" as="note" role="note" left={82} centerY={-11} />
  </sprite>
)

const [UNRANKED, PLACE] = [1002656, 1002657]

/** The player's place in one series. */
export class arena_challengeMaster_rank_pop_unit extends BaseComponent {
  initData(series: number, { rank }: { rank: number }): void {
    this.getComponent(SpriteList)!.index = rank > 0
    this.picture('spElement', getSignPath(series + 1))
    this.write('txtName', elementName(series))
    this.write('txtRank', rank > 0 ? text(PLACE, rank) : text(UNRANKED))
  }
}
