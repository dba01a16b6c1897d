import { Exchange, yxExchange_sys } from './yxExchange_sys'

export const layout = <Exchange wash="wind" title={['欢乐厨房', 'Merry kitchen', '행복 주방']} />

/** The exchange of the merry days. */
export class aprilFoolsDayExchange_sys extends yxExchange_sys {
  protected override readonly rules: [number, number] = [1004049, 1004048]
}
