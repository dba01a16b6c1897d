import { settings } from '../../../config'
import { globals } from '../../../global'
import { Config } from '../../../tables'
import type { ButtonRow } from '../../../tables/rows/buttonsort'

export type ButtonRows = Record<string, ButtonRow>

/** The function buttons of this client, sorted out once. */
export interface SortedButtons {
  /** All of the table, in rising order. */
  ids: number[]
  /** Those of the screen groups that this platform shows. */
  groups: Record<number, ButtonRows | undefined>
  /** Of them, those of activities. */
  activities: ButtonRows
  /** The buttons that a gathering one stands for. */
  members: Map<number, number[]>
}

export const rowOf = (id: number | string): ButtonRow | undefined => Config('buttonsort')?.[id]

function isShown({ platform, screen }: ButtonRow): boolean {
  if (settings.ShowAllBtn) return true
  if (platform?.length) return platform.includes(settings.PLANTFORM ?? '')
  return !(globals.HideRecBtn && screen)
}

export function sortButtons(): SortedButtons {
  const table = Config('buttonsort') ?? {}
  // The thresholds of these count as reached at 1.
  for (const id of settings.OpenBtnId ?? []) if (table[id]) table[id].key = '1'

  const sorted: SortedButtons = {
    ids: Object.keys(table).map(Number),
    groups: {},
    activities: {},
    members: new Map(),
  }
  for (const [id, row] of Object.entries(table)) {
    if (row.viewpos) {
      const members = sorted.ids.filter((other) => other !== +id && table[other]!.posType === row.viewpos)
      sorted.members.set(+id, members)
    }
    if (!isShown(row)) continue
    const place = row.posType ?? 0
    sorted.groups[place] = { ...sorted.groups[place], [id]: row }
    if (row.activityId?.length) sorted.activities[id] = row
  }
  return sorted
}
