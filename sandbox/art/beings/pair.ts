/** Does something for the right side (1) and the left side (-1). */
export function pair(build: (side: 1 | -1) => void) {
  build(1)
  build(-1)
}
