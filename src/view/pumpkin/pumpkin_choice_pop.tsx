import { first } from './editions'
import { ChoiceLayout, ChoicePop } from './pumpkin_pops'

export const layout = <ChoiceLayout cell="pumpkin_choice_item_unit" />

/** The first edition's choice of the big prize. */
export class pumpkin_choice_pop extends ChoicePop {
  protected readonly edition = first
  protected override readonly answer = 'MsgSelBigPrizeRsp'
}
