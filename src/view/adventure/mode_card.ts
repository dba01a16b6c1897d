import { boxWaits, caveData, hasReachedTop } from '../../mgrs/code_base/cave'
import { usesLeft } from '../../mgrs/code_base/counts'
import { roleData } from '../../mgrs/code_base/role'
import { spoken, text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** Rows of `adventure`, ways and buttons that have rules of their own. */
export const Row = { guardian: 17, guildDungeon: 18 } as const
export const Way = { cave: 116, undergroundCity: 135, gyms: 152, guardian: 247 } as const
export const Button = { duel: 1081, guildRace: 1116, guildDungeon: 1136, crossServerBoss: 1150 } as const

/** The cards of a tab, in the order of their rows. */
export function cardsOf(tab: number) {
  const { getConfigRealStr } = zqx.CodeBase
  return Object.values(Config('adventure') ?? {})
    .filter(({ type, block }) => type === tab && block !== 1)
    .map((row) => {
      const button = Config('buttonsort')?.[row.buttonsortID ?? 0]
      return {
        id: row.id,
        title: getConfigRealStr(row, 'name'),
        Icon: row.icon,
        time: getConfigRealStr(row, 'time'),
        actDes: getConfigRealStr(row, 'reward'),
        rule: row.rule,
        ruletitle: getConfigRealStr(row, 'ruletitle'),
        npcId: row.npcID,
        viewId: button?.type,
        buttonId: row.buttonsortID,
        openLv: Number(button?.key?.[0]) || 0,
        globalcount: row.globalcount,
        max: row.max,
        args: tab,
      }
    })
}

export type Mode = ReturnType<typeof cardsOf>[number]

/** Nothing while the server has not told. */
export function usesOf({ id, viewId, globalcount }: Mode): number | undefined {
  if (id === Row.guildDungeon) return zqx.NewStore.getData('AlliAreaData').battle
  if (viewId === Way.cave) return caveData()?.count ?? 0
  return globalcount ? usesLeft(globalcount) : 0
}

const AT_THE_TOP = 1002520

/** What has become of the cave, in place of its line. */
export function newsOf({ viewId }: Mode): string | undefined {
  if (viewId !== Way.cave) return undefined
  if (boxWaits())
    return spoken(['还有一个宝箱等着你打开', 'A chest still waits for you', '아직 열지 않은 상자가 있습니다'])
  return hasReachedTop() ? text(AT_THE_TOP) : undefined
}

/** What keeps the player out of a mode: the day of the server, the trainer's level, or that it is not on. */
export function barrierOf({ buttonId, openLv }: Mode): 'day' | 'level' | 'closed' | undefined {
  const { lv = 0, openSerDay = 0 } = roleData()
  if (buttonId === Button.crossServerBoss) return openSerDay + 1 < openLv ? 'day' : undefined
  if (lv < openLv && buttonId !== Button.duel) return 'level'
  return !buttonId || zqx.DataMgr.getDataInst('Role').getButtonOpenOrClose(buttonId) ? undefined : 'closed'
}
