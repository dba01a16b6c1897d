import type { SkillRow } from '../../tables/rows/skill'
import { BANNER_ANIMATIONS, BannerLayout, SkillBanner } from './skill_banner'

export const layout = <BannerLayout />

/** The banner of a giant skill. */
export class battle_hugeskill_sys extends SkillBanner<{ skillCfg: SkillRow }> {
  override initWidget(): void {
    super.initWidget()
    const [before, behind] = BANNER_ANIMATIONS[2]
    this.play('ndTop', before)
    this.delayFunction(() => this.play('ndBottom', behind), 0.3 / this.speed)
  }
}
