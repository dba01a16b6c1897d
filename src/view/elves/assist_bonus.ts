import { lang } from '../../global'
import { assistShare, assistSlotOf } from '../../mgrs/code_base/assist'
import { text } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'

const ASSISTS = 1002473

/** What a creature adds to the others from its place in the assist team; nothing without one. */
export function assistBonus(creature: BaseType.CardInfo): string {
  const { attribute, rate } = assistShare(assistSlotOf(creature), creature)
  return attribute ? `${text(ASSISTS)}${lang.EquipMentType[attribute] ?? ''}: ${rate / 100}%` : ''
}
