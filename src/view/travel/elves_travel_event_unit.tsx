import { registerPrefab } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, painted, Txt } from '../../core/kit'
import { color } from '../../skin/look'
import type { TravelEventRow } from '../../tables/rows/travelevent'
import { zqx } from '../../zqx'
import { Postcard } from './postcard'

const layout = (
  <node width={298} height={250} use={painted('row')}>
    <Postcard name="postcard" width={274} top={12}>
      <node name="ndLock" cover>
        <Piece is="cell-1" cover color={color.ink} opacity={200} />
        <Piece is="lock" />
      </node>
    </Postcard>
    <Txt name="txtName" as="label" bottom={18} width={266} height={32} align="center" overflow="shrink" />
  </node>
)

/** A postcard of the album, covered until it has come. */
export class elves_travel_event_unit extends BaseComponent {
  initData(_index: number, { cfg, collected }: { cfg: TravelEventRow; collected: boolean }): void {
    this.part('postcard', Postcard).show(cfg)
    this.shown('ndLock', !collected)
    this.write('txtName', collected ? zqx.CodeBase.getConfigRealStr(cfg, 'name') : '???')
  }
}

registerPrefab({ name: 'elves_travel_event_unit ', layout, type: elves_travel_event_unit })
