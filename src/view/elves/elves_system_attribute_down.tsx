import type { NodeRecord } from '#engine'
import { type Caption, PieceBtn, painted, StatGrid, Txt } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import { refuse } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { type Creature, CreaturePanel } from './creature_panel'
import { openOver } from './events'
import { levelOfButton, roleLevel } from './gates'
import { traitAt } from './skill/abilities'

const STATS = [0, 1, 2, 3, 4, 5]
/** The row of `attribute` that names the first of the sums. */
const SUMS = 201

/** What something is, its name, and some lines about it. */
const note = (what: Caption, part: string, button?: NodeRecord) => (
  <node top={0} bottom={0} use={painted('inset')}>
    <Txt text={what} as="note" left={18} top={12} />
    <Txt
      name={part}
      as="rowTitle"
      left={18}
      right={button ? 80 : 18}
      top={38}
      height={36}
      overflow="shrink"
    />
    <Txt name={`${part}Des`} as="note" left={18} right={18} top={80} bottom={14} overflow="shrink" />
    {button}
  </node>
)

export const layout = (
  <node cover use={painted('card')}>
    <StatGrid name="stats" left={16} right={16} top={16} />
    <StatGrid name="sums" left={16} right={16} top={212} />
    <row left={16} right={16} top={344} bottom={22} gap={8} share align="free">
      {note(['特性', 'Trait', '특성'], 'txtTrait')}
      {note(
        ['性格', 'Nature', '성격'],
        'txtNature',
        <PieceBtn name="btnNature" is="refresh" click="didClickXL" right={4} top={4} scale={0.8} />,
      )}
    </row>
  </node>
)

const NATURE_BUTTON = 1088
const OPENS_AT = 1001114

const total = (values: readonly BaseType.TypeData[]) => values.reduce((sum, { value = 0 }) => sum + value, 0)

/** A creature's attributes, its trait and its nature. */
export class elves_system_attribute_down extends CreaturePanel {
  override initWidget(): void {
    this.follow(this.redraw, 'MsgUpdateCardDataRsp', 'MsgUpdateCardBagRsp')
  }

  protected draw(creature: Creature): void {
    const card = Config('card')?.[creature.id]
    if (!card) return
    this.part('stats', StatGrid).show(STATS.map((at) => creature.attrList[at] ?? { type: at + 1 }))
    const sums = [
      total(creature.selfAttr),
      card.allup ?? 0,
      total(creature.effortAttr),
      growthOf(creature, Growth.INTIMACY).value,
    ]
    this.part('sums', StatGrid).show(sums.map((value, at) => ({ type: SUMS + at, value })))
    this.showTrait(creature)
    this.showNature(creature)
  }

  private showTrait(creature: Creature): void {
    const { getConfigRealStr } = zqx.CodeBase
    const card = Config('card')![creature.id]!
    const trait = traitAt(card, growthOf(creature, Growth.STAR).value)
    this.write('txtTrait', getConfigRealStr(card, 'charactername'))
    this.write('txtTraitDes', getConfigRealStr(trait, 'des'))
  }

  private showNature({ character }: Creature): void {
    const { getConfigRealStr } = zqx.CodeBase
    const nature = Config('character')?.[character]
    const [first, second] = [getConfigRealStr(nature, 'des1'), getConfigRealStr(nature, 'des2')]
    this.write('txtNature', getConfigRealStr(nature, 'name'))
    this.write('txtNatureDes', first === second ? first : `${first}\n${second}`)
  }

  didClickXL(): void {
    const level = levelOfButton(NATURE_BUTTON)
    if (roleLevel() < level) refuse(OPENS_AT, level)
    else if (this.creature) openOver('elves_system_washs_sys', this.uid, { teamShow: true })
  }
}
