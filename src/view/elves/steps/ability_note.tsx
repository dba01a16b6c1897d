import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Txt } from '../../../core/kit'
import type { TextColumn } from '../../../tables/columns'
import { zqx } from '../../../zqx'
import { SkillSign } from '../skill/skill_pieces'

export type Described = TextColumn<'name' | 'des'> & { icon?: string }

/** A skill or trait on its own: the picture, its name and what it does, below each other. */
export class AbilityNote extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <column gap={10} {...props}>
        <SkillSign name="sign" size={132} />
        <Txt name="name" as="number" role="stressed" />
        <Txt name="des" width={496} align="center" />
      </column>
    )
  }

  show(row: Described | undefined, icon = row?.icon): void {
    const { getConfigRealStr } = zqx.CodeBase
    this.part('sign', SkillSign).show(undefined, icon)
    this.write('name', row && getConfigRealStr(row, 'name'))
    this.write('des', row && getConfigRealStr(row, 'des'))
  }
}
