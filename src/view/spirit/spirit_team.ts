import { creatureOf } from '../../mgrs/code_base/creatures'
import { roleData } from '../../mgrs/code_base/role'
import type { Translated } from '../../mgrs/code_base/say'
import { SLOTS } from '../../mgrs/code_base/teams'
import { configNumbers } from '../../tables/config_value'
import { zqx } from '../../zqx'
import type { Creature } from './spirit_model'

const BATTLE = 1
const SLOT_LEVELS = 10187

export interface TeamSlot {
  data: Creature | undefined
  isLock: boolean
}

/** Of a battle team, from 0. A team's own records are older than those of the bag. */
export function slotsOf(team: number): TeamSlot[] {
  const members = zqx.CodeBase.getTeamFunc(BATTLE, team) ?? []
  const levels = configNumbers(SLOT_LEVELS)
  return SLOTS.map((slot) => ({
    data: creatureOf(members[slot]?.uid) ?? members[slot],
    isLock: (levels[slot] ?? 0) > (roleData().lv ?? 0),
  }))
}

const LOCKED: Translated = ['该位置尚未开启', 'That slot isn’t open yet', '아직 열리지 않은 자리입니다']
const SAME_SPECIES: Translated = [
  '队伍中已有同种精灵',
  'The team has one of this species already',
  '팀에 같은 정령이 있습니다',
]

/** Where a creature that is dropped on a slot goes, or why it can't; a locked first slot refuses without a word. */
export function placeFor(
  creature: Creature,
  slots: readonly TeamSlot[],
  dropped: number,
): { slot: number } | { why?: Translated } {
  const slot = slots.findIndex(({ data }, at) => !data || at === dropped)
  if (slots[slot]!.isLock) return slot ? { why: LOCKED } : {}
  return slots.some(({ data }) => data?.id === creature.id) ? { why: SAME_SPECIES } : { slot }
}
