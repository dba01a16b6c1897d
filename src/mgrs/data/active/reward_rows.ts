import { guarded } from '#engine'
import { settings } from '../../../config'
import { globals, lang } from '../../../global'
import type { RewardEntry } from '../../../tables/columns'
import { zqx } from '../../../zqx'
import { activities, getActIdByActUid, getActUidByActId } from './windows'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The activities' reward rows have come. */
    UpdateActData: undefined
  }
}

/** One reward of an activity; what `cond` means is the activity's own. */
export interface RewardRow {
  key: number
  cond: (number | string)[]
  reward: RewardEntry[]
}

/** A row as the navigation service sends it. */
type SentRow = Partial<Omit<RewardRow, 'key' | 'reward'>> & {
  reward?: [id: number, count: number, extras?: object][]
}

interface Answer {
  /** Rows by the activity's uid. */
  data?: Record<string, SentRow[]> | RewardRow[]
}

type CachedRows =
  { result: true; data: RewardRow[]; msg?: undefined } | { result: false; data?: undefined; msg: string }

/** This activity's rows have a key of their own in their last condition. */
const OWN_KEYS = 10086

/** Whether a row has the form that the pages rely on. */
function isSound(row: SentRow | null) {
  if (!row || typeof row !== 'object') return false
  const { cond = [], reward = [] } = row
  return Array.isArray(cond) && Array.isArray(reward) && reward.every(Array.isArray)
}

const readRow = (
  { cond = [], reward = [], ...row }: SentRow,
  i: number,
  actId: number | false,
): RewardRow => ({
  ...row,
  cond,
  key: actId === OWN_KEYS ? Number(cond.at(-1)) : i + 1,
  reward: reward.map(([id, count, extras]) => ({ type: 'Item', id, count, ...extras })),
})

/** The rows after a malformed one keep their keys, by which the server knows them. */
function readRows(uid: string, rows: SentRow[]) {
  const actId = getActIdByActUid(Number(uid))
  return rows.flatMap((row, i) => {
    if (isSound(row)) return readRow(row, i, actId)
    console.error(`Reward row ${i + 1} of activity ${actId} (uid ${uid}) is malformed and left out`)
    return []
  })
}

/** Keeps the reward rows of all activities, which come from the navigation service. */
export function rewardRows() {
  const cache = new Map<string, RewardRow[]>()
  /** The service may leave out an activity without rows. */
  const answered = new Set<string>()
  let ended = false
  let awaited = 0
  /** Each question about all activities replaces the one before. */
  let question = 0

  function keep(uids: string, data: Answer['data']) {
    if (data) for (const uid of uids.split(',')) answered.add(uid)
    if (Array.isArray(data) && data.length > 0) {
      cache.set(uids, data)
      return
    }
    for (const [uid, rows] of Object.entries((data as Record<string, SentRow[]> | undefined) ?? {})) {
      if (Array.isArray(rows)) cache.set(uid, readRows(uid, rows))
      else console.error(`The reward rows of the activity with uid ${uid} are no list`)
    }
  }

  /** Asks for the rows of activities, whose uids are joined by commas, while they are wanted. */
  function getActCfgs(uids: string, callback?: (answer: Answer, uids: string) => void, wanted = () => true) {
    awaited += 1
    zqx.Http.getJson<Answer>({
      url: settings.HOST,
      param: {
        module: 'Activity',
        func: 'GetActivityInfo',
        plat: zqx.SdkMgr.getPLANTFORM(),
        uid: uids,
        v: zqx.CodeBase.getServTime(),
      },
      retry: 100,
      wanted: () => !ended && wanted(),
      fail() {
        awaited -= 1
      },
      succ(answer) {
        awaited -= 1
        if (ended) return
        guarded('The rewards of the activities could not be read', () => keep(uids, answer.data))
        const waiting = zqx.NewStore.getOpenProto(globals.ActProtoDatas)
        if (waiting.length > 0) zqx.Net.requestList(waiting)
        // Who looked for them has read that list.
        zqx.NewStore.triggerDesignListener('storeChanged', ['actListInfo'])
        zqx.NewStore.triggerDesignListener('UpdateActData')
        callback?.(answer, uids)
      },
    })
  }

  function getActCacheCfgs(
    uid: number | string | false,
    callback?: (rows: CachedRows, uid: number | string | false) => void,
  ) {
    const data = cache.get(String(uid))
    const rows: CachedRows = data ? { result: true, data } : { result: false, msg: lang.TxtNotData }
    callback?.(rows, uid)
    return rows
  }

  return {
    getActCfgs,
    getActCacheCfgs,
    /** Rows that were asked for have not come yet. */
    awaitsRows: () => awaited > 0,
    /** The activity's rows have never come, and still may. */
    awaitsRowsOf(actId: number) {
      const uid = getActUidByActId(actId)
      return awaited > 0 && uid !== false && !answered.has(String(uid))
    },

    /** Asks for the rows of every activity there is. */
    updateAct() {
      const list = activities()
      if (!list) return
      const own = ++question
      getActCfgs(list.map(({ uid }) => uid).join(','), undefined, () => own === question)
    },

    getActCacheCfgsById: (actId: number, callback?: Parameters<typeof getActCacheCfgs>[1]) =>
      getActCacheCfgs(getActUidByActId(actId), callback),

    /** The rows that have the value at one place of their condition. */
    getActCfgsAtCond: (value: number | string, index: number, rows: RewardRow[] = []) =>
      rows.filter(({ cond }) => String(cond[index]) === String(value)),

    getActCfgAtKey: (key: number, rows: RewardRow[] = []) => rows.find((row) => row.key === key),

    /** An answer that is still to come belongs to the login before. */
    destroy() {
      ended = true
    },
  }
}
