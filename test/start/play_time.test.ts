import { afterEach, expect, test } from 'vitest'
import { globals } from '../../src/global'
import { closeAll, play, seconds, sees, setClock, show, tap, views } from '../play'

const limit = {
  ...{ Age: 2, RealName: true, OncePay: 50, MonthPay: 200, AllPay: 0, GameTime: 3600, TimeLength: 1.5 },
  TimeLimit: { start: 8 * 3600, ended: 22 * 3600 },
}

afterEach(() => {
  globals.GameLimit = null
})

test('a minor’s time runs out: the player may finish a view, then the game ends', async () => {
  await play('veteran', { offCamera: true })
  globals.GameLimit = { ...limit, GameTime: 2 }
  await show('rank_list_sys')
  await seconds(3)
  expect(views()).not.toContain('login_real_name_pop')
  await closeAll()
  await sees(/^You may play for 1.5 hours today. Your time for today is used up/)
  await tap('OK')
  await sees('Sign in')
})

test('minors play between the hours that are theirs', async () => {
  await play('veteran', { offCamera: true })
  globals.GameLimit = { ...limit }
  await setClock(4, '21:59')
  expect(views()).toEqual([])
  await seconds(61)
  await sees(/^Minors cannot play at this time of day/)
})
