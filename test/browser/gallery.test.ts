/*
 * Opens debug addresses and waits for what they bring up: with `uid` and `open` a view of the
 * game, with `view` alone a short-lived tip about the missing login.
 */
import { test } from 'vitest'
import { see } from './player'
import { trainer, useWorld } from './world'

const open = useWorld()

test('an address of the developers logs in without questions and opens a way', async () => {
  trainer('wanda')
  await see(await open('/?debug=1&uid=wanda&open=25'), 'emal_sys')
})

test('a screen by itself says that it needs a login', async () => {
  const page = await open('/?debug=1&view=emal_sys')
  await see(page, 'emal_sys needs a login (mailInfo): add &uid=veteran to the address.', { fleeting: true })
})
