/*
 * Asks how many of a held item to sell or use, starting from all of them. initData accepts a whole
 * question or just an id; initWidget then takes the upper end from what the player holds.
 * CountChoice does the counting, and OK passes the number to the question's callback.
 */
import { Label } from '#engine'
import { Btn, Buttons, ItemCell, Pop, Showcase, Stepper, Txt } from '../../core/kit'
import { lang } from '../../global'
import { heldOf } from '../../mgrs/code_base/items'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from './common_itemicon_unit'
import { CountChoice } from './count_choice'

export const layout = (
  <Pop width={576}>
    <Showcase width={496}>
      <ItemCell name="ndItem" />
    </Showcase>
    <Txt name="txtName" as="rowTitle" />
    <Stepper
      name="txtNum"
      least="didClickAllReduceBtn"
      less="didClickReduceBtn"
      more="didClickAddBtn"
      most="didClickAllAddBtn"
    />
    <Buttons>
      <Btn text={['确定', 'OK', '확인']} kind="gold" click="didClickSurce" />
    </Buttons>
  </Pop>
)

const SELL = 1

interface UseQuestion {
  itemId: number | string
  /** 1 to sell, anything else to use. */
  type?: number
  hideBtn?: boolean
  click?: (count: number) => void
}

/** Asks how many of an item to sell or to use, all that the player has at first. */
export class common_itemuse_pop extends CountChoice {
  private question: UseQuestion = { itemId: 0 }

  override initData(question: UseQuestion | number | string = 0): void {
    // A bare id becomes a question without type or callback: the title is that for using, and OK
    // merely closes.
    this.question = typeof question === 'object' ? question : { itemId: question }
  }

  override initWidget(): void {
    const { itemId, type, hideBtn } = this.question
    // Ids may come as text, while the lookups below get a number.
    const id = Number(itemId)
    this.write('txtTitle', type === SELL ? lang.SellItem : lang.UseItem)
    this.part('ndItem', common_itemicon_unit).setData({ id, btnBool: true })
    zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), { id })
    // Has to be set before choose(), which is given this same value as the first number.
    this.max = heldOf(id)
    if (hideBtn) this.hideSteps()
    this.choose(this.max)
  }

  /**
   * This and the three methods after it only link the names in the layout to the steps of
   * CountChoice.
   */
  didClickAddBtn(): void {
    this.clickAddOne()
  }
  didClickReduceBtn(): void {
    this.clickLessOne()
  }
  didClickAllAddBtn(): void {
    this.clickMax()
  }
  didClickAllReduceBtn(): void {
    this.clickMin()
  }

  didClickSurce(): void {
    // Only OK reports the number; a view closed otherwise leaves the callback uncalled.
    this.question.click?.(this.number)
    this.close()
  }
}
