import { type DataOf, type LayoutName, layoutNamed } from '../../layouts/names'
import { perLogin } from '../../lib/per_login'
import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'

type Creature = BaseType.CardInfo

/** A cell that lights up while it is the chosen one. */
export interface LitCell {
  readonly isValid: boolean
  light(on: boolean): void
}

/** A slot of the battle-team strip that was tapped; `close` and `choice` are for the roster. */
export interface SlotTap {
  cfg?: Creature | undefined
  /** The slot, from 0. */
  id?: number
  close?: string | undefined
  choice?: Creature | undefined
}

/** A creature for a slot of the selected team, or with `replace` false one that leaves it. */
export interface TeamChange {
  uid: number
  /** The slot, from 0. */
  index: number
  replace: boolean
  /** Its species. */
  id?: number
}

/** How the creature screen is opened, or called back to the roster. */
export interface ElvesOpener {
  /** 2: each slot leads to the roster. */
  open?: number
  type?: 'fit' | 'peiyang' | 'su_view'
  cfg?: Creature
  close?: string
  choice?: Creature
}

// What the creature screen and the views that lie over it tell each other.
declare module '../../newStore' {
  interface DesignEvents {
    /** The team from 0; type 1 for a choice in another view. */
    changeTeamCount: { id: number; type: 0 | 1 }
    /** That team is the selected one now. */
    clickTeam: { id: number }
    elvesBattle: { data: SlotTap; sprite?: LitCell }
    /** The roster shows a creature, by a tap on its cell or by the strip. */
    clickBackElves: { uid: number; sprite?: LitCell }
    pushTeam: TeamChange
    /** A view covers the creature screen, with `teamShow` also the strip, or uncovers it. */
    openWashs: { openState: boolean; teamShow?: boolean }
    openCultivate: { data: Creature }
    /** The creature on show stands in no team. */
    clickTeamElvesJudge: undefined
    selectElvesPos: { pos: number }
    su_openView: ElvesOpener
    setFreeElves: undefined
    /** The strip lights this creature, or none. */
    selectModel: { uid: number | undefined; bol: boolean }
    /** The strip shows the heads again, or hides that of a species. */
    hideModel: { allShow?: boolean; hide: boolean; id: number }
    detailsClickEvles: number
    /** The tabs in the list look for red points again. */
    elvesBtn: { list: readonly number[]; uid: number }
    fit_openPY: undefined
  }
}

/** What these views remember of each other during a login. */
export const elvesFlags = perLogin(() => ({
  /** The creature on show was not chosen in the strip, which leaves it alone. */
  isBackBagElves: false,
  /** A slot was tapped in the roster. */
  isClickBackpack: false,
  /** The details of a creature are open and follow the strip. */
  openDetails: false,
}))

interface Covering {
  /** The strip goes too. */
  teamShow?: boolean
  /** What the view leaves free still takes taps. */
  noTouchStop?: boolean
  opened?: () => void
}

/** Opens a view over the creature screen, which makes room once the view is there. */
export function openOver<Name extends LayoutName>(
  view: Name,
  data: DataOf<Name>,
  { teamShow = false, noTouchStop, opened }: Covering = {},
): void {
  const cover = () => {
    opened?.()
    zqx.NewStore.triggerDesignListener('openWashs', { openState: true, teamShow })
  }
  zqx.ViewMgr.showUI(layoutNamed(view), cover, 0, data, noTouchStop)
}

/** Details that are open in team mode turn to this creature. */
export function feedDetails({ id, uid }: Creature): void {
  if (elvesFlags.openDetails)
    zqx.ViewMgr.getUIJsByName('elves_system_details_sys')?.initData({ id, type: 1, uid })
}
