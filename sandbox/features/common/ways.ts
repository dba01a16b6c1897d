/*
 * Holds fixed rows only: two views with their button numbers and base ids, and one base entry with
 * a single panel.
 */
import type { Tables } from '../../tables'

export const tables: Tables = {
  view: {
    212: { viewName: 'common_uibase_sys', chooseNum: 1, btnId: 1124, ComBaseId: 'activeTask_sys' },
    269: {
      viewName: 'common_actlist_base',
      btnId: 1154,
      chooseBtn: 1155,
      ComBaseId: 'limitActivities_powerRanking_sys',
    },
  },
  baseuidata: { 1: { ui: 'legion_sys', list: [{ panelUI: 'legion_list_sys' }] } },
}
