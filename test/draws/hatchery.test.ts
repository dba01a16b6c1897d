import { expect, test } from 'vitest'
import { DAY } from '../../sandbox/clock'
import { dice } from '../../sandbox/dice'
import { held } from '../activity/events'
import {
  answer,
  asked,
  count,
  nodeOf,
  nth,
  picture,
  play,
  seconds,
  sees,
  show,
  skip,
  spoil,
  tap,
  tapOutside,
  told,
  until,
  views,
} from '../play'

const DRAW = 'Activity.MsgDrawCardReq'

test('the light stops on the prize; taps before that pay nothing', async () => {
  await play('veteran')
  await show('common_hatch_sys')
  await sees(/guaranteed within 100/)
  spoil(DRAW, 'refused')
  await tap('Draw 1')

  const diamonds = held(1)
  dice.load(0.99)
  spoil(DRAW, 'late')
  await tap('Draw 1')
  await tap('Draw 10')
  await answer()
  await tap('Draw 10')
  await picture('the light runs', 0)
  await until(() => views().includes('common_get_sys'))
  await seconds(1)
  await tapOutside()
  await sees(/guaranteed within 99/)
  expect(asked(DRAW)).toEqual([{ id: 7 }, { id: 7 }])
  expect(diamonds - held(1)).toBe(80)
  expect(count('ndMask')).toBe(1)
  expect(nodeOf('ndMask').parent).toBe(nodeOf(nth('common_hatch_unit', 11)))
})

test('after its end it draws no more', async () => {
  await play('veteran')
  await skip(8 * DAY)
  await show('common_hatch_sys')
  await tap('Draw 1')
  await told('This event has ended')
  expect(asked(DRAW)).toEqual([])
})
