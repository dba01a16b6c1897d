import { type NodeProps, type NodeRecord, Sprite, SpriteState } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { getSignPath } from '../../../core/component/picture_paths'
import { SpriteList } from '../../../core/component/sprite_list'
import { CELL, CellFrame, squeeze, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import type { SkillRow } from '../../../tables/rows/skill'
import { zqx } from '../../../zqx'
import { type Ability, getSkillPath, rowOf, skillOf } from './abilities'

/** The frames of ordinary, awakening and giant skills. */
const FRAMES = [1, 4, 5]

/** The picture of a skill or trait, with its element on the corner; an empty cell without one. */
export class SkillSign extends BaseComponent {
  static layout({ size = 88, ...props }: NodeProps & { size?: number }): NodeRecord {
    return (
      <node width={size} height={size} {...props}>
        <CellFrame name="signFrame" scale={size / CELL} />
        <sprite name="signIcon" width={size * 0.84} height={size * 0.84} />
        <sprite name="signElement" width={size * 0.4} height={size * 0.4} left={-4} top={-4} />
      </node>
    )
  }

  /** For a picture that is not unlocked yet. */
  set grey(grey: boolean) {
    this.part('signIcon', Sprite).setState(SpriteState[grey ? 'grey' : 'normal'])
  }

  /** `icon` stands in place of the row's own. */
  show(ability: Ability | undefined, icon?: string | number): void {
    const row = ability && rowOf(ability)
    const key = icon ?? (row && (row.icon || (ability.trait ? undefined : ability.id)))
    const element = skillOf(ability)?.attribute
    this.part('signFrame', SpriteList).index = key ? (FRAMES[skillOf(ability)?.skilltype ?? 1] ?? 1) : 0
    this.picture('signIcon', key ? getSkillPath(key) : undefined)
    this.picture('signElement', element ? getSignPath(element) : undefined)
  }
}

const FIRST_KIND = 1001923
const FIRST_RANGE = 1001929

/** A skill's kind, range, power and SP in one line, which shrinks to its width. */
export class SkillNumbers extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={440} height={32} {...props}>
        <row name="numbers" left={0} anchor={[0, 0.5]} gap={14}>
          <row gap={4}>
            <sprite name="kindIcon" width={30} height={30} />
            <Txt name="kind" as="note" />
          </row>
          <Txt name="range" as="note" />
          <row gap={5}>
            <Txt text={['威力', 'Power', '위력']} as="note" role="note" />
            <Txt name="power" as="label" />
          </row>
          <row gap={5}>
            <Txt text={['SP', 'SP', 'SP']} as="note" role="note" />
            <Txt name="sp" as="label" />
          </row>
        </row>
      </node>
    )
  }

  override initWidget(): void {
    for (const node of [this.node, this.part('numbers')]) node.on('size', () => this.fit())
    this.fit()
  }

  /** Without a skill nothing shows. */
  show(skill: SkillRow | undefined): void {
    this.shown('numbers', !!skill)
    if (!skill) return
    this.picture('kindIcon', getSignPath(`atktype/${skill.atktype}`))
    this.write('kind', text(FIRST_KIND + skill.atktype - 1))
    this.write('range', text(FIRST_RANGE + skill.type - 1))
    this.write('power', skill.power || '–')
    this.write('sp', skill.sp)
  }

  private fit(): void {
    squeeze(this.part('numbers'), this.node.width)
  }
}

/** All about a skill or trait: picture, name and numbers, and what it does below. It is 176 high unless set. */
export class SkillSheet extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={552} height={176} {...props}>
        <SkillSign name="sheetSign" left={0} top={0} />
        <Txt name="sheetName" as="rowTitle" left={102} right={0} top={4} height={38} overflow="shrink" />
        <SkillNumbers name="sheetNumbers" left={102} right={0} top={48} />
        <Txt name="sheetDes" left={4} right={4} top={98} bottom={0} overflow="shrink" />
      </node>
    )
  }

  /** `name`, `icon` and `range` stand in place of the row's own. */
  show(
    ability: Ability | undefined,
    { name, icon, range }: { name?: string; icon?: string | number; range?: number } = {},
  ): void {
    const { getConfigRealStr } = zqx.CodeBase
    const row = ability && rowOf(ability)
    this.part('sheetSign', SkillSign).show(ability, icon)
    this.write('sheetName', name ?? (row && getConfigRealStr(row, 'name')))
    const skill = skillOf(ability)
    this.part('sheetNumbers', SkillNumbers).show(skill && { ...skill, type: range ?? skill.type })
    this.write('sheetDes', row && getConfigRealStr(row, 'des'))
  }
}
