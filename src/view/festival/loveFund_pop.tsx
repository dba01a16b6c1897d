import { Fund, lanternFestivalFund_pop } from './lanternFestivalFund_pop'

export const layout = <Fund title={['花语基金', 'Flower fund', '꽃말 펀드']} wash="leaf" hero="piggy-7" />

/** The fund during the flower fair. */
export class loveFund_pop extends lanternFestivalFund_pop {}
