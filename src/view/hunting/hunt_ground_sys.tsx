import { FullView, List, Purse } from '../../core/kit'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { hunting_item_unit } from './hunting_item_unit'

export const layout = (
  <FullView title={['猎场', 'Hunting grounds', '사냥터']} fields={{ closeUIBase: true }}>
    <row right={0} top={0} gap={20}>
      <Purse is="cur-coin" currency={2} />
      <Purse is="cur-diamond" currency={1} />
    </row>
    <List
      name="grounds"
      cell="hunting_item_unit"
      left={-12}
      right={-12}
      top={54}
      bottom={0}
      gap={0}
      columns={1}
      grow
      empty={['猎场还没有开放', 'The hunting grounds are closed', '사냥터가 아직 열리지 않았습니다']}
      ending={['轻一点，别吓跑它们', 'Tread softly, or they’ll hear you', '놀라지 않게 살금살금 가세요']}
      emptyIcon="icon-creature"
    />
  </FullView>
)

/** The hunting grounds, a card each. */
export class hunt_ground_sys extends view_base {
  override initWidget(): void {
    this.follow(this.draw)
  }

  private draw(): void {
    this.list('grounds', hunting_item_unit).showItem(zqx.NewStore.getData('HuntingData').list ?? [])
  }
}
