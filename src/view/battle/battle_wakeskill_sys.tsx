import { Figure, Stand } from '../../core/kit'
import { paceAt } from '../../entity/monster/battle_scene'
import { Config } from '../../tables'
import type { SkillRow } from '../../tables/rows/skill'
import { BANNER_ANIMATIONS, BannerLayout, SkillBanner } from './skill_banner'

export const layout = (
  <BannerLayout>
    <Stand name="ndRole" size={420} y={-150} />
  </BannerLayout>
)

/** The banner of an awakening skill, with the creature that uses it. */
export class battle_wakeskill_sys extends SkillBanner<{ skillCfg: SkillRow; cardId: number }> {
  override initWidget(): void {
    super.initWidget()
    const [before, behind] = BANNER_ANIMATIONS[1]
    const figure = this.part('ndRole', Figure)
    const image = Config('card')?.[this.data.cardId]?.image
    figure.setPace(paceAt(this.speed))
    if (image) figure.showCreature(image)
    this.play('ndTop', before)
    this.play('ndBottom', behind)
  }
}
