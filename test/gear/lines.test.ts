import { expect, it } from 'vitest'
import { becoming } from '../../src/view/gear/lines'

it('the next star’s values stand beside their own attributes, whatever the order', () => {
  const line = (type: number, value: string) => ({ type, value })
  const next = [line(5, '+3'), line(2, '+20'), line(1, '+90')]
  expect(becoming([line(1, '+60'), line(2, '+10')], next)).toEqual([
    { type: 1, value: '+60', next: '+90' },
    { type: 2, value: '+10', next: '+20' },
    { type: 5, value: '+0', next: '+3' },
  ])
})
