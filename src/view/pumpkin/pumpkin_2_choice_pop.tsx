import { second } from './editions'
import { ChoiceLayout, ChoicePop } from './pumpkin_pops'

export const layout = <ChoiceLayout cell="pumpkin_2_choice_item_unit" />

/** The second edition's choice of the big prize. */
export class pumpkin_2_choice_pop extends ChoicePop {
  protected readonly edition = second
  protected override readonly answer = 'MsgUpdateMonkeyPumpkin2BigRwdRsp'
}
