/** The pictures of a creature or trainer. */
export interface ImageRow {
  /** Model names, without a folder. */
  model?: string
  more?: string
  head?: string
  pic?: string
  /** Scale of the head picture in percent. */
  hscale?: number
  /** Where the model's figure stands, from its own place. */
  location?: [x: number, y: number]
  hideshadow?: number
  /** Size of the figure in percent. */
  scale?: number
  /** The figure that walks behind a trainer, and the same for it. */
  follow?: string
  followdeviation?: [x: number, y: number]
  followscale?: number
}
