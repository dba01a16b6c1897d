import { lasting } from '../../core/component/grant'
import { Btn, Buttons, factsOf, Pop, Stage, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import type { Homecoming } from './agency'
import { Homecomings } from './homecomings'

export const layout = (
  <Pop title={['遭遇战', 'Ambush!', '습격!']} close={false} gap={16} fields={{ switch: false }}>
    <Stage name="stage" land="dusk" aside={64} width={560} height={280} />
    <Txt name="txtFoe" width={540} height={80} align="center" valign="center" overflow="shrink" />
    <Txt name="txtCountdown" as="label" role="short" />
    <Buttons>
      <Btn text={['离开', 'Walk away', '물러나기']} click="didClickCanle" />
      <Btn text={['战斗', 'Fight', '전투']} kind="gold" click="didCliclSure" />
    </Buttons>
  </Pop>
)

const [FOE, FIGHT_IN] = [1002379, 1002380]

/** A battle on the way; it is fought by itself unless the player declines. */
export class elves_travel_war_pop extends view_base {
  private event!: Homecoming['cfg']
  private isPatient = false
  private seconds = 5
  private decided = false

  override initData({ cfg, isPatient = false }: Homecoming): void {
    this.event = cfg
    this.isPatient = isPatient
  }

  override initWidget(): void {
    const foe = factsOf(this.event.monster)
    this.part('stage', Stage).show(foe?.id)
    this.write('txtFoe', foe && text(FOE, foe.name))
    this.shown('txtCountdown', !this.isPatient)
    if (this.isPatient) return
    this.write('txtCountdown', text(FIGHT_IN, this.seconds))
    this.schedule(() => this.tick(), 1)
  }

  private tick(): void {
    this.write('txtCountdown', text(FIGHT_IN, --this.seconds))
    if (this.seconds <= 0) this.didCliclSure()
  }

  didCliclSure(): void {
    if (this.decided) return
    this.decided = true
    lasting(Homecomings).fight(this.event)
    zqx.ViewMgr.closeUI('elves_travel_postcard_sys')
    this.close()
  }

  didClickCanle(): void {
    this.decided = true
    this.close()
  }
}
