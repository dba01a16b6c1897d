import { registerKind, type ScrollViewRecord, scrollViewKind } from '#engine'
import { ScrollView } from './scroll_view'

const FIELDS = [
  'columns',
  'gap',
  'maxLength',
  'cellScale',
  'grow',
  'enterAnim',
  'updateRefreshMode',
  'maxRefreshCount',
  'updateTime',
  'hideChild',
  'renderBatch',
] as const

export type ListSettings = Partial<Pick<ScrollView, (typeof FIELDS)[number]>>

export interface ListRecord extends ScrollViewRecord, ListSettings {
  /** The layouts of the cells. */
  prefabs: readonly string[]
}

declare module '#engine' {
  interface ComponentRecords {
    list: ListRecord
  }
}

registerKind<'list', ScrollView>('list', {
  type: ScrollView,
  fill(list, record, build) {
    scrollViewKind.fill(list, record, build)
    list.itemList = record.prefabs
    for (const name of FIELDS) if (record[name] !== undefined) Reflect.set(list, name, record[name])
  },
  describe: (list) => ({
    ...scrollViewKind.describe(list),
    prefabs: list.itemList,
    ...Object.fromEntries(FIELDS.map((name) => [name, list[name]])),
  }),
})
