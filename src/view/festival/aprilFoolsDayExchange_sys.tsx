/*
 * Dresses the exchange as a kitchen with one host; its behaviour is inherited from
 * `yxExchange_sys`, with `rules` alone replaced.
 */
import { Host } from '../../core/kit'
import { Exchange, yxExchange_sys } from './yxExchange_sys'

export const layout = (
  <Exchange land="fest-market" title={['欢乐厨房', 'Merry kitchen', '행복 주방']}>
    <Host is="fox-1" size={216} x={256} y={-312} />
  </Exchange>
)

/** The exchange of the merry days. */
export class aprilFoolsDayExchange_sys extends yxExchange_sys {
  protected override readonly rules: [number, number] = [1004049, 1004048]
}
