/*
 * Lets a player fight a bounty boss of their own, whose wounds last from one fight to the next. A
 * fight that isn't quit adds points, counts towards the milestones and wounds the boss, and a boss
 * without health left makes way for another. The player can also swap the boss, free once in a
 * while and for diamonds in between. All of it works on the one record that bountyOf keeps for the
 * player.
 */
import { HOUR, now } from '../../clock'
import { dice } from '../../dice'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import { words } from '../../tables'
import { admit } from '../activity/activities'
import { inBattle, startBattle } from '../battle/battle'
import type { Outcome } from '../battle/course'
import { teamOf, wildTeam } from '../battle/teams'
import { claims } from '../item/claims'
import { addCount, type Counts, countOf, hasCount, useCount } from '../item/counts'
import { charge } from '../item/goods'
import { roleOf } from '../role/role'
import { BOSSES, BOUNTY, MILESTONES, REFRESH_PRICE } from './bosses'

export const [FIGHTS, REFRESHES] = [53, 54]
/**
 * The type of the battle. It only happens to equal the id of the FIGHTS count.
 */
const BATTLE = 53
const FULL = 10000
const FREE_EVERY = 2 * HOUR

export const counts: Counts = {
  [FIGHTS]: {
    name: words('悬赏挑战', 'bounty fights', '현상금 도전'),
    daily: 3,
    prices: [30, 50, 80],
    buyable: 4,
    pricesIn: ['configvalue', 1510301],
  },
  [REFRESHES]: { name: words('首领刷新', 'new bosses', '보스 교체'), daily: 0, buyable: 0 },
}

export const i18n: Texts = {
  1002720: ['挑战次数', 'Attempts', '도전 횟수'],
  1003888: ['本次免费', 'This one’s free', '이번에는 무료'],
  1003898: ['${str0}后免费', 'Free in ${str0}', '${str0} 후 무료'],
  1003909: ['累计挑战${str0}次', 'Bounty fights: ${str0}', '누적 ${str0}회 도전'],
}

/**
 * The boss's health is kept as a share of FULL, not in the hit points of a battle, which depend on
 * the player's level.
 */
export const bountyOf = state(() => ({ score: 0, battleCount: 0, boss: { id: 1, hp: FULL } }))

const milestones = claims({
  reached: (player, pos) => bountyOf(player).battleCount >= MILESTONES[pos]!.count,
  reward: (pos) => MILESTONES[pos]?.reward,
})

const entryOf = (player: Player, pos: number) => ({ pos, status: milestones.status(player, pos) })
const statusesOf = (player: Player) => Object.keys(MILESTONES).map((pos) => entryOf(player, Number(pos)))

const pushStatus = (player: Player, pos: number) =>
  player.send('Activity.MsgActBountyBossRewardUpdate', { rwdStatus: [entryOf(player, pos)] })

/**
 * The present boss is left out of the draw, so a new one is always a different one.
 */
function replaceBoss(player: Player) {
  const bounty = bountyOf(player)
  const others = Object.keys(BOSSES)
    .map(Number)
    .filter((id) => id !== bounty.boss.id)
  bounty.boss = { id: dice.pick(others), hp: FULL }
}

/** A boss that is knocked out gets away with that share of its health gone: the more stars, the more fights it takes. */
function wound(player: Player, { foes }: Outcome) {
  const { boss } = bountyOf(player)
  const { maxHp, hp = maxHp } = foes[0]!.fighters[0]!
  // With 3 stars the share is 10000 / 3, so the boss falls at the third knockout; with 10 stars it
  // is 10000 / 7 and takes seven.
  const share = FULL / (2 + Math.floor(BOSSES[boss.id]!.star / 2))
  // A foe with no `hp` counts as unhurt and loses nothing. Rounding up matters: three times 3334
  // passes 10000, where 3333 would leave the boss with 1.
  boss.hp -= Math.ceil(share * (1 - hp / maxHp))
  if (boss.hp <= 0) replaceBoss(player)
}

export const messages: Handlers = {
  'Activity.MsgActBountyBossReq': (player) =>
    player.send('Activity.MsgActBountyBossRsp', { data: bountyOf(player), rwdStatus: statusesOf(player) }),

  'Activity.MsgActBountyBossBattleReq'(player) {
    if (!admit(player, BOUNTY) || !hasCount(player, FIGHTS)) return
    const data = bountyOf(player)
    // Read before the battle, so the reward is that of the boss fought even when wound() has put
    // another in its place.
    const { cardid, star, integral, reward } = BOSSES[data.boss.id]!
    const begun = startBattle(player, {
      type: BATTLE,
      team: teamOf(player),
      foes: wildTeam([cardid], roleOf(player).lv + star, { boss: true }),
      ended(outcome, result) {
        if (!outcome.quit) {
          data.score += integral
          data.battleCount += 1
          wound(player, outcome)
          // The count grows by one at a time, so it equals each milestone just once and the player
          // is told once.
          for (const [pos, { count }] of Object.entries(MILESTONES))
            if (count === data.battleCount) pushStatus(player, Number(pos))
        }
        player.send('Activity.MsgActBountyBossBattleRsp', { data })
        // Quitting brings no reward, points or wound, yet the attempt is spent, since it is used
        // up as soon as the battle has begun.
        result(outcome.quit ? {} : { reward })
      },
    })
    if (begun) useCount(player, FIGHTS)
  },

  'Activity.MsgActBountyBossRefreshReq'(player) {
    // Were the boss swapped during a battle, the outcome would wound the new one.
    if (inBattle(player)) return player.refuse()
    if (!admit(player, BOUNTY)) return
    const count = countOf(player, REFRESHES)
    // The first swap is free, and a free one starts the two hours anew. A paid one leaves the
    // waiting time as it is.
    if ((count.nextcount ?? 0) <= now()) count.nextcount = now() + FREE_EVERY
    else if (!charge(player, rewards([DIAMONDS, REFRESH_PRICE]))) return
    addCount(player, REFRESHES, 0)
    replaceBoss(player)
    player.send('Activity.MsgActBountyBossRefreshRsp', { boss: bountyOf(player).boss })
  },

  'Activity.MsgActBountyBossGetRewardReq'(player, { pos }) {
    if (milestones.claim(player, pos)) pushStatus(player, pos)
  },
}
