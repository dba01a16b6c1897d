import { Pop } from '../../../core/kit'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import type { Ability } from './abilities'
import { SkillSheet } from './skill_pieces'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The details of the super-ancient skill have closed. */
    closeAncientDes: undefined
  }
}

export const layout = (
  <Pop title={['技能详情', 'Skill details', '스킬 정보']}>
    <SkillSheet name="sheet" />
  </Pop>
)

interface SkillDetails {
  ability?: Ability
  /** It is the super-ancient skill. */
  ancient?: boolean
}

/** One skill or trait. */
export class elves_system_skill_details_pop extends view_base {
  private data: SkillDetails = {}

  override initData(data: SkillDetails = {}): void {
    this.data = data
  }

  override initWidget(): void {
    this.part('sheet', SkillSheet).show(this.data.ability)
  }

  override close(): void {
    super.close()
    if (this.data.ancient) zqx.NewStore.triggerDesignListener('closeAncientDes', undefined)
  }
}
