import { CreatureCard } from '../../core/kit'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export const layout = CreatureCard.layout({})

/** Of a creature's growth entries, the one that is written after its name. */
const RANK_ENTRY = 5

/** A creature of the trainer who leads against the boss of all servers. */
export class bossCrossServer_top_unit extends CreatureCard {
  initData(_index: number, creature: BaseType.CardInfo): void {
    this.show(creature, { graded: true })
    const rank = creature.cultureAttr[RANK_ENTRY]?.value
    const name = zqx.CodeBase.getConfigRealStr(Config('card')?.[creature.id], 'name')
    if (rank) this.write('name', `${name}+${rank}`)
  }
}
