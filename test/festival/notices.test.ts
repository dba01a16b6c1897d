/*
 * Follows the festival's windows that open by themselves and the buttons that lead to the same
 * news. The clock is set to a weekend day before the login, since the day decides which dress is
 * shown. festivePopUps closes whatever is open and returns the festive names in the order met, so
 * a comparison also reveals a wrong order or a window shown twice.
 */
import { expect, test } from 'vitest'
import { clock } from '../../sandbox/clock'
import { changeRole } from '../../sandbox/features/role/role'
import { held, lit, tapButton } from '../activity/events'
import {
  asked,
  closeAll,
  open,
  picture,
  play,
  player,
  relogin,
  rows,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  views,
} from '../play'

const CLAIM = 'Activity.MsgGetYXLoginRwdReq'
const FESTIVE = ['diamondFortuneBag_main_pop', 'activityReward_pop', 'flowerFestival_pop']

/** At weekends the festival has other dresses, too. */
const [saturday, sunday] = [6, 0].map((day) => () => clock.set(day, '12:00'))

/** The festivals' among all that opens by itself; each is closed in turn. */
async function festivePopUps(): Promise<string[]> {
  const seen: string[] = []
  for (let round = 0; round < 10; round++) {
    await seconds(1.5)
    // Other windows are left out here but still closed below, as they may hold back the festive
    // ones behind them.
    seen.push(...views().filter((name) => FESTIVE.includes(name)))
    await closeAll()
  }
  return seen
}

test('the bag and the gift follow the login, until the gift is claimed in either dress', async () => {
  await play('veteran', { popUps: true, prepare: sunday })
  expect(await festivePopUps()).toEqual(FESTIVE)
  await open(349)
  await sees(/^Event dates: \d{4}\.\d\d?\.\d\d?-\d\d?\.\d\d?$/)
  await picture('flower gift')
  await closeAll()

  expect(lit('_getLoginRewardRed')).toBe(true)
  await tapButton('Login gift')
  await sees('Lantern paper')
  expect(rows('gifts').map(([count]) => count)).toEqual(['88', '20000', '10', '10'])
  await picture('login gift')
  const diamonds = held(1)
  spoil(CLAIM, 'refused')
  await tap('Claim')
  // After the refusal the gift is still open. Of the next two taps one is sent, which makes two
  // requests and a single payment of 88 diamonds.
  player.send('Activity.MsgGetYXLoginInfoRsp', { rwdStatus: 1 })
  await tap('Claim', { times: 2 })
  await seesNo('A festival gift for you', 'Login gift', 'Flower fair')
  expect([held(1) - diamonds, asked(CLAIM).length, lit('_getLoginRewardRed')]).toEqual([88, 2, false])

  await relogin({ popUps: true })
  // The claimed gift is gone in both dresses; the bag has not been opened and comes again.
  expect(await festivePopUps()).toEqual(FESTIVE.slice(0, 1))
})

test.each([
  [true, FESTIVE.slice(1)],
  [false, []],
])('a journey with pop-ups %s meets %j at a new level', async (popUps, met) => {
  await play('new', { popUps, prepare: sunday })
  // Level 30 is reached during play, without a login, so the gift appears in both dresses but the
  // bag does not.
  changeRole(player, { lv: 30 })
  expect(await festivePopUps()).toEqual(met)
})

test('a gift that was claimed in one pop-up is not offered by the next', async () => {
  await play('new', { popUps: true, prepare: sunday })
  changeRole(player, { lv: 30 })
  await sees('A festival gift for you')
  await tap('Claim')
  expect(await festivePopUps()).toEqual([])
})

test.each(['Lantern fair', 'Sweet days'])('"%s" tells of the festival', async (button) => {
  await play('veteran', { prepare: saturday })
  await tapButton(button)
  await sees(/^Event dates: [\d/]{10}-[\d/]{10}$/, /celebrating! Make lanterns/)
  await picture(button)
})

test.each([
  ['Sweet offers', saturday, /^[\d/]{10}-/],
  ['Merry offers', sunday, /^\d\d?\.\d\d? - \d\d?\.\d\d?$/],
])('"%s" gives way to the packs', async (button, prepare, dates) => {
  await play('veteran', { prepare })
  await tapButton(button)
  await sees(dates)
  await picture(button)
  await tap('See the packs')
  // The shop is the one window left, so the offer has closed itself.
  expect(views()).toEqual(['shop_recharge_pop'])
})
