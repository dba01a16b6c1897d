/** Layouts that tables or code name and the game does not have. Opening one only logs it. */
export const ABSENT = [
  'battle_reward_sys',
  'battle_scene_sys',
  'card_main_sys',
  'copy_list_sys',
  'exp_tips_unit',
  'fight_bat_sys',
  'friend_redbag_anim',
  'legion_btn_sys',
  'legion_list_sys',
  'main_fly_tips',
  'qualifier_matching_sys',
  'redbag_send_pop',
  'welfare_base_sys',
] as const
