import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { type Amount, CostBtn, type CostBtnProps, signs } from '../../core/kit'
import { usesLeft } from '../../mgrs/code_base/counts'
import { text } from '../../mgrs/code_base/say'

const [FOR_FREE, RENEW] = [1001102, 1002355]

/** Asks for something new: first for free, as often as a count allows, then for a price. */
export class RenewalBtn extends BaseComponent {
  static layout({ as, ...props }: NodeProps & Pick<CostBtnProps, 'as'> & { width: number }): NodeRecord {
    return (
      <row {...props}>
        <CostBtn name="button" as={as ?? 'normal'} width={props.width} text={signs('')} />
      </row>
    )
  }

  /** `tap` makes its own checks. */
  show(count: number, price: Amount | undefined, tap: () => void): void {
    const free = usesLeft(count)
    const button = this.part('button', CostBtn)
    button.show(free > 0 ? undefined : price, tap, tap)
    button.showPrice(free <= 0)
    button.face.show('blue', free > 0 ? `${text(RENEW)} · ${text(FOR_FREE)}X${free}` : RENEW)
  }
}
