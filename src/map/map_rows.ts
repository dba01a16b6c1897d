import type { TextColumn } from '../tables'
import type { MapFiles } from './map_base'

declare module '../tables' {
  interface Tables {
    map: MapRow
    npc: NpcRow
    /** Those who wait for all trainers together; 1 stands in the city. */
    boss: { cardid: number; point: Cell }
  }
}

export type Cell = [x: number, y: number]

/** A scene. */
export interface MapRow extends MapFiles, TextColumn<'name'> {
  /** Its kind, which chooses the map's class. */
  group: number
  mapType?: number
  /** Rows of `sound`. */
  music?: number[]
  /** Where one arrives. */
  bornpoint: Cell
  /** Where map events, moles and the like stand, from number 1. */
  point?: Cell[]
}

/** Somebody who stands on the maps of a scene group. */
export interface NpcRow extends TextColumn<'name'> {
  id: number
  /** 2: talks first. */
  type?: number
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
