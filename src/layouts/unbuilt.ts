/** Layouts that are named already and still to be built. One a line, sorted; a line goes when its file comes. */
export const UNBUILT = [
  'activityReward_pop',
  'aprilFoolsDayExchange_sys',
  'aprilFoolsDay_discountShop_pop',
  'diamondFortuneBag_main_pop',
  'diamondFortuneBag_sys',
  'flowerFestival_pop',
  'lanternFestivalFund_pop',
  'lanternFestivalFund_t_pop',
  'lanternFestival_carnival_sys',
  'loveFund_pop',
  'love_carnival_sys',
  'surpriseLanternFestival_pop',
  'valentinesDay_box_pop',
  'yxExchange_2_sys',
  'yxExchange_sys',
] as const
