import { BoxChest } from '../../../core/kit'

export const layout = BoxChest.layout({ size: 'small', click: 'didClickGetBtn' })

/** A box that the beast draw's points open. */
export class limitActivities_limitTimeGodBeast_up_unit extends BoxChest {
  didClickGetBtn(): void {
    this.tapped()
  }
}
