import { setTableArchive } from '../../src/tables'
import { type Managers, zqx } from '../../src/zqx'

type Rows = Record<string, unknown>

/** Makes the given tables the only ones there are. */
export function useTables(tables: Record<string, Rows | string>) {
  setTableArchive({
    text(entry) {
      const table = tables[entry.replace('.json', '')]
      return typeof table === 'object' ? JSON.stringify(table) : table
    },
  })
}

/** Numbered rows of the language texts. */
export const texts = (rows: Record<number, string>) =>
  Object.fromEntries(Object.entries(rows).map(([id, value]) => [id, { value, content: value }]))

/** Puts stand-ins for managers into the registry. */
export function useManagers(managers: { [Name in keyof Managers]?: Partial<Managers[Name]> }) {
  Object.assign(zqx, managers)
}

/** A store that holds the given records and no others. */
export function useStore(records: Rows) {
  useManagers({
    NewStore: {
      getData: ((key: string) => records[key] ?? {}) as unknown as Managers['NewStore']['getData'],
      readsOf(ask) {
        ask()
        return new Set()
      },
    },
  })
}
