import type { LayoutName } from '../layouts/names'
import type { Models } from '../mgrs/data_mgr'

/** The view that holds the tabs. */
export const TAB_HOST = 'common_uibase_sys'

export interface Tab {
  panelUI: LayoutName
  btnId?: number
  args?: number
  hide?: boolean
  /** Offered only while this activity is shown. */
  activity?: number
  /** A data model's method that says whether it is offered. */
  showBtnFun?: { DataName: keyof Models; FuncName: string }
}

/** The panels and the layout of one use of the tab container. */
export interface TabSet {
  list: Tab[]
  hideUnderBtn?: boolean
  hideUnderBg?: boolean
  hideBtnClose?: boolean
  fullUI?: boolean
  floorTop?: boolean
}

const TAB_SETS = {
  legion_sys: { list: [{ panelUI: 'legion_btn_sys' }, { panelUI: 'legion_list_sys' }], floorTop: true },
  common_bag_sys: {
    list: [
      { panelUI: 'common_bag_sys', btnId: 1001 },
      { panelUI: 'common_skin_sys', btnId: 1002 },
      { panelUI: 'common_title_sys', btnId: 1003 },
    ],
  },
  elves_system_sys: {
    list: [{ panelUI: 'elves_system_sys', btnId: 1001 }],
    hideUnderBtn: true,
    hideUnderBg: true,
    hideBtnClose: true,
    fullUI: true,
  },
  activeTask_sys: {
    list: [
      { panelUI: 'activeTask_sys', btnId: 1123 },
      { panelUI: 'activeQuestTask_sys', btnId: 1124 },
    ],
  },
  rank_list_sys: {
    list: [{ panelUI: 'rank_list_sys', btnId: 1085 }],
    hideUnderBtn: true,
    hideUnderBg: true,
    hideBtnClose: true,
    fullUI: true,
  },
  arena_sys: {
    list: [{ panelUI: 'arena_sys', btnId: 1090 }],
    hideUnderBtn: true,
    hideUnderBg: true,
    hideBtnClose: true,
    fullUI: true,
  },
  casino_game_sys: {
    list: [{ panelUI: 'casino_game_sys', btnId: 1027 }],
    hideUnderBtn: true,
    hideUnderBg: true,
    hideBtnClose: true,
  },
  brannockTrial_sys: {
    list: [{ panelUI: 'brannockTrial_sys', btnId: 1102 }],
    hideUnderBtn: true,
    hideUnderBg: true,
    hideBtnClose: true,
    fullUI: true,
  },
  pet_system_sys: {
    list: [{ panelUI: 'pet_system_sys', btnId: 1096 }],
    hideUnderBtn: true,
    hideUnderBg: true,
    fullUI: true,
  },
  guild_sys: {
    list: [{ panelUI: 'guild_sys' }],
    hideUnderBtn: true,
    hideUnderBg: true,
    hideBtnClose: true,
    fullUI: true,
  },
  daoguan_fights_sys: {
    list: [{ panelUI: 'daoguan_fights_sys', btnId: 1099 }],
    hideUnderBtn: true,
    floorTop: true,
  },
  daoguan_arrangement_sys: {
    list: [{ panelUI: 'daoguan_arrangement_sys', btnId: 1050 }],
    hideUnderBtn: true,
  },
  zodiac_arrangement_sys: { list: [{ panelUI: 'zodiac_arrangement_sys' }], hideUnderBtn: true },
  secret_main_sys: {
    list: [{ panelUI: 'secret_main_sys' }],
    hideUnderBtn: true,
    hideUnderBg: true,
    hideBtnClose: true,
    fullUI: true,
  },
  common_zuvodex_sys: {
    list: [
      { panelUI: 'zuvodex_sys', btnId: 1015 },
      { panelUI: 'zuvodex_preview_sys', btnId: 1016 },
      { panelUI: 'zuvodex_fragment_sys', btnId: 1017 },
    ],
  },
  bigShop_sys: {
    list: [
      { panelUI: 'bigShop_sys', btnId: 1035 },
      { panelUI: 'bigShop_sys', btnId: 1036 },
      { panelUI: 'bigShop_sys', btnId: 1037 },
    ],
  },
  assist_sys: {
    list: [
      { panelUI: 'assist_sys', btnId: 1049 },
      { panelUI: 'arrangement_sys', btnId: 1050 },
      { panelUI: 'follow_sys', btnId: 1051 },
    ],
  },
  union_sys: {
    list: [
      { panelUI: 'union_sys', btnId: 1137 },
      { panelUI: 'union_sys', btnId: 1138 },
    ],
  },
  fit_sys: { list: [{ panelUI: 'fit_sys', btnId: 1020 }], hideUnderBtn: true },
  p_rikiishi_sys: {
    list: [{ panelUI: 'p_rikiishi_sys', btnId: 1023 }],
    hideUnderBtn: true,
    hideUnderBg: true,
    hideBtnClose: true,
    fullUI: true,
  },
  carryOn_sys: {
    list: [{ panelUI: 'carryOn_sys', btnId: 1033 }],
    hideUnderBtn: true,
    hideUnderBg: true,
    hideBtnClose: true,
    fullUI: true,
  },
  elf_equipment_sys: {
    list: [{ panelUI: 'elf_equipment_sys', btnId: 1028 }],
    hideUnderBtn: true,
    hideUnderBg: true,
    hideBtnClose: true,
    fullUI: true,
  },
  gashapon_sys: { list: [{ panelUI: 'gashapon_sys', btnId: 1010 }], hideUnderBtn: true, hideUnderBg: true },
  hunt_ground_sys: {
    list: [{ panelUI: 'hunt_ground_sys', btnId: 1043 }],
    hideUnderBtn: true,
    floorTop: true,
  },
  adventure_dailycopy_sys: {
    list: [{ panelUI: 'adventure_dailycopy_sys', btnId: 1054 }],
    hideUnderBtn: true,
    floorTop: true,
  },
  adventure_entrance_sys: {
    list: [
      { panelUI: 'adventure_entrance_sys', btnId: 1046, args: 1 },
      { panelUI: 'adventure_entrance_sys', btnId: 1047, args: 2 },
      { panelUI: 'adventure_entrance_sys', btnId: 1048, args: 3 },
    ],
  },
} satisfies Record<string, TabSet>

export type TabSetName = keyof typeof TAB_SETS

/** The tab sets by key; rows of the table `baseuidata` complete them when the tables have loaded. */
export const BaseUiData: Record<string, TabSet> = TAB_SETS
