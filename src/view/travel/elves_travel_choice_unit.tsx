import { BaseComponent } from '../../core/component/base_component'
import { Piece, painted, pressable, Txt } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import type { TravelEventRow } from '../../tables/rows/travelevent'
import { zqx } from '../../zqx'
import { agency, Way } from './agency'
import { Postcard } from './postcard'

export const layout = (
  <node width={298} height={264} use={[painted('card'), pressable('didClickOpen')]}>
    <Postcard name="postcard" width={274} top={12} />
    <Txt
      name="txtName"
      as="label"
      left={18}
      right={76}
      bottom={24}
      height={34}
      valign="center"
      overflow="shrink"
    />
    <Txt name="txtCount" as="label" role="stressed" right={18} bottom={26} />
    <Piece name="ndDot" is="dot" right={0} top={0} />
  </node>
)

const NEW = 1

/** An area of the album, by its events. */
export class elves_travel_choice_unit extends BaseComponent {
  private events: readonly TravelEventRow[] = []

  initData(_index: number, events: readonly TravelEventRow[]): void {
    this.events = events
    const { name, count, collected } = this.area()
    this.part('postcard', Postcard).show(events[0]!)
    this.write('txtName', name)
    this.write('txtCount', count)
    this.shown('ndDot', !!collected[0]?.status)
  }

  private area() {
    const first = this.events[0]!
    const collected = (agency().postcardInfo ?? []).filter(({ type }) => type === first.type)
    const count = `${collected.reduce((sum, entry) => sum + entry.count, 0)}/${this.events.length}`
    return { type: first.type, name: zqx.CodeBase.getConfigRealStr(first, 'name'), count, collected }
  }

  didClickOpen(): void {
    const { type, name, count, collected } = this.area()
    if (collected.some(({ status }) => status === NEW))
      zqx.Net.request(Proto_MAP.VelkariTravel.MsgViewEventReq, { eventType: type })
    const postcardId = collected.at(-1)?.postcardId ?? []
    zqx.CodeBase.openDesignatedUI(Way.area, { name, item: this.events, postcardId, count })
    this.shown('ndDot', false)
  }
}
