import { navigate } from '../../sandbox/navigation'
import { sheet } from './acts'
import { act, pass, settle, wait, word } from './session'
import { MOMENT } from './touching'

/**
 * Answers the host's sheet, which a tap has opened for a payment or a download. Tells whether it went through:
 * the world refuses what is not on sale.
 */
export const pay = word(async (choice: 'pay' | 'cancel' | 'fail' = 'pay') => {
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
  await pass(MOMENT)
  return result
})

const CALLER = { host: 'localhost', language: 'en' } as const

/** The row of `recharge` that the host's sheet is open for. */
export const paying = () => (sheet.open?.order ? Number(sheet.open.order.rechargeid) : undefined)
