import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { painted, Rich, Txt } from '../../core/kit'
import { factsOfSkill, type PetSkill, type SkillFacts } from './skills'

const PICTURE = 104
const PAD = 20

/** Picture, name, level and description of a talent or a halo, on a card. */
export class PetSkillSheet extends BaseComponent {
  static layout({ width = 552, ...props }: NodeProps): NodeRecord {
    const words = width - PICTURE - 2 * PAD - 16
    return (
      <row
        width={width}
        gap={16}
        align="start"
        padding={{ left: PAD, right: PAD, top: PAD, bottom: 26 }}
        {...props}
        use={painted('card')}
      >
        <sprite name="spIcon" width={PICTURE} height={PICTURE} />
        <column gap={2} align="start">
          <node width={words} height={38}>
            <Txt
              name="txtName"
              as="rowTitle"
              left={0}
              width={words - 70}
              height={38}
              valign="center"
              overflow="shrink"
            />
            <Txt name="txtLevel" as="label" role="stressed" right={0} />
          </node>
          <Rich name="rtWord" size={24} width={words} />
        </column>
      </row>
    )
  }

  show(skill: PetSkill): void {
    this.showFacts(factsOfSkill(skill))
  }

  showFacts(facts: SkillFacts | undefined): void {
    this.picture('spIcon', facts?.picture)
    this.write('txtName', facts?.name)
    this.write('txtLevel', facts?.level ? `Lv.${facts.level}` : '')
    this.write('rtWord', facts?.word)
  }
}
