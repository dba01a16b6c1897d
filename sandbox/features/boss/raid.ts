import type { TimeWindow } from '../../../src/tables/rows/limitedtimeactive'
import { secondOfDay } from '../../clock'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import { amountsOf, COINS, type RewardList, rewards } from '../../rewards'
import { startBattle } from '../battle/battle'
import { teamOf, wildTeam } from '../battle/teams'
import { hasCount, useCount } from '../item/counts'
import { post } from '../mail/mail'
import { strollers } from '../map/strollers'
import type { Ranking } from '../rank/ranks'

/** Few teams knock a boss out, so the stronger ones deal more. */
const HARDINESS = 5
const SHUT = refusal('现在不是挑战时间', 'The boss isn’t here right now', '지금은 도전 시간이 아닙니다')
const BEATEN = refusal('首领已被击败', 'The boss is already beaten', '보스가 이미 쓰러졌습니다')

export interface Band {
  ranking: [first: number, last: number]
  reward: RewardList
}

export interface RaidRules {
  maxHp: number
  windows: TimeWindow[]
  battleType: number
  /** The count group. */
  fights: number
  /** What the trainers whom no player leads have dealt, for each point of their power. */
  zeal: number
  bands: Band[]
  letter: { title: number; text: number }
}

/** One life of a boss that many wear down together. */
export class Raid {
  readonly damage = new Map<Player, number>()
  readonly strangers: number[]
  private paid = false

  constructor(private readonly rules: RaidRules) {
    this.strangers = strollers.map(({ power }) => Math.round(power * rules.zeal))
  }

  get hp(): number {
    return Math.max(
      0,
      this.allDamage.reduce((left, dealt) => left - dealt, this.rules.maxHp),
    )
  }

  private get allDamage(): number[] {
    return [...this.strangers, ...this.damage.values()]
  }

  /** `fought` runs just before the result goes out. A fight that is given up deals nothing. */
  fight(player: Player, species: number[], level: number, fought: () => void) {
    const { windows, battleType, fights } = this.rules
    if (!windows.some(({ start, endl }) => secondOfDay() >= start && secondOfDay() < endl))
      return player.refuse(SHUT)
    if (!this.hp) return player.refuse(BEATEN)
    if (!hasCount(player, fights)) return
    const foes = wildTeam(species, level, { boss: true })
    foes.fighters[0]!.maxHp *= HARDINESS
    const begun = startBattle(player, {
      type: battleType,
      team: teamOf(player),
      foes,
      ended: ({ damage, quit }, result) => {
        if (quit) return result()
        this.damage.set(player, (this.damage.get(player) ?? 0) + Math.min(damage, this.hp))
        fought()
        result({ reward: rewards([COINS, 2000 + damage]) })
      },
    })
    if (begun) useCount(player, fights)
  }

  /** Mails the prizes of the ranking; false if that was done before. */
  pay(): boolean {
    if (this.paid) return false
    this.paid = true
    for (const [player, dealt] of this.damage) {
      const place = 1 + this.allDamage.filter((other) => other > dealt).length
      const band = this.rules.bands.find(({ ranking }) => place <= ranking[1])
      if (band) post(player, this.rules.letter, amountsOf(band.reward), [String(place)])
    }
    return true
  }
}

export const rankingIn = (raid: () => Raid): Ranking => ({
  merit: (player) => [raid().damage.get(player) ?? 0],
  stranger: (_, i) => [raid().strangers[i]!],
})
