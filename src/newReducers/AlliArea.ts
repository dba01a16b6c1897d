import type { Reducer } from '../newReducer'
import type { AlliArea } from '../protocol'
import { inPlace, merge } from './forms'

type Area = AlliArea.AlliAreaData

/** The other kind is a warm-up. */
const BOSS_FIGHT = 1

declare module '../newReducer' {
  interface States {
    AlliAreaData: AlliArea.MsgAlliAreaDataRsp &
      AlliArea.MsgAlliAreaRankRsp &
      AlliArea.MsgAlliAreaBattleRsp & {
        /** Numbers (`idx`) of the bosses that appeared with the last refresh. */
        newOpenBoss: number[]
        /** The boss to fight in each area. */
        openBoss: OpenBoss[]
      }
  }
}

interface OpenBoss {
  /** The area. */
  id: number
  idx: number
  bossId: number
}

function openBosses(areas: Area[]): OpenBoss[] {
  return areas.flatMap(({ id, boss }) => {
    const open = boss.find(({ hp }) => hp > 0)
    return open ? [{ id, idx: open.idx, bossId: open.id }] : []
  })
}

function newBosses(before: Area[], areas: Area[]) {
  return areas.flatMap(({ id, boss }) => {
    const known = before.find((area) => area.id === id)?.boss
    if (!known?.length) return []
    return boss.filter((one) => !known.some((old) => old.id === one.id)).map(({ idx }) => idx)
  })
}

export const reducer: Reducer<'AlliArea'> = {
  MsgAlliAreaDataRsp(state, message) {
    const { list } = message
    const newOpenBoss = newBosses(state.list ?? [], list)
    return merge(state, { ...message, newOpenBoss, openBoss: openBosses(list) })
  },
  MsgAlliAreaOpenRsp: inPlace((state, { list }) => merge(state, { list, openBoss: openBosses(list) })),
  // without `my` the player has not fought this boss
  MsgAlliAreaRankRsp: inPlace((state, { my, rank }) => merge(state, { my, rank })),
  // the fights left of its kind, also when a 0 is left out
  MsgAlliAreaBattleRsp: inPlace((state, message) =>
    merge(state, { damage: undefined, [message.type === BOSS_FIGHT ? 'battle' : 'simulate']: 0, ...message }),
  ),
}
