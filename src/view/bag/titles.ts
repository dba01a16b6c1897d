import { Config, type Tables } from '../../tables'
import { zqx } from '../../zqx'

export interface TitleEntry {
  data: Tables['title']
  isWon: boolean
  /** Won, and not looked at yet. */
  red: boolean
}

export const titleRecord = (id: number) =>
  zqx.NewStore.getData('titleInfo').list?.find((record) => record.id === id)

/** All titles, those that the trainer has won first. */
export function titles(): TitleEntry[] {
  return Object.values(Config('title') ?? {})
    .map((data) => {
      const record = titleRecord(data.id)
      const isWon = !!record && (record.condition ?? 0) >= data.get_data
      return { data, isWon, red: record?.red ?? false }
    })
    .sort((a, b) => Number(b.isWon) - Number(a.isWon) || a.data.id - b.data.id)
}
