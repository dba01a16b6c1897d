import type { NodeRecord } from '#engine'
import { type Caption, painted, Txt } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import type { BaseType } from '../../protocol'
import { total } from '../../rules/growth'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { traitAt } from './skill/abilities'

/** The row of `attribute` that names the first of the sums. */
const SUMS = 201

/** What stands under a creature's attributes: its individual values, its species' total, its efforts, its intimacy. */
export const sumsOf = (creature: BaseType.CardInfo) =>
  [
    total(creature.selfAttr),
    Config('card')?.[creature.id]?.allup ?? 0,
    total(creature.effortAttr),
    growthOf(creature, Growth.INTIMACY).value,
  ].map((value, at) => ({ type: SUMS + at, value }))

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

/** Trait and nature, for a row that shares its width. */
export const traitAndNature = (natureButton?: NodeRecord) => [
  note(['特性', 'Trait', '특성'], 'txtTrait'),
  note(['性格', 'Nature', '성격'], 'txtNature', natureButton),
]

/** The words of `traitAndNature`, each with its part. */
export function notesOn(creature: BaseType.CardInfo): [part: string, words: string][] {
  const { getConfigRealStr } = zqx.CodeBase
  const card = Config('card')?.[creature.id]
  const nature = Config('character')?.[creature.character]
  const [first, second] = [getConfigRealStr(nature, 'des1'), getConfigRealStr(nature, 'des2')]
  return [
    ['txtTrait', getConfigRealStr(card, 'charactername')],
    ['txtTraitDes', getConfigRealStr(traitAt(card, growthOf(creature, Growth.STAR).value), 'des')],
    ['txtNature', getConfigRealStr(nature, 'name')],
    ['txtNatureDes', first === second ? first : `${first}\n${second}`],
  ]
}
