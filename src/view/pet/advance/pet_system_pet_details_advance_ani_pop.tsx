import { scaleTo, sequence } from '#engine'
import { Celebration, Rich, Txt } from '../../../core/kit'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { factsOfSkill, PetSkillKind, skillIcon } from '../skills'

export const layout = (
  <Celebration
    title={['光环解锁', 'Aura unlocked!', '오라 개방!']}
    crest={
      <node y={14}>
        <node name="ndAni" />
        <sprite name="spHalo" width={96} height={96} />
      </node>
    }
  >
    <Txt name="txtName" as="popupTitle" role="stressed" />
    <Rich name="rtWord" width={600} align="center" />
  </Celebration>
)

const SPARKLE = 509539
const SECONDS = 2
const WOBBLE = [
  [0.1, 1.5, 2],
  [0.2, 2, 1],
  [0.1, 1, 1.5],
  [0.1, 1.5, 1.5],
] as const

/** Presents the halo that an advance has unlocked. */
export class pet_system_pet_details_advance_ani_pop extends view_base {
  private halo = 0

  override initData(halo: number): void {
    this.halo = halo
  }

  override initWidget(): void {
    const id = this.halo
    const type = PetSkillKind.halo
    const facts = factsOfSkill({ type, cfg: { id, type, range: [] } })
    const sparkle = zqx.ResMgr.createAnimById(SPARKLE, { loop: 1 })
    if (sparkle) this.part('ndAni').addChild(sparkle)
    this.picture('spHalo', skillIcon(type, id))
    this.write('txtName', facts?.name)
    this.write('rtWord', facts?.word)
    const steps = [...WOBBLE, ...WOBBLE].map(([seconds, x, y]) => scaleTo(seconds, x, y))
    this.part('spHalo').runAction(sequence(...steps))
    this.shown('closeHint', false)
    this.delayFunction(() => this.close(), SECONDS)
  }
}
