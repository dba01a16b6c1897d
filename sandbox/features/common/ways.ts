import type { Tables } from '../../tables'

declare module '../../tables' {
  interface Rows {
    /** Ways to a screen that the client does not know, or knows differently. */
    view: {
      viewName: string
      chooseNum?: number
      btnId?: number
      ComBaseId?: string
      /** Fields of the role that must not be 0, and the way that opens when one is. */
      cond?: { name: string; viewId: number }[]
    }
    /** Tabs of a screen, by its name. */
    baseuidata: { ui: string; list: { panelUI: string; btnId?: number; args?: number }[] }
  }
}

export const tables: Tables = {
  view: { 212: { viewName: 'common_uibase_sys', chooseNum: 1, btnId: 1124, ComBaseId: 'activeTask_sys' } },
  baseuidata: { 1: { ui: 'legion_sys', list: [{ panelUI: 'legion_list_sys' }] } },
}
