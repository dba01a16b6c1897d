import { BaseComponent } from '../../core/component/base_component'
import { Txt } from '../../core/kit'
import { FightMark } from '../../entity/fight_mark'
import { gymRun, trainersBeaten } from '../../mgrs/code_base/gyms'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** Clear of the name and title of the player, who stands right below. */
const LIFT = 64

export const layout = (
  <node scale={0.5}>
    <node name="ndAddAnim" y={LIFT} scale={3} />
    <Txt name="txtName" as="mapName" dark y={LIFT + 122} />
    <FightMark name="ndFight" y={LIFT + 176} hidden />
  </node>
)

/** A trainer who waits in a gym's hall until they are beaten. */
export class daoguan_npc extends BaseComponent {
  private npcId = 0
  private place = 0

  /** `place` counts from 0, in the order of the fights. */
  setData(npcId: number, place: number): void {
    if (!npcId) return
    this.npcId = npcId
    this.place = place
  }

  override initWidget(): void {
    const trainer = Config('pavilionnpc')?.[this.npcId]
    if (!trainer) return
    this.write('txtName', zqx.CodeBase.getConfigRealStr(trainer, 'name'))
    const [holder, figure] = [this.part('ndAddAnim'), zqx.ResMgr.createAnimById(trainer.acition)]
    holder.addChild(figure)
    this.scheduleOnce(() => holder.setSize(figure.width, figure.height), 0.3)
    const hall = gymRun().budokanId
    this.follow(() => this.showProgress(hall))
  }

  setShow(): boolean {
    return true
  }

  /** The last win already brings the progress of the next gym. */
  private showProgress(hall: number | undefined): void {
    if (!gymRun().robotId) return
    this.node.active = gymRun().budokanId === hall && this.place >= trainersBeaten()
    this.shown('ndFight', this.place === trainersBeaten())
  }
}
