import type { Component, Vec2 } from '#engine'
import { globals } from '../../global'
import { BattleTag } from '../../protocol'
import { zqx } from '../../zqx'

/** A number that rises over a unit. */
export interface Floating {
  value: number
  /** The word before it, without its language. */
  word?: string | undefined
  /** It is SP. */
  sp?: boolean
  purple?: boolean
  element?: boolean
  /** The next one follows at once. */
  noGap?: boolean
}

/** The sets of digits in the number atlas. */
export const Digits = { red: 'icon_hsz', green: 'icon_lsz', purple: 'icon_zsz', element: 'icon_jj_sz' }
export const MISS = 'icon_sb'

/** How the tags that say something show the number of their entry. */
export const TAG_LOOKS: Record<number, Omit<Floating, 'value'>> = {
  [BattleTag.Crit]: { word: 'icon_bj' },
  [BattleTag.Splash]: { word: 'icon_jsz' },
  [BattleTag.Thorns]: { word: 'icon_ft' },
  [BattleTag.Extra]: { word: 'icon_zj' },
  [BattleTag.Prowess]: { word: 'icon_sw', purple: true },
  [BattleTag.Curse]: { word: 'icon_zz', purple: true },
  [BattleTag.Element]: { element: true },
  [BattleTag.ElementCrit]: { word: 'icon_jj_bj', element: true },
}

const LANGUAGES = ['', '_yw', '_hw']
const GAP = 0.6

function digitsOf({ value, sp, purple, element }: Floating): string {
  if (element) return Digits.element
  if (sp || purple) return Digits.purple
  return value > 0 ? Digits.green : Digits.red
}

function wordsOf({ value, sp, word }: Floating): string[] {
  const language = LANGUAGES[globals.LanguageIndex]
  if (sp) return value > 0 ? [`icon_hf${language}`, 'icon_sphf'] : [`icon_js${language}`, 'icon_spjs']
  return word ? [word + language] : []
}

/** Lets a unit's numbers rise one after the other. */
export class NumberQueue {
  private readonly _bloodFly: Floating[] = []
  private busy = false

  constructor(private readonly unit: Component & { batSpeed: number; beginPos: Vec2; nearness: number }) {}

  addBloodArr(number: Floating): void {
    this._bloodFly.push(number)
    if (!this.busy) this.next()
  }

  private readonly next = (): void => {
    const number = this._bloodFly.shift()
    this.busy = !!number
    if (!number) return
    const { beginPos, batSpeed, nearness } = this.unit
    this.unit.scheduleOnce(this.next, number.noGap ? 0 : GAP / batSpeed)
    // Over its feet, where a number hides no face.
    const point = { x: beginPos.x, y: beginPos.y - 14 * nearness + (number.element ? 30 : 0) }
    zqx.SkillMgr.addLaySpr(number.value, digitsOf(number), wordsOf(number), point)
  }
}
