import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { roleData } from '../code_base/role'
import { getButtonOpenLevel, getButtonOpenOrClose, roleLevel } from './role/unlock_rules'

declare module '../data_mgr' {
  interface Models {
    Role: ReturnType<typeof make>
  }
}

/** Knows what the player's role has unlocked, and how it looks. */
export const make = () => ({
  getButtonOpenOrClose,
  getButtonOpenLevel,
  getRoleData: roleData,
  getParMaxLevel: roleLevel,

  /** The row of `image` for the trainer's figure. */
  getRolePlayerId(): number | undefined {
    const { currentDress } = zqx.NewStore.getData('wardrobeInfo')
    if (currentDress) return Config('wardrobe')?.[currentDress]?.sourse
    return Config('roleimage')?.[roleData().sex ?? 1]?.res
  },
  /** The title that the trainer wears. */
  getTitleInfo: () => zqx.NewStore.getData('titleInfo').currentDress || roleData().title,

  isTaskFinish: (taskId: number) => zqx.TaskMgr.isTaskComplet(taskId),
  /** The task's reward can be taken. */
  isCanGetAwardTask: (taskId: number) =>
    zqx.NewStore.getData('taskInfo').list?.some(({ id, value }) => id === taskId && value === 1) ?? false,

  getAliData: (guildId: number) =>
    zqx.NewStore.getData('allianceListinfo').list?.find(({ id }) => id === guildId) ?? false,
})
