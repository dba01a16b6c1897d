/*
 * Joins the exports of the theme modules and the two loaders of `lang_cn` into one plain object,
 * typed as the `CodeBase` manager. The spreads run in order, so if two modules export the same
 * name, the later one wins without an error. Values are copied once, when this module is
 * evaluated; an export reassigned afterwards keeps its old value here. A new theme needs both its
 * import and its spread.
 */
import { loadErrCnData, loadLangCnData } from '../lang_cn'
import * as actionLog from './code_base/action_log'
import * as arena from './code_base/arena'
import * as arithmetic from './code_base/arithmetic'
import * as buttons from './code_base/buttons'
import * as chat from './code_base/chat'
import * as clock from './code_base/clock'
import * as colors from './code_base/colors'
import * as costs from './code_base/costs'
import * as counts from './code_base/counts'
import * as creatures from './code_base/creatures'
import * as data from './code_base/data'
import * as dates from './code_base/dates'
import * as durations from './code_base/durations'
import * as figures from './code_base/figures'
import * as geometry from './code_base/geometry'
import * as guideActions from './code_base/guide_actions'
import * as itemViews from './code_base/item_views'
import * as labels from './code_base/labels'
import * as lookups from './code_base/lookups'
import * as minors from './code_base/minors'
import * as names from './code_base/names'
import * as navigation from './code_base/navigation'
import * as nodes from './code_base/nodes'
import * as pictures from './code_base/pictures'
import * as random from './code_base/random'
import * as rewards from './code_base/rewards'
import * as stats from './code_base/stats'
import * as storage from './code_base/storage'
import * as texts from './code_base/texts'
import * as timedActivities from './code_base/timed_activities'

/**
 * The library that every view uses: one file for each theme, joined here. Rows of served tables call these by name,
 * so none is left over because nothing here calls it.
 */
export const codeBase = {
  ...texts,
  ...names,
  ...arena,
  ...chat,
  ...colors,
  ...labels,
  ...clock,
  ...durations,
  ...dates,
  ...timedActivities,
  ...storage,
  ...actionLog,
  ...minors,
  ...pictures,
  ...data,
  ...random,
  ...arithmetic,
  ...nodes,
  ...geometry,
  ...figures,
  ...guideActions,
  ...rewards,
  ...costs,
  ...counts,
  ...buttons,
  ...navigation,
  ...itemViews,
  ...lookups,
  ...creatures,
  ...stats,
  loadLangCnData,
  loadErrCnData,
}

/**
 * Extends the type alone; nothing is assigned here. As the type is taken from the object, renaming
 * an export breaks typed callers at compile time, but not the names held in table rows.
 */
declare module '../zqx' {
  interface Managers {
    CodeBase: typeof codeBase
  }
}
