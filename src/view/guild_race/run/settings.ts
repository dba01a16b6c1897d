import { globals } from '../../../global'
import { configNumber, configNumbers } from '../../../tables/config_value'
import type { RunSettings, Skill } from './run'

/** Rows of `configvalue`. */
const [COEFFICIENTS, PIXELS, VIGOUR, SKILL_RULES, EFFECTS, FINISH] = [
  10383, 10367, 10342, 10343, 10344, 10217,
]

/** Throws when the tables make no race. */
export function runSettings(): RunSettings {
  const [mostHealth = 0, mostMana = 0, health = 0, mana = 0] = configNumbers(VIGOUR)
  const [, shieldCost = 0, shieldTime = 0, , dashCost = 0, dashTime = 0] = configNumbers(SKILL_RULES)
  const [perMetre = 0, points = 0] = configNumbers(FINISH)
  const settings = {
    coefficients: configNumbers(COEFFICIENTS),
    pixelsPerMetre: configNumber(PIXELS),
    finish: points / perMetre,
    most: { health: mostHealth, mana: mostMana },
    first: { health, mana },
    skills: {
      shield: { cost: Math.abs(shieldCost), seconds: globals.FMTTIME || shieldTime },
      dash: { cost: Math.abs(dashCost), seconds: dashTime },
    },
  }
  if (![...settings.coefficients, settings.pixelsPerMetre, settings.finish, health].every((one) => one > 0))
    throw new Error(`The guild race lacks a constant of ${[COEFFICIENTS, PIXELS, VIGOUR, FINISH].join(', ')}`)
  return settings
}

export function runAnimations(): Record<Skill | 'burst' | 'health' | 'mana', number> {
  const [shield = 0, , , dash = 0] = configNumbers(SKILL_RULES)
  const [burst = 0, health = 0, mana = 0] = configNumbers(EFFECTS)
  return { shield, dash, burst, health, mana }
}
