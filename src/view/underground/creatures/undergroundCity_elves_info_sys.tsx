import { FullView } from '../../../core/kit'
import { roleData } from '../../../mgrs/code_base/role'
import { SLOTS } from '../../../mgrs/code_base/teams'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { undergroundCity_elves_attribute_down } from './undergroundCity_elves_attribute_down'
import { undergroundCity_elves_attribute_up } from './undergroundCity_elves_attribute_up'
import { undergroundCity_elvesBattle_unit } from './undergroundCity_elvesBattle_unit'

const BATTLE = 1
const LOWER = 456

export const layout = (
  <FullView title={['地下城精灵', 'Undercity team', '지하 도시의 팀']}>
    <row top={4} centerX={0} gap={12}>
      {SLOTS.map((slot) => (
        <prefab is="undergroundCity_elvesBattle_unit" name={`slot${slot}`} />
      ))}
    </row>
    <node left={0} right={0} top={124} bottom={LOWER + 12}>
      <prefab is="undergroundCity_elves_attribute_up" name="up" cover />
    </node>
    <node left={0} right={0} bottom={0} height={LOWER}>
      <prefab is="undergroundCity_elves_attribute_down" name="down" cover />
    </node>
  </FullView>
)

const members = () => zqx.CodeBase.getTeamFunc(BATTLE, (roleData().defaultteam || 1) - 1) ?? []

/** The default team as it fights in the underground city. */
export class undergroundCity_elves_info_sys extends view_base {
  override initWidget(): void {
    this.ask()
    // A creature may change its gear from here. Both messages tell of it.
    const askSoon = () => this.scheduleOnce(this.ask)
    this.addStateLister(askSoon, 'MsgUpdateCardBagRsp')
    this.addStateLister(askSoon, 'MsgMapBagItemDataUpdate')
    this.select(members().findIndex(Boolean))
  }

  private readonly ask = (): void => {
    zqx.Net.request(Proto_MAP.Dungeons.MsgGetDungeonsAttrDataReq)
  }

  private select(place: number): void {
    const team = members()
    for (const id of SLOTS)
      this.part(`slot${id}`, undergroundCity_elvesBattle_unit).setData({
        id,
        item: team[id],
        select: id === place,
        click: (tapped) => this.select(tapped),
      })
    const uid = team[place]?.uid ?? 0
    this.part('up', undergroundCity_elves_attribute_up).setData(uid)
    this.part('down', undergroundCity_elves_attribute_down).setData(uid)
  }
}
