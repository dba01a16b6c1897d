import { Stat, type StatValue } from '../../core/kit'

export const layout = Stat.layout({ width: 296 })

/** An attribute of another trainer's creature. */
export class check_information_elves_details_unit extends Stat {
  initData(_index: number, { cfg }: { cfg: StatValue }): void {
    this.show(cfg)
  }
}
