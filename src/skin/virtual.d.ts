declare module 'virtual:skin' {
  /** Addresses of the pictures that hold the pieces. */
  export const pages: readonly string[]
  /** Page pixels per design unit. */
  export const scale: number
  export const frames: Readonly<Record<import('./piece').PieceName, Readonly<import('./piece').Frame>>>
}
