import { DAY, HOUR, MINUTE, now } from '../../clock'
import type { Texts } from '../../features'
import { type Player, state } from '../../player'
import { amountsOf } from '../../rewards'
import { tables } from '../../tables'
import { PRIZE } from '../activity/prizes'
import { hasRoomFor } from '../bag/pages'
import { give } from '../item/goods'
import { EXPERIENCE } from '../role/levels'
import { stagesOf } from '../stages/stages'
import { experienceFactor } from '../welfare/cards'

/** The team wins a battle so often, and each brings what an idle minute does. A shorter absence has nothing to report. */
const BATTLE = 10 * MINUTE

export const i18n: Texts = {
  1001605: ['优秀精灵 ×', 'Fine creatures ×', '고급 정령 ×'],
  1001606: ['普通精灵 ×', 'Common creatures ×', '일반 정령 ×'],
  1001607: ['道具 ×', 'Supplies ×', '아이템 ×'],
  1001608: ['优秀装备 ×', 'Fine gear ×', '고급 장비 ×'],
  1001609: ['普通装备 ×', 'Common gear ×', '일반 장비 ×'],
}

/** `counted`: what was won meanwhile is among the trainer's belongings already. */
const absenceOf = state((): { since?: number | undefined; counted?: boolean } => ({}))

export function left(player: Player) {
  Object.assign(absenceOf(player), { since: now(), counted: false })
}

export function veteran(player: Player) {
  Object.assign(absenceOf(player), { since: now() - 9.5 * HOUR, counted: true })
}

function spoilsOf(player: Player, away: number) {
  const { hangreward } = tables.mainpass[stagesOf(player)] ?? {}
  const seconds = hangreward ? Math.min(away, DAY) : 0
  const pass = Math.floor(seconds / BATTLE)
  // A tonic each hour.
  const found = Math.floor(seconds / HOUR)
  const tonics = found ? [{ id: PRIZE.tonic, count: found }] : []
  const fits = hasRoomFor(player, PRIZE.tonic)
  const gathered = amountsOf(pass && hangreward ? hangreward : [], pass).map(({ id, count }) => ({
    id,
    count: id === EXPERIENCE ? Math.floor(count * experienceFactor(player)) : count,
  }))
  return {
    pass,
    rwdList: [...gathered, ...(fits ? tonics : [])],
    discardRwd: fits ? [] : tonics,
  }
}

/** It goes out before the main screen stands, which would open the report a second time. */
export function joined(player: Player) {
  const { since = now(), counted } = absenceOf(player)
  const away = now() - since
  absenceOf(player).since = undefined
  if (away < BATTLE || !stagesOf(player)) return
  const spoils = spoilsOf(player, away)
  player.quietly(() => {
    if (!counted) for (const { id, count } of spoils.rwdList) give(player, id, count)
  })
  const times = { lastlogout: away, allLogout: away, curOut: away }
  player.send('Role.MsgLogoutInfoRsp', { ...times, ...spoils, passlv: stagesOf(player) })
}
