import type { NodeRecord } from '#engine'
import { PieceBtn, painted, Txt } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import { refuse } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { elves_system_attribute_unit } from './elves_system_attribute_unit'
import { openOver } from './events'
import { levelOfButton, roleLevel } from './gates'

const STATS = [0, 1, 2, 3, 4, 5]
const SUMS = [0, 1, 2, 3]
const row = (name: string) => <prefab is="elves_system_attribute_unit" name={name} />

/** A title over a text of some lines. */
const note = (title: string, text: string, button?: NodeRecord) => (
  <node width={322} height={156} use={painted('inset')}>
    <Txt
      name={title}
      as="label"
      left={16}
      right={button ? 76 : 16}
      top={12}
      height={30}
      align="left"
      overflow="shrink"
    />
    <Txt
      name={text}
      as="note"
      left={16}
      right={16}
      top={48}
      bottom={14}
      align="left"
      valign="top"
      overflow="shrink"
    />
    {button}
  </node>
)

const reroll = <PieceBtn is="refresh" click="didClickXL" right={-4} top={-8} scale={0.72} />

export const layout = (
  <node cover use={painted('card')}>
    <column centerX={0} top={14} gap={10}>
      <column gap={2}>
        <grid width={656} columns={2} gap={[12, 2]}>
          {STATS.map((stat) => row(`stat${stat}`))}
        </grid>
        <grid width={656} columns={2} gap={[12, 2]}>
          {SUMS.map((sum) => row(`sum${sum}`))}
        </grid>
      </column>
      <row gap={12}>
        {note('txtTrait', 'txtTraitDes')}
        {note('txtNature', 'txtNatureDes', reroll)}
      </row>
    </column>
  </node>
)

const NATURE_BUTTON = 1088
const OPENS_AT = 1001114

const total = (values: readonly BaseType.TypeData[]) => values.reduce((sum, { value = 0 }) => sum + value, 0)

/** A creature's attributes, its trait and its nature. */
export class elves_system_attribute_down extends view_base {
  private readonly stats = STATS.map((stat) => this.part(`stat${stat}`, elves_system_attribute_unit))
  private readonly sums = SUMS.map((sum) => this.part(`sum${sum}`, elves_system_attribute_unit))
  private uid = 0

  override initData(uid: number): void {
    this.setData(uid)
  }

  override initWidget(): void {
    this.addStateLister(() => this.setData(this.uid), 'MsgUpdateCardDataRsp')
    this.addStateLister(() => this.setData(this.uid), 'MsgUpdateCardBagRsp')
  }

  setData(uid: number): void {
    this.uid = uid
    const creature = zqx.NewStore.getData('bagInfo').cardUidData?.[uid]
    const card = creature && Config('card')?.[creature.id]
    if (!creature || !card) return
    for (const [at, cell] of this.stats.entries())
      cell.initData(at, { cfg: creature.attrList[at] ?? { type: at + 1 } })
    const sums = [
      total(creature.selfAttr),
      card.allup ?? 0,
      total(creature.effortAttr),
      growthOf(creature, Growth.INTIMACY).value,
    ]
    for (const [at, cell] of this.sums.entries())
      cell.initData(at, { cfg: { type: 201 + at, value: sums[at]! } })
    this.showTrait(creature)
    this.showNature(creature)
  }

  private showTrait(creature: BaseType.CardInfo): void {
    const { getConfigRealStr } = zqx.CodeBase
    const card = Config('card')![creature.id]!
    const trait = [card.character?.[growthOf(creature, Growth.STAR).value] ?? 0].flat()[0]!
    this.write('txtTrait', getConfigRealStr(card, 'charactername'))
    this.write('txtTraitDes', getConfigRealStr(Config('cardcharacter')?.[trait], 'des'))
  }

  private showNature({ character }: BaseType.CardInfo): void {
    const { getConfigRealStr } = zqx.CodeBase
    const nature = Config('character')?.[character]
    const [first, second] = [getConfigRealStr(nature, 'des1'), getConfigRealStr(nature, 'des2')]
    this.write('txtNature', getConfigRealStr(nature, 'name'))
    this.write('txtNatureDes', first === second ? first : `${first}  ${second}`)
  }

  didClickXL(): void {
    const level = levelOfButton(NATURE_BUTTON)
    if (roleLevel() < level) refuse(OPENS_AT, level)
    else openOver('elves_system_washs_sys', this.uid, true)
  }
}
