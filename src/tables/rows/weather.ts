import type { TextColumn } from '../columns'

export interface WeatherRow extends TextColumn<'name' | 'des'> {
  /** The animation that stands for it. */
  res: number
  /** Rows of `sound`; the first is played. */
  music?: number[]
  /** A picture in the folder "weather" that moves over the whole window. */
  background?: string
  /** 1001 fireflies, anything else rain. */
  particle?: number
  /** One of them at a time. */
  sandflutter?: Drifting[]
  /** All of them together. */
  cloudflutter?: Drifting[]
  /** The animation of the sun. */
  anime?: number
}

/** What the wind carries over the map. */
export interface Drifting {
  /** A picture in the folder "weather". */
  path: string
  /** In percent. */
  scale: number
  /** Pixels per second. */
  speed: number
  y: number
}
