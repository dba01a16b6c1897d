import type { Gauge } from '../../core/kit'
import { globals } from '../../global'
import { guildId, Position } from '../../mgrs/code_base/guild'
import { roleData } from '../../mgrs/code_base/role'
import { labelled, text } from '../../mgrs/code_base/say'
import { type Alliance, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export type Guild = Alliance.AllianceData
export type Member = Alliance.AllianceMemberData

export const Way = { list: 123, found: 124, hall: 125, question: 126, donate: 127 } as const

export const NO_RIGHT = 1002753
export const IN_A_GUILD = 1002728
export const HAS_LEFT = 1003071

const POSITIONS: Record<number, number> = {
  [Position.leader]: 1002777,
  [Position.deputy]: 1002775,
  [Position.member]: 1002776,
}
const POWER = 1001449

const levelRow = (lv: number) => Config('alliancelevelup')?.[lv]

export const askGuilds = () =>
  zqx.Net.request(Proto_MAP.Alliance.MsgAllianceListReq, { roleId: roleData().roleId ?? 0 })
export const askMembers = () =>
  zqx.Net.request(Proto_MAP.Alliance.MsgAllianceMemberListReq, { allianceId: guildId() })
export const askApplicants = () =>
  zqx.Net.request(Proto_MAP.Alliance.MsgRequestListReq, { allianceId: guildId() })

export const positionName = (pos: number) => (POSITIONS[pos] ? text(POSITIONS[pos]) : '?')

export const powerText = (power: number) => labelled(text(POWER), power)

/** The most members of a guild of that level. */
export const roomAt = (lv: number) => levelRow(lv)?.limit ?? 0

/** Of a level that the table lacks, the server is the judge. */
export const isFull = ({ num, lv }: Guild) => num >= (roomAt(lv) || Number.POSITIVE_INFINITY)

export const headCount = ({ num, lv }: Guild) => `${num} / ${roomAt(lv)}`

export function emblemOf(lv: number): string | undefined {
  const icon = levelRow(lv)?.icon
  return icon && `${globals.ResNetPath}alliance/${icon}`
}

export const topLevel = () => Object.keys(Config('alliancelevelup') ?? {}).length

/** The bar fills within the level; its numbers count from the founding. */
export function showLevelBar(
  bar: Pick<Gauge, 'show'>,
  { lv, contribution }: Pick<Guild, 'lv' | 'contribution'>,
): void {
  const endOf = (level: number) => levelRow(level)?.consumeAllianceExp ?? 0
  const last = endOf(topLevel() - 1)
  if (lv >= topLevel()) bar.show(1, 1, `${last} / ${last}`)
  else bar.show(contribution - endOf(lv - 1), endOf(lv) - endOf(lv - 1), `${contribution} / ${endOf(lv)}`)
}
