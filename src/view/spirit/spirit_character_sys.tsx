import { Pending } from '../../core/component/pending'
import { Btn, painted, Txt } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { naturePayment } from '../elves'
import { spirit_character_cleanup_unit } from './spirit_character_cleanup_unit'
import { type Creature, getSkillsByType, natureOf } from './spirit_model'
import { SpiritPanel } from './spirit_panel'
import { spirit_skill_unit } from './spirit_skill_unit'
import { SpiritStage } from './spirit_stage'

const SKILL = 226
const RESET = 512

export const layout = (
  <node cover>
    <SpiritStage name="stage" land="dusk" left={0} right={0} top={0} bottom={SKILL + RESET + 12} />
    <node left={0} right={0} bottom={RESET + 6} height={SKILL} use={painted('card')}>
      <prefab is="spirit_skill_unit" name="skill" left={22} right={22} top={20} bottom={22} />
    </node>
    <node left={0} right={0} bottom={0} height={RESET} use={painted('card')}>
      <Txt name="txtNature" as="number" left={28} top={18} />
      <Txt name="txtEffect" as="label" role="note" right={28} top={24} />
      <prefab is="spirit_character_cleanup_unit" name="reel" centerX={0} top={68} />
      <Btn
        name="btnReset"
        as="wide"
        kind="gold"
        text={['重置性格', 'Reset nature', '성격 재설정']}
        right={28}
        bottom={20}
        click="reset"
      />
      <Btn as="wide" width={240} text={['返回', 'Back', '뒤로']} left={28} bottom={20} click="goBack" />
    </node>
  </node>
)

const LEVEL_SKILLS = 1

/** Gives a creature a new nature, which a reel reveals. */
export class spirit_character_sys extends SpiritPanel {
  private readonly resetting = new Pending(this, (how) => {
    this.rolled = how === 'answered'
    if (this.rolled) this.redraw()
  }).untilRolled('character', naturePayment)
  private readonly reel = this.part('reel', spirit_character_cleanup_unit)
  /** The nature on the reel; the store is ahead of it while it turns. */
  private nature: number | undefined
  /** A reset may bring the same nature again, and the reel turns all the same. */
  private rolled = false

  protected draw(creature: Creature): void {
    const { character } = creature
    const [skill] = getSkillsByType(creature, LEVEL_SKILLS)
    this.part('stage', SpiritStage).show(creature)
    if (skill) this.part('skill', spirit_skill_unit).show({ id: skill })
    if (this.reel.turning) return
    if (this.nature === undefined) this.reel.show(character)
    else if (this.rolled || this.nature !== character) this.reel.spin(character, () => this.redraw())
    this.nature = character
    this.rolled = false
    if (this.reel.turning) return
    const { name, effect } = natureOf(character)
    this.write('txtNature', name)
    this.write('txtEffect', effect)
  }

  goBack(): void {
    zqx.NewStore.triggerDesignListener('HideView', undefined)
  }

  reset(): void {
    const { creature } = this
    if (creature && !this.reel.turning)
      this.resetting.ask(Proto_MAP.Card.MsgClearCharacterReq, { uid: creature.uid })
  }
}
