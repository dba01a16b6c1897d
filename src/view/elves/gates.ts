import { roleData } from '../../mgrs/code_base/role'
import { Config } from '../../tables'

export const roleLevel = () => roleData().lv ?? 0

/** The role's least level for what a function button leads to. */
export const levelOfButton = (btnId: number) =>
  Number([Config('buttonsort')?.[btnId]?.key ?? 0].flat()[0]) || 0
