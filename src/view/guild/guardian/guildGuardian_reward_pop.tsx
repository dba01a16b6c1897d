import { List, Pop, Txt } from '../../../core/kit'
import { Config } from '../../../tables'
import { view_base } from '../../view_base'
import { guardianRow } from './guardian'
import { guildGuardian_reward_unit } from './guildGuardian_reward_unit'

export const layout = (
  <Pop title={['排名奖励', 'Prizes', '순위 보상']} gap={14}>
    <List name="prizes" cell="guildGuardian_reward_unit" gap={8} width={552} height={108} maxLength={620} />
    <Txt text={['幸运奖', 'Lucky prize, drawn among all fighters', '행운상']} as="label" role="note" />
    <prefab is="guildGuardian_reward_unit" name="lucky" />
  </Pop>
)

/** What the places against the guardian earn. */
export class guildGuardian_reward_pop extends view_base {
  private type = 0

  override initData({ type = 0 }: { type?: number } = {}): void {
    this.type = type
  }

  override initWidget(): void {
    const rows = Object.values(Config('alliguardbossrwd') ?? {}).filter(({ type }) => type === this.type)
    this.list('prizes', guildGuardian_reward_unit).showItem(rows)
    this.part('lucky', guildGuardian_reward_unit).initData(0, { reward: guardianRow()?.luckyreward?.[0] })
  }
}
