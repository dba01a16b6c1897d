import { Piece } from '../../../core/kit'
import { type Creature, CreaturePanel } from '../creature_panel'
import { subjectOf } from '../steps/subject'
import { elves_system_evolution_up_unit } from './elves_system_evolution_up_unit'
import { Form, isAtTop } from './evolution_rules'

export const layout = (
  <node cover>
    <prefab is="elves_system_evolution_up_unit" name="middle" cover hidden />
    <node name="ndPair" cover>
      <row cover gap={8} share align="free">
        <prefab is="elves_system_evolution_up_unit" name="before" top={0} bottom={0} />
        <prefab is="elves_system_evolution_up_unit" name="after" top={0} bottom={0} />
      </row>
      <Piece is="round" centerX={0} centerY={0} scale={0.75}>
        <Piece is="stat-arrow" y={4} width={56} height={56} />
      </Piece>
    </node>
  </node>
)

/** The creature as it is, beside what its next step makes of it. */
export class elves_system_evolution_up extends CreaturePanel {
  private form: number = Form.evolution

  override initWidget(): void {
    this.addStateLister((form) => {
      this.form = form
    }, 'elvesEvolutionBtnType')
    this.follow(this.redraw, 'elvesEvolutionBtnType')
  }

  protected draw({ uid }: Creature): void {
    const subject = subjectOf(uid)
    if (!subject) return
    const alone = isAtTop(subject, this.form)
    this.shown('middle', alone)
    this.shown('ndPair', !alone)
    for (const part of alone ? ['middle'] : ['before', 'after'])
      this.part(part, elves_system_evolution_up_unit).setData({
        data: uid,
        evolutionCount: part === 'after' ? 1 : 0,
        hugeShow: this.form,
      })
  }
}
