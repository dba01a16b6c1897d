import { prefabNamed } from '#engine'
import type { Layouts } from '../generated/layouts'
import type { TabSetName } from '../global/tab_sets'
import type { view_base } from '../view/view_base'
import { ABSENT } from './absent'

/** A name that the compiler cannot check, and whose view takes any data. */
type Unchecked = string & { readonly unchecked: true }

/** The door for a name that comes from a table, a node or the address bar. */
export const layoutNamed = (name: string) => name as Unchecked

/** After adding a layout's file, `npm run check` tells the compiler. */
export type LayoutName = keyof Layouts | (typeof ABSENT)[number] | Unchecked

/** An open view is known by its name, a tab host also by its tab set. */
export type ViewKey = LayoutName | TabSetName

/** Open views whose methods others call by the view's name. Each adds its own line. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the views
export interface Called {}

export type ViewOf<Name> = Name extends keyof Called ? Called[Name] : view_base

/** What the view's `initData` takes: nothing where it has none of its own. */
export type DataOf<Name> = Name extends keyof Layouts ? Layouts[Name] : unknown

/** The same, read from its class. */
export type DataIn<View> = View extends { initData(...args: infer Args): void }
  ? Args extends []
    ? undefined
    : unknown extends Args[0]
      ? undefined
      : Args[0]
  : undefined

/** The arguments around a view's data, which can be left out only where the view does without. */
export type WithData<Name, Before extends unknown[], After extends unknown[] = []> =
  undefined extends DataOf<Name>
    ? [...Partial<Before>, data?: DataOf<Name>, ...Partial<After>]
    : [...Before, data: DataOf<Name>, ...Partial<After>]

const lacking = new Set<string>(ABSENT)

/** True, with a line in the log, for a view that the game is known not to have. */
export function lacksView(name: string): boolean {
  if (!lacking.has(name) || prefabNamed(name)) return false
  console.warn('The game has no such view:', name)
  return true
}
