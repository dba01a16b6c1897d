import { BoxChest } from '../../core/kit'

export const layout = BoxChest.layout({ size: 'small', click: 'didClickBox' })

/** A box that the carnival's points open. */
export class lanternFestival_carnival_box_unit extends BoxChest {
  didClickBox(): void {
    this.tapped()
  }
}
