import { PrizeCell } from './prize_list'

export const layout = PrizeCell.layout({})

/** A prize of the golden egg, and of any draw without a cell of its own. */
export class hitGoldEgg_reward_unit extends PrizeCell {}
