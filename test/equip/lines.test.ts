/*
 * Pins the text of a bonus and its increase: 125 hundredths must read +1.25%, without rounding.
 */
import { expect, it } from 'vitest'
import { aboutToRise, signed } from '../../src/view/equip/lines'

it('a line that the player pays to change keeps its hundredths of a per cent', () => {
  const { bonus, added, exact } = aboutToRise({ bonus: [2, 125, 1] })
  expect([signed(bonus, exact), signed(added!, exact)]).toEqual(['+1.25%', '+0.25%'])
})
