import { CreatureCard } from '../../core/kit'
import { zqx } from '../../zqx'
import type { Creature } from './carried'

declare module '../../newStore' {
  interface DesignEvents {
    /** A creature was picked to inherit from. */
    carryOn_JC_Sprite: { index: number; data: Creature }
  }
}

export const layout = CreatureCard.layout({})

/** A creature to inherit from, with the number of its items. */
export class carryOn_bagSprite_item_unit extends CreatureCard {
  initData(index: number, { data, picked }: { data: Creature; picked: boolean }): void {
    this.show(data, {
      lit: picked,
      ticked: picked,
      tag: data.carryitem.length,
      tap: () => zqx.NewStore.triggerDesignListener('carryOn_JC_Sprite', { index, data }),
    })
  }
}
