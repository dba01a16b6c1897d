declare module '../core/component/picture_paths' {
  interface ImageRow {
    /** Where the model's figure stands, from its own place. */
    location?: [x: number, y: number]
    hideshadow?: number
    /** Size of the figure in percent. */
    scale?: number
    /** The same for the figure that walks behind a trainer. */
    followdeviation?: [x: number, y: number]
    followscale?: number
  }
}

declare module '../mgrs/code_base/creatures' {
  interface SpeciesRow {
    /** The creature's row in the table `image`. */
    image: number
  }
}

export {}
