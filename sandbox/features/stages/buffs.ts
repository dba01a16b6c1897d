import { DAY, HOUR, now } from '../../clock'
import type { Player } from '../../player'
import { amountsOf, type RewardList, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { EXPERIENCE } from '../role/levels'
import { roleOf } from '../role/role'

const LEARNER = 101
/** Quick battles find gear more often. */
export const LUCKY = 102

export const tables: Tables = {
  timebuff: {
    [LEARNER]: { name: words('关卡经验+20%', 'Stage EXP +20%', '스테이지 경험치 +20%'), icon: '7' },
    [LUCKY]: { name: words('装备掉率提升', 'More gear drops', '장비 드롭 증가'), icon: '3' },
  },
}

/** The role has them as ids and end times in turn. */
function running(player: Player): number[][] {
  const { rolebuff } = roleOf(player)
  const pairs = rolebuff.flatMap((_, at) => (at % 2 ? [] : [rolebuff.slice(at, at + 2)]))
  return pairs.filter(([, end = 0]) => end > now())
}

export const hasBuff = (player: Player, buff: number) => running(player).some(([id]) => id === buff)

/** What a stage's reward becomes for this trainer. */
export function buffed(player: Player, reward: RewardList): RewardList {
  const factor = (id: number) => (id === EXPERIENCE && hasBuff(player, LEARNER) ? 1.2 : 1)
  return rewards(
    ...amountsOf(reward).map(({ id, count }): [number, number] => [id, Math.round(count * factor(id))]),
  )
}

/** What has run out leaves the list. */
export function settled(player: Player) {
  const value = running(player).flat()
  if (value.length === roleOf(player).rolebuff.length) return
  roleOf(player).rolebuff = value
  player.send('Role.MsgRoleListAttrUpdate', { data: [{ name: 'rolebuff', value }] })
}

export function veteran(player: Player) {
  roleOf(player).rolebuff = [LEARNER, now() + 6 * HOUR, LUCKY, now() + 3 * DAY]
}
