import type { NodeProps, NodeRecord } from '#engine'
import { type Caption, RoundBtn } from '../../core/kit'
import type { PieceName } from '../../skin/piece'

const BUTTONS = {
  equipment: ['stat-defence', ['装备', 'Gear', '장비']],
  details: ['icon-quest', ['详情', 'Details', '상세']],
  carry: ['icon-gift', ['携带', 'Held', '소지품']],
  stone: ['stat-ward', ['力量石', 'Stones', '힘의 돌']],
  stage: ['icon-rank', ['阶段', 'Stage', '단계']],
  add: ['plus', ['扩容', 'Room', '확장']],
  release: ['icon-map', ['放生', 'Release', '놓아주기']],
  fragments: ['stat-magic', ['碎片', 'Pieces', '조각']],
  nourish: ['arrow-up', ['培养', 'Raise', '육성']],
} satisfies Record<string, [PieceName, Caption]>

/** Doors that the older panel shows and never opens, dimmed. */
export const IdleButtons = ({ of, ...props }: NodeProps & { of: (keyof typeof BUTTONS)[] }): NodeRecord => (
  <grid columns={2} gap={[20, 0]} opacity={190} {...props}>
    {of.map((name) => (
      <RoundBtn icon={BUTTONS[name][0]} text={BUTTONS[name][1]} size={58} interactable={false} />
    ))}
  </grid>
)
