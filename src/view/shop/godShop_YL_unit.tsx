import { CreatureCard } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { zqx } from '../../zqx'

export const layout = CreatureCard.layout({})

/** A creature in the preview of the card shops; locked below its level. */
export class godShop_YL_unit extends CreatureCard {
  initData(_index: number, { id, openLevel }: { id: number; openLevel: number }): void {
    this.show(id, {
      ...(openLevel > (roleData().lv ?? 0) && { dimmed: `Lv.${openLevel}` }),
      tap: () => zqx.CodeBase.openItemView({ id, count: 1 }),
    })
  }
}
