import type { MapThing, MapThings } from './map_things'

/** The beasts on an island's map, or their marks: each list takes the place of the one before. */
export class Herd {
  private list = 0

  constructor(private readonly things: MapThings) {}

  renew(): void {
    this.list += 1
    this.things.remove(({ isLandBoss }) => !!isLandBoss)
  }

  /** The callback for a beast that is being made. One that comes after its list was replaced is dropped. */
  admit(place: (beast: MapThing) => void): (beast: MapThing) => void {
    const { list } = this
    return (beast) => {
      beast.isLandBoss = true
      if (list === this.list) place(beast)
      else beast.node.destroy()
    }
  }
}
