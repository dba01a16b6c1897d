import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Figure } from '../../core/kit'
import { globals } from '../../global'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import type { BaseType } from '../../protocol'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import type { SpeciesRow } from '../../tables/rows/card'
import { zqx } from '../../zqx'
import { colorName } from '../item/item_face'
import { showStars } from './stars'

/** The picture of a kind, an egg group or a grade. */
export const signOf = (name: string | number) => `${globals.ResNetPath}attribute/${name}`
const MALE = 1

/**
 * The base of cells that show a living creature. Their parts: "figure", "txtName", "txtSex", "txtLevel", the kinds
 * "spType0" and "spType1", and "ndStars".
 */
export abstract class CreatureFace extends BaseComponent {
  /** `levelName` stands before the level. Without an answer the species is unknown. */
  protected showCreature(
    creature: BaseType.CardInfo,
    levelName: string,
    suffix = '',
  ): SpeciesRow | undefined {
    const card = Config('card')?.[creature.id]
    if (!card) {
      console.error(`The creature ${creature.uid} is of the unknown species ${creature.id}.`)
      return undefined
    }
    const txtName = this.part('txtName', Label)
    txtName.string = zqx.CodeBase.getConfigRealStr(card, 'name') + suffix
    colorName(txtName, card.quality)
    const isMale = creature.sex === MALE
    this.write('txtSex', isMale ? '♂' : '♀')
    this.part('txtSex').color = textColor.onPage[isMale ? 'link' : 'short']
    this.write('txtLevel', `${levelName}${growthOf(creature, Growth.LEVEL).value}`)
    for (const at of [0, 1]) {
      const kind = card.attribute?.[at]
      this.shown(`spType${at}`, !!kind)
      this.picture(`spType${at}`, kind ? signOf(kind) : undefined)
    }
    if (card.image) this.part('figure', Figure).showCreature(card.image)
    showStars(this.part('ndStars'), growthOf(creature, Growth.STAR).value)
    return card
  }
}
