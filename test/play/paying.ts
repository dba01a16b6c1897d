import { navigate } from '../../sandbox/navigation'
import { sheet } from './acts'
import type { Target } from './screen'
import { act, pass, settle, wait, word } from './session'
import { MOMENT, tapOn } from './touching'

/**
 * Answers the host's sheet, which a tap has opened for a payment or a download. Tells whether it went through:
 * the world refuses what is not on sale. `beneath`: what the second half of a double tap on the sheet falls on.
 */
export const pay = word(async (choice: 'pay' | 'cancel' | 'fail' = 'pay', beneath?: Target) => {
  const { order } = await wait(
    () => sheet.open,
    () => 'The host is not asked for a payment',
  )
  const granted = () =>
    !order ||
    JSON.stringify(navigate({ module: 'Host', func: 'Pay', ...order }, CALLER)) === '{"result":true}'
  const result = choice === 'pay' && granted()
  await settle()
  act('closeSheet', result)
  if (beneath) await tapOn(beneath, { force: true })
  await pass(MOMENT)
  return result
})

const CALLER = { host: 'localhost', language: 'en' } as const

/** The row of `recharge` that the host's sheet is open for. */
export const paying = () => (sheet.open?.order ? Number(sheet.open.order.rechargeid) : undefined)
