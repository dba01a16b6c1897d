import type { Cell, TextColumn } from '../columns'

/** Somebody who stands on the maps of a scene group. */
export interface NpcRow extends TextColumn<'name'> {
  id: number
  /** 2: talks first. */
  type?: number
  /** The kind of scene that shows the figure; 0 for those who only come for a trainer's first steps. */
  map: number
  /** The scene that it stands in. */
  mapID?: number
  location?: Cell
  /** Where a trainer stands to talk. */
  fakepoint?: Cell
  /** The figure's animation and its size in percent. */
  animpath?: number
  scale?: number
  /** The figure stands still. */
  pauseanim?: number
  /** The text of the talk bubble. */
  i18id?: number
  hidehead?: number
  /** The area that can be tapped; without it nothing can. */
  size?: [width: number, height: number]
  /** Moves the name. */
  pos?: [x: number, y: number]
  /** The way that opens, and what it gets. */
  buttonsort?: number
  npcPara?: object
  /** The function button that has to be open. */
  buttonsortid?: number
  /** A scene to enter instead, and the cell where one arrives. */
  entermap?: number
  born?: Cell
}
