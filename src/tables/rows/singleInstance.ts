import type { Cell, TextColumn } from '../columns'

/** Trials of several scenes; what stands in them is listed scene by scene. */
export interface SingleInstanceRow extends TextColumn<'name' | 'describe'> {
  id: number
  sceneID: number[]
  icon: string
  /** The trainer's rank, and the power of the team. */
  needworld: number
  fightPower: number
  copyID: number
  vip: number
  showMonster: Placed[][]
  boxpos?: Placed[][]
  keypos?: Placed[][]
  delivery?: PlacedPortal[]
  clear: [kind: number, scene: number, creature: number]
  passReward: number
}

export interface Placed {
  id: number
  pos: Cell
}

/** Its id is that of the scene behind it. */
export interface PlacedPortal extends Placed {
  animpath: number
}
