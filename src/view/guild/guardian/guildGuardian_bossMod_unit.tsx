import type { Node } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Bar, Piece, pressable, Txt } from '../../../core/kit'
import { MapCreature } from '../../../entity/map_creature'
import { hasGuild } from '../../../mgrs/code_base/guild'
import type { Cell } from '../../../tables/columns'
import { zqx } from '../../../zqx'
import { bossData, showHealth, Way } from './guardian'

export const layout = (
  <node scale={0.5}>
    <Piece is="battle-ring" width={260} height={84} />
    <MapCreature name="ndGuardian" size={210} use={pressable('didClickBattle')} />
    <node name="ndHealth">
      <Bar name="health" is="bar-red" width={230}>
        <Txt name="txtHealth" as="barNumber" dark y={1} />
      </Bar>
    </node>
  </node>
)

/** The guild's guardian where it stands in the camp, for as long as its time lasts. */
export class guildGuardian_bossMod_unit extends BaseComponent {
  private cell!: Cell

  setData(cell: Cell): void {
    this.cell = cell
  }

  override initWidget(): void {
    this.nowAndAt(this.draw, 'MsgUpdateBossData', 'MsgGetBossDataRsp')
  }

  get nameTag(): Node {
    return this.part('ndGuardian', MapCreature).nameTag
  }

  private draw(): void {
    const { bossCardId, endTime = 0 } = bossData() ?? {}
    this.node.active = !!bossCardId && hasGuild() && zqx.CodeBase.isTimeStampEffective(endTime)
    if (!bossCardId || !this.node.active) return
    const guardian = this.part('ndGuardian', MapCreature)
    guardian.show(bossCardId)
    this.part('ndHealth').y = guardian.top + 16
    this.write('txtHealth', showHealth(this.part('health')))
    this.setDownTimestamp(endTime)
  }

  override timeEnd(): void {
    this.node.active = false
  }

  /** Anybody's blow replaces the figure, so the walk's end does not depend on it. */
  didClickBattle(): void {
    const [x, y] = this.cell
    const map = zqx.SceneMgr.getCurMap()
    map?.moveToByPos(map.transfromPosByZQXGrid({ x, y: y + 3 }), () =>
      zqx.CodeBase.openDesignatedUI(Way.boss),
    )
  }
}
