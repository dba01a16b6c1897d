import type { Content, NodeRecord } from '#engine'
import { gymRun } from '../../mgrs/code_base/gyms'
import { roleData } from '../../mgrs/code_base/role'
import { BuffPanel } from '../common/buff_panel'
import { common_maptop_unit } from '../common/common_maptop_unit'
import { view_base } from '../view_base'
import { daoguan_buff_unit } from './daoguan_buff_unit'

export const GymFrame = ({ children }: { children: Content }): NodeRecord => (
  <node cover fields={{ winFull: true }}>
    <prefab is="common_maptop_unit" name="topBar" />
    <BuffPanel name="buffs" cell="daoguan_buff_unit" left={8} top={138} />
    {children}
  </node>
)

/** What lies over both street and hall: the gym team with its health, and the trainer's buffs. */
export abstract class GymScreen extends view_base {
  override initWidget(): void {
    this.follow(this.showTeam)
    this.follow(this.showBuffs)
  }

  private showTeam(): void {
    this.part('topBar', common_maptop_unit).setHp(gymRun().curHp)
  }

  private showBuffs(): void {
    const pairs = roleData().rolebuff ?? []
    const buffs = pairs.flatMap((id, at) => (at % 2 ? [] : { id, buffTime: pairs[at + 1] ?? 0 }))
    this.part('buffs', BuffPanel).show(daoguan_buff_unit, buffs)
  }
}
